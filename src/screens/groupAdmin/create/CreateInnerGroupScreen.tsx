import { useEffect } from 'react';
import { View } from 'react-native';

import { AvatarV45 } from '../../../baseComponents/v4.5/Avatar/AvatarV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useOwnForm } from '../../../components/frame/useOwnForm';
import { SelectPrivacy } from '../../../components/group/SelectPrivacy';
import { GroupPrivacyDetail } from '../../../config/groupPrivacy';
import { rootNavigation, screenCloser } from '../../../navigation/navigation';
import type { ScreenProps } from '../../../navigation/routeParams';
import { useCommunitiesStore } from '../../../store/groups/communitiesStore';
import { useCreateInnerGroup } from '../../../store/groups/createInnerGroupStore';
import { useGeneralInformation } from '../../../store/groups/generalInformationStore';
import { reloadManaged } from '../../../store/groups/reloadJoined';
import { reloadPlace } from '../../../store/groups/reloadPlace';
import { useYourGroups } from '../../../store/groups/yourGroupsStore';
import { useModalStore } from '../../../store/modalStore';
import { showToastSuccess } from '../../../store/showToastSuccess';
import { type PlaceIds, usePlace } from '../../community/place';
import { usePrivacyChoice } from '../usePrivacyChoice';
import { CreatePage } from './CreatePage';

function SelectGroupPrivacy({ outerId }: { outerId: string }) {
  const { selectedPrivacy, actions } = useCreateInnerGroup();
  const { hasFailed, ...choice } = usePrivacyChoice(outerId, 'create');
  return (
    <SelectPrivacy
      {...choice}
      title="groups:create_inner_group:text_select_privacy"
      onRetry={hasFailed ? () => void actions.getPreviewPrivacy(outerId) : undefined}
      selected={selectedPrivacy}
      onConfirm={(privacy) => {
        if (privacy) {
          actions.setIsChangedPrivacy(true);
          actions.setSelectedPrivacy(privacy);
        }
        useModalStore.getState().actions.hideModal();
      }}
    />
  );
}

/** Makes the group, and shows it in place of the form. One that could not be made keeps the form. */
async function create(outer: PlaceIds, privacy: string | undefined) {
  const finish = screenCloser();
  const { createInnerGroup, getCommunityInfos } = useCreateInnerGroup.getState().actions;
  const { communityId, type } = outer;
  const answer = await createInnerGroup({ ...outer, privacy });
  if (!answer) return;
  showToastSuccess(answer);
  const groupId = answer.data.id;
  finish(() => rootNavigation.replace('group-detail', { groupId, communityId }));
  if (type === 'community') void useCommunitiesStore.getState().actions.getCommunity(communityId);
  void getCommunityInfos(communityId);
  void useYourGroups.getState().actions.getYourGroups('unasked');
  reloadManaged();
}

/** Names the community or group around the new one. */
function OuterGroup({ place }: { place: PlaceIds }) {
  const { type, communityId, groupId } = place;
  const record = usePlace(place);
  const isKnown = Boolean(record);
  // The page may be the first one that is opened.
  useEffect(() => {
    if (!isKnown) void reloadPlace({ type, communityId, groupId });
  }, [isKnown, type, communityId, groupId]);
  return (
    <View>
      <TextComponentV45.BodyMMedium useI18n color={colorTokens.colorTextSubtitle} className="mb-tiny">
        groups:create_inner_group:text_outer_group
      </TextComponentV45.BodyMMedium>
      <View style={tw('flex-row items-center gap-small')}>
        <AvatarV45.Large isCircle={false} source={record?.icon ?? undefined} privacy={record?.privacy} />
        <TextComponentV45.BodyMMedium numberOfLines={2} className="flex-1">
          {record?.name}
        </TextComponentV45.BodyMMedium>
      </View>
    </View>
  );
}

/** Lets an administrator make a group inside a community or inside one of its groups. */
export function CreateInnerGroupScreen({ route }: ScreenProps<'create-inner-group'>) {
  const { communityId = '', groupId = '', type = 'group', privacy: outerPrivacy } = route.params;
  const outer: PlaceIds = { type, communityId, groupId };
  const { groupName, selectedPrivacy, description, isChangedPrivacy, actions } = useCreateInnerGroup();
  const { hasFailed } = usePrivacyChoice(groupId, 'create');
  useOwnForm({ begin: actions.clearForm, layAside: actions.layAside });
  useEffect(() => {
    void useCreateInnerGroup.getState().actions.getPreviewPrivacy(groupId);
    return () => {
      useGeneralInformation.getState().actions.clearPreviewPrivacy(groupId, 'create');
      useCreateInnerGroup.getState().actions.clearForm(); // the open page may get another outer group
    };
  }, [groupId]);

  const selectPrivacy = () => {
    useModalStore.getState().actions.showModal({
      isOpen: true,
      ContentComponent: <SelectGroupPrivacy outerId={groupId} />,
    });
  };
  return (
    <CreatePage
      kind="group"
      name={groupName}
      onChangeName={(text, problem) => {
        actions.setValueGroupName(text);
        actions.setErrorGroupName(problem);
      }}
      privacy={selectedPrivacy && GroupPrivacyDetail[selectedPrivacy]}
      privacyPlaceholder={hasFailed ? 'groups:create_inner_group:text_select_privacy' : undefined}
      onPressPrivacy={selectPrivacy}
      description={description}
      onChangeDescription={actions.setDescription}
      hasOtherChanges={isChangedPrivacy}
      onQuit={actions.quitForm}
      onCreate={() => create(outer, outerPrivacy)}
      head={<OuterGroup place={outer} />}
    />
  );
}
