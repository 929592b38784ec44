import { useState } from 'react';
import { View } from 'react-native';

import { groupsApi } from '../../../api/groupsApi';
import type { CommunityId, CommunityRecord } from '../../../api/groupTypes';
import { sameMember } from '../../../api/memberSession';
import { FadeIn } from '../../../baseComponents/animation/FadeIn';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { FieldNameImageUpload } from '../../../baseComponents/imageCrop';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { IconButtonComponent } from '../../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { ProgressBar } from '../../../baseComponents/v4.5/ProgressBar/ProgressBar';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { type TextKey, useT } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import { useCreatePostStore } from '../../../store/content/compose/createPostStore';
import { useCommunitiesStore } from '../../../store/groups/communitiesStore';
import { useUserIdAuth } from '../../../store/session/authSelectors';
import { showFailure } from '../../../store/showFailure';
import { own } from '../../../utils/own';
import { invitePeople } from '../../groupAdmin/invite/openPickers';
import { changePicture } from '../changePicture';
import type { PlaceIds } from '../place';

/** The steps of an owner's set-up, and the mark that closes it. */
export const COMMUNITY_SETUP = {
  AVATAR: 'AVATAR',
  COVER: 'COVER',
  INVITE_MEMBERS: 'INVITE_MEMBERS',
  CREATE_POST: 'CREATE_POST',
  CREATE_GROUP: 'CREATE_GROUP',
  DONE: 'DONE',
} as const;

/** Opens the composer with the community chosen already. */
export function writePost({ communityId, groupId }: PlaceIds, community: CommunityRecord) {
  const { reset, actions } = useCreatePostStore.getState();
  reset();
  actions.updateCreatePost({ chosenAudiences: [{ ...community, id: groupId }] });
  rootNavigation.navigate('create-post', { communityId });
}

const steps: [
  step: keyof typeof COMMUNITY_SETUP,
  text: TextKey,
  icon: string,
  open: (place: PlaceIds, community: CommunityRecord) => void,
][] = [
  [
    'AVATAR',
    'communities:community_creation_check_list:step_1',
    'iconCamera',
    (place) => changePicture(place, FieldNameImageUpload.ICON),
  ],
  [
    'COVER',
    'communities:community_creation_check_list:step_2',
    'iconImageFilled',
    (place) => changePicture(place, FieldNameImageUpload.BACKGROUND_IMG),
  ],
  [
    'INVITE_MEMBERS',
    'communities:community_creation_check_list:step_3',
    'iconUserPlusOutlined',
    invitePeople,
  ],
  ['CREATE_POST', 'communities:community_creation_check_list:step_4', 'iconEditOutlined', writePost],
  [
    'CREATE_GROUP',
    'communities:community_creation_check_list:step_5',
    'iconAdd',
    (place, { privacy }) => rootNavigation.navigate('create-inner-group', { ...place, privacy }),
  ],
];

/** Tells the service that the owner is through with the set-up. */
async function completeSetups(communityId: CommunityId) {
  const isSame = sameMember();
  try {
    await groupsApi.completeSetups(communityId);
    if (!isSame()) return;
    const { data, actions } = useCommunitiesStore.getState();
    const setups = own(data, communityId)?.setups ?? [];
    actions.updateCommunity(communityId, { setups: [...setups, COMMUNITY_SETUP.DONE] });
  } catch (failure) {
    if (isSame()) showFailure(failure);
  }
}

interface ItemProps {
  icon: string;
  label: string;
  isChecked: boolean;
  onPress: () => void;
}

const Item = ({ icon, label, isChecked, onPress }: ItemProps) => (
  <ButtonV45
    disabled={isChecked}
    aria-label={label}
    aria-checked={isChecked}
    onPress={onPress}
    className="flex-row items-center gap-small py-base"
  >
    <Icon
      icon={icon}
      size={24}
      tintColor={isChecked ? colorTokens.colorIconDisable : colorTokens.colorIconDefault}
    />
    <TextComponentV45.BodyMRegular
      className="flex-1"
      color={isChecked ? colorTokens.colorTextDisable : colorTokens.colorTextBodyPrimary}
    >
      {label}
    </TextComponentV45.BodyMRegular>
    {isChecked && <Icon icon="iconApproveOutlined" size={24} tintColor={colorTokens.colorTextBodySuccess} />}
  </ButtonV45>
);

/** Leads the owner of a new community through its first steps. */
export function CommunityCreationChecklist({ place }: { place: PlaceIds }) {
  const t = useT();
  const userId = useUserIdAuth();
  const community = useCommunitiesStore((state) => own(state.data, place.communityId));
  const [isCollapsed, setCollapsed] = useState(false);
  const [isLoading, setLoading] = useState(false);
  const setups = community?.setups ?? [];
  if (!community || community.ownerId !== userId || setups.includes(COMMUNITY_SETUP.DONE)) return null;

  const done = steps.filter(([step]) => setups.includes(step)).length;
  const percent = (done / steps.length) * 100;
  const complete = async () => {
    setLoading(true);
    await completeSetups(community.id);
    setLoading(false);
  };
  return (
    <View
      testID="community_checklist"
      style={tw('mx-large mb-large p-large gap-small rounded-base bg-colorBackgroundPrimary')}
    >
      <View style={tw('flex-row gap-small')}>
        <View style={tw('flex-1')}>
          <TextComponentV45.BodyMSemiBold role="heading">
            {t('communities:community_creation_check_list:title')}
          </TextComponentV45.BodyMSemiBold>
          <TextComponentV45.BodySRegular color={colorTokens.colorTextSubtitle}>
            {t('communities:community_creation_check_list:description')}
          </TextComponentV45.BodySRegular>
        </View>
        <IconButtonComponent.Quaternary
          icon={isCollapsed ? 'iconChevronDown' : 'iconChevronUp'}
          aria-label={t('communities:community_creation_check_list:title')}
          aria-expanded={!isCollapsed}
          onPress={() => setCollapsed(!isCollapsed)}
        />
      </View>
      <TextComponentV45.BodySRegular color={colorTokens.colorTextSubtitle}>
        {`${t('communities:community_creation_check_list:text_steps_completed')} `}
        <TextComponentV45.BodySMedium
          color={colorTokens.colorTextLink}
        >{`${percent}%`}</TextComponentV45.BodySMedium>
      </TextComponentV45.BodySRegular>
      <ProgressBar
        aria-label={t('communities:community_creation_check_list:text_steps_completed')}
        progress={percent}
      />
      {!isCollapsed && (
        <FadeIn duration={200}>
          {steps.map(([step, text, icon, open]) => (
            <Item
              key={step}
              icon={icon}
              label={t(text)}
              isChecked={setups.includes(step)}
              onPress={() => open(place, community)}
            />
          ))}
          {done === steps.length ? (
            <ButtonV45.Primary loading={isLoading} onPress={() => void complete()} className="mt-small">
              {t('communities:community_creation_check_list:btn_complete')}
            </ButtonV45.Primary>
          ) : (
            <ButtonV45.Tertiary disabled className="mt-small">
              {t('communities:community_creation_check_list:btn_complete')}
            </ButtonV45.Tertiary>
          )}
        </FadeIn>
      )}
    </View>
  );
}
