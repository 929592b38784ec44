import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { Icon } from '../../../baseComponents/Icon/Icon';
import { LoadingIndicator } from '../../../baseComponents/Spinner/LoadingIndicator';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { Markdown } from '../../../components/Markdown/Markdown';
import { formatDateTime } from '../../../components/Time/formatTime';
import { GroupPrivacyDetail, type GroupPrivacyType } from '../../../config/groupPrivacy';
import { useLanguage, useT } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import { useGeneralInformation } from '../../../store/groups/generalInformationStore';
import { useTermStore } from '../../../store/groups/termStore';
import { formatLargeNumber } from '../../../utils/formatLargeNumber';
import { own } from '../../../utils/own';
import { type PlaceIds, usePlace } from '../place';

interface InfoItemProps {
  leftIcon?: string;
  content: string;
  subContent?: string;
  testID?: string;
  /** Leads on; a chevron says so. */
  onPress?: () => void;
}

function InfoItem({ leftIcon, content, subContent, testID, onPress }: InfoItemProps) {
  const row = (
    <>
      <Icon icon={leftIcon} size={24} tintColor={colorTokens.colorIconDefault} />
      <View style={tw('flex-1')}>
        <TextComponentV45.BodyMRegular>{content}</TextComponentV45.BodyMRegular>
        {subContent ? (
          <TextComponentV45.BodySRegular color={colorTokens.colorTextSubtitle}>
            {subContent}
          </TextComponentV45.BodySRegular>
        ) : null}
      </View>
      {onPress && <Icon icon="iconChevronRight" size={24} tintColor={colorTokens.colorIconDefault} />}
    </>
  );
  const look = 'flex-row items-center gap-base';
  if (!onPress) {
    return (
      <View testID={testID} style={tw(look)}>
        {row}
      </View>
    );
  }
  return (
    <ButtonV45 testID={testID} onPress={onPress} className={look}>
      {row}
    </ButtonV45>
  );
}

interface AboutProps {
  place: PlaceIds;
  onPressMember?: () => void;
}

/** Who may see the place, who may join it, how many have, and since when it is there. */
function InfoList({ place, onPressMember }: AboutProps) {
  const t = useT();
  const language = useLanguage();
  const { type, groupId } = place;
  const preview = useGeneralInformation((state) => own(state.previewPrivacy, groupId));
  const { privacy = '', userCount = 0, createdAt, affectedSettings } = usePlace(place) ?? {};
  const look = own<(typeof GroupPrivacyDetail)[GroupPrivacyType]>(GroupPrivacyDetail, privacy);
  const meaning = preview?.valid?.find(({ name }) => name.toLowerCase() === privacy.toLowerCase());
  const kind = t(type === 'community' ? 'groups:text_community' : 'groups:text_group');
  const whoJoins = t(
    affectedSettings?.isInvitedOnly
      ? 'settings:membership_policy_settings:only_invited_people'
      : 'settings:membership_policy_settings:anyone',
  );
  const canJoin = t('settings:membership_policy_settings:description_of_about', { type: kind.toLowerCase() });
  return (
    <View style={tw('gap-large')}>
      {look && (
        <InfoItem
          testID="about_content.privacy"
          leftIcon={look.icon}
          content={t(look.title)}
          subContent={meaning?.description}
        />
      )}
      <InfoItem
        testID="about_content.membership_policy_setting"
        leftIcon="iconUserTextOutlined"
        content={whoJoins}
        subContent={`${whoJoins} ${canJoin}`}
      />
      <InfoItem
        testID="about_content.members"
        leftIcon="iconMultipleUsersOutlined"
        content={t('common:text_member')}
        subContent={formatLargeNumber(userCount)}
        onPress={onPressMember}
      />
      <InfoItem
        leftIcon="iconHistoryOutlined"
        content={t('groups:history:title')}
        subContent={t('groups:history:text_created', {
          type: kind,
          time: formatDateTime(createdAt, language, true),
        })}
        onPress={() => rootNavigation.navigate('group-history', { type, groupId })}
      />
    </View>
  );
}

const card = 'p-large gap-large rounded-base border border-colorBorderDivider bg-colorBackgroundPrimary';

function Terms({ place }: { place: PlaceIds }) {
  const isActive = usePlace(place)?.affectedSettings?.isActiveGroupTerms;
  const content = useTermStore((state) => own(state.data, place.groupId)?.content);
  if (!isActive || !content) return null;
  return (
    <View style={tw(card)}>
      <TextComponentV45.H5SemiBold useI18n role="heading">
        common:text_group_terms
      </TextComponentV45.H5SemiBold>
      <Markdown value={content} />
    </View>
  );
}

/** What a community or group says of itself. */
export function AboutContent({ place, onPressMember }: AboutProps) {
  const { groupId } = place;
  const description = usePlace(place)?.description;
  const [isLoading, setLoading] = useState(true);
  useEffect(() => {
    const terms = useTermStore.getState().actions;
    const { getPreviewPrivacy, clearPreviewPrivacy } = useGeneralInformation.getState().actions;
    void Promise.all([terms.getTermsData(groupId), getPreviewPrivacy(groupId)]).then(() => setLoading(false));
    return () => {
      terms.clearTermsByGroupId(groupId);
      clearPreviewPrivacy(groupId);
    };
  }, [groupId]);
  if (isLoading) {
    return (
      <View style={tw('items-center p-extraLarge')}>
        <LoadingIndicator />
      </View>
    );
  }
  return (
    <View testID="about_content" style={tw('gap-large')}>
      <View style={tw(card)}>
        <TextComponentV45.H5SemiBold useI18n role="heading">
          common:text_intro
        </TextComponentV45.H5SemiBold>
        {description && <TextComponentV45.BodyMRegular>{description}</TextComponentV45.BodyMRegular>}
        <InfoList place={place} onPressMember={onPressMember} />
      </View>
      <Terms place={place} />
    </View>
  );
}
