import { type StyleProp, View, type ViewStyle } from 'react-native';

import { useToastFoot } from '../../baseComponents/Toast/toastFoot';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { type TextKey, useT } from '../../locales/i18n';

const effects: { title: TextKey; lines: TextKey[] }[] = [
  {
    title: 'block_user:cannot.title',
    lines: [
      'block_user:cannot.search_profile',
      'block_user:cannot.mention',
      'block_user:cannot.send_message',
    ],
  },
  {
    title: 'block_user:can.title',
    lines: ['block_user:can.see_profile', 'block_user:can.see_content'],
  },
];

interface BlockUserInfoProps {
  /** Of the person to block. */
  fullname?: string;
  onConfirmBlock: () => void;
  onCancelBlock: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Says what it means to block somebody, before it is done. */
export function BlockUserInfo({ fullname, onConfirmBlock, onCancelBlock, style }: BlockUserInfoProps) {
  const t = useT();
  const foot = useToastFoot();
  if (!fullname) return null;
  return (
    <View testID="block_user_info" style={[tw('px-large pb-large gap-large'), style]}>
      <TextComponentV45 variant="h5SemiBold" role="heading">
        {t('block_user:title_block_name').replace('{0}', () => fullname)}
      </TextComponentV45>
      <TextComponentV45 variant="bodyMRegular" useI18n>
        block_user:general_description
      </TextComponentV45>
      {effects.map(({ title, lines }) => (
        <View key={title} style={tw('gap-tiny')}>
          <TextComponentV45 variant="bodyMMedium">{`${fullname} ${t(title)}`}</TextComponentV45>
          {lines.map((line) => (
            <View key={line} style={tw('flex-row')}>
              <TextComponentV45 variant="bodyMRegular">{'   • '}</TextComponentV45>
              <TextComponentV45 variant="bodyMRegular" useI18n className="flex-1">
                {line}
              </TextComponentV45>
            </View>
          ))}
        </View>
      ))}
      <View ref={foot} style={tw('gap-small')}>
        <ButtonV45.Primary
          size="large"
          useI18n
          testID="block_user_info.btn_confirm"
          onPress={() => onConfirmBlock()}
        >
          common:btn_confirm
        </ButtonV45.Primary>
        <ButtonV45.Tertiary
          size="large"
          useI18n
          testID="block_user_info.btn_cancel"
          onPress={() => onCancelBlock()}
        >
          common:btn_cancel
        </ButtonV45.Tertiary>
      </View>
    </View>
  );
}
