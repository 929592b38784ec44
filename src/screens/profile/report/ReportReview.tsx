import { View } from 'react-native';

import { CheckBoxListItemWrapper } from '../../../baseComponents/v4.5/CheckBoxListItem/CheckBoxListItemWrapper';
import { TextInputV45 } from '../../../baseComponents/v4.5/InputForm/TextInputV45';
import { RowPress } from '../../../baseComponents/v4.5/Selection/RowPress';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { StandardsNotice } from '../../../components/Report/StandardsNotice';
import { type TextKey, useT } from '../../../locales/i18n';
import { EvidenceImages } from './EvidenceImages';
import { useReportUserStore } from './reportUserStore';

const longestDescription = 700;
const effects: { title: TextKey; lines: TextKey[] }[] = [
  {
    title: 'user:report_user.block_user.cannot.title',
    lines: [
      'user:report_user.block_user.cannot.search_profile',
      'user:report_user.block_user.cannot.mention',
      'user:report_user.block_user.cannot.send_message',
    ],
  },
  {
    title: 'user:report_user.block_user.can.title',
    lines: ['user:report_user.block_user.can.see_profile', 'user:report_user.block_user.can.see_content'],
  },
];

/** Offers to block the member as well, and says what that means once it is chosen. */
function BlockUser({ fullname = '' }: { fullname?: string }) {
  const t = useT();
  const isChosen = useReportUserStore((state) => state.blockUser);
  const isBlocked = useReportUserStore((state) => state.isBlocked);
  const { setBlockUser } = useReportUserStore((state) => state.actions);
  const toggle = () => {
    if (!isBlocked) setBlockUser();
  };
  return (
    <View>
      <RowPress onPress={toggle}>
        <CheckBoxListItemWrapper.CheckBox
          useI18n
          title="user:report_user:block_user:title"
          style={{ minHeight: 44 }}
          checkBoxProps={{ isChecked: isChosen, disabled: isBlocked, onToggle: toggle }}
        />
      </RowPress>
      {isChosen && (
        <View style={tw('pt-small gap-small')}>
          <TextComponentV45.BodyMRegular color={colorTokens.colorTextSubtitle}>
            {t('user:report_user.block_user.description')}
          </TextComponentV45.BodyMRegular>
          {effects.map(({ title, lines }) => (
            <View key={title}>
              <TextComponentV45.BodyMMedium>{`${fullname} ${t(title)}`}</TextComponentV45.BodyMMedium>
              {lines.map((line) => (
                <View key={line} style={tw('flex-row')}>
                  <TextComponentV45.BodyMRegular>{'   • '}</TextComponentV45.BodyMRegular>
                  <TextComponentV45.BodyMRegular className="flex-1">{t(line)}</TextComponentV45.BodyMRegular>
                </View>
              ))}
            </View>
          ))}
        </View>
      )}
    </View>
  );
}

/** What is going to be reported: the reason, more words, pictures that prove it. */
export function ReportReview({ fullname }: { fullname?: string }) {
  const t = useT();
  const { selectedReason, description, actions } = useReportUserStore();
  return (
    <View style={tw('gap-large')}>
      <View style={tw('gap-tiny')}>
        <TextComponentV45.H5SemiBold role="heading" useI18n>
          user:report_user:text_review_your_report
        </TextComponentV45.H5SemiBold>
        <StandardsNotice texts="user:report_user" />
      </View>
      <View style={tw('rounded-base bg-colorBackgroundSurface p-base')}>
        <TextComponentV45.BodyMRegular>{selectedReason?.value}</TextComponentV45.BodyMRegular>
      </View>
      <TextInputV45
        testID="report_user.description"
        multiline
        maxLength={longestDescription}
        autoHighlightBorder
        placeholder={t('user:report_user.placeholder')}
        value={description}
        onChangeText={actions.setDescription}
      />
      <EvidenceImages />
      <BlockUser fullname={fullname} />
    </View>
  );
}
