import { useState } from 'react';
import { View } from 'react-native';

import type { JoinRequestRecord } from '../../../api/membershipTypes';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { AvatarV45 } from '../../../baseComponents/v4.5/Avatar/AvatarV45';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { formatLongTime } from '../../../components/Time/formatTime';
import { VerifiedView } from '../../../components/User/VerifiedView';
import { type TextKey, useLanguage, useT } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import type { Place } from '../../../store/groups/reloadPlace';
import { own } from '../../../utils/own';
import { useJoinRequestsStore } from './joinRequestsStore';

function Answers({ answers }: { answers: NonNullable<JoinRequestRecord['membershipAnswers']> }) {
  const t = useT();
  return answers.map(({ question, answer, isRequired }, place) => (
    <View key={place} style={tw('mt-base gap-tiny')}>
      <TextComponentV45.BodyMRegular color={colorTokens.colorTextSubtitle}>
        {`${place + 1}. ${question}`}
        {isRequired && (
          <TextComponentV45.BodyMRegular color={colorTokens.colorTextBodyDestructive}>
            {' *'}
          </TextComponentV45.BodyMRegular>
        )}
      </TextComponentV45.BodyMRegular>
      <TextComponentV45.BodyMMedium>
        {typeof answer === 'string' ? answer : `(${t('groups:text_no_answer')})`}
      </TextComponentV45.BodyMMedium>
    </View>
  ));
}

/** Somebody who asks to be let in, with what they have answered. */
export function JoinRequestCard({ place, id }: { place: Place; id: string }) {
  const t = useT();
  const language = useLanguage();
  const request = useJoinRequestsStore((state) => own(state.groups, place.groupId)?.items[id]);
  const { answerRequest } = useJoinRequestsStore((state) => state.actions);
  const [answering, setAnswering] = useState<'approve' | 'decline'>();
  if (!request) return <View />;
  const { user, updatedAt, membershipAnswers = [], noticeMessage } = request;
  const answer = async (choice: 'approve' | 'decline') => {
    setAnswering(choice);
    await answerRequest(place, id, choice === 'approve');
    setAnswering(undefined);
  };
  const button = (choice: 'approve' | 'decline', label: TextKey) => ({
    useI18n: true,
    size: 'large' as const,
    className: 'flex-1' as const,
    loading: answering === choice,
    disabled: answering !== undefined && answering !== choice,
    'aria-label': `${t(label)}: ${user.fullname}`,
    onPress: () => void answer(choice),
    children: label,
  });
  return (
    <View
      testID="join_request"
      style={tw('mx-large rounded-base border border-colorBorderDivider bg-colorBackgroundPrimary p-base')}
    >
      <ButtonV45
        className="flex-row items-center gap-small"
        onPress={() => rootNavigation.navigate('user-profile', { userId: user.id })}
      >
        <AvatarV45.Large source={user.avatar} />
        <View style={tw('flex-1')}>
          <View style={tw('flex-row items-center')}>
            <TextComponentV45.BodyMSemiBold numberOfLines={1} className="shrink">
              {user.fullname}
            </TextComponentV45.BodyMSemiBold>
            <VerifiedView isVerified={user.isVerified} />
          </View>
          <TextComponentV45.BodyMRegular color={colorTokens.colorTextSubtitle}>
            {`${t('groups:text_requested')} ${formatLongTime(updatedAt, language)}`}
          </TextComponentV45.BodyMRegular>
        </View>
      </ButtonV45>
      <Answers answers={membershipAnswers} />
      {noticeMessage ? (
        <View role="status" style={tw('mt-base flex-row items-center gap-small')}>
          <Icon icon="CircleInfo" size={16} tintColor={colorTokens.colorIconSecondary} />
          <TextComponentV45.BodyMRegular color={colorTokens.colorTextSubtitle} className="flex-1">
            {noticeMessage}
          </TextComponentV45.BodyMRegular>
        </View>
      ) : (
        <View style={tw('mt-base flex-row gap-small')}>
          <ButtonV45.Tertiary {...button('decline', 'common:btn_decline')} />
          <ButtonV45.Primary type="ghost" {...button('approve', 'common:btn_approve')} />
        </View>
      )}
    </View>
  );
}
