import { ScrollView, View } from 'react-native';

import type { GroupRecord, GroupTreeNode } from '../../../api/groupTypes';
import { dimension } from '../../../baseComponents/dimension';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { GroupItem, GroupTreeItem } from '../../../components/group';
import { openPlace } from '../../../components/group/openPlace';
import { startJoiningGroup } from '../../../components/Membership/startJoin';
import { useT } from '../../../locales/i18n';
import { useModalStore } from '../../../store/modalStore';

const close = () => useModalStore.getState().actions.hideModal();
const open = (group: GroupRecord) => {
  close();
  openPlace(group);
};

// Points: where the picture of the outermost group stands, and how much further each level is.
const rootIndent = 28;
const levelIndent = 17;

interface PreviewJoinableGroupProps {
  group: GroupRecord;
  /** The outermost group to join, with the way down to the one that was asked for. */
  root: GroupTreeNode;
}

/** Names the groups that one joins along with the one that was asked for. */
export function PreviewJoinableGroup({ group, root }: PreviewJoinableGroupProps) {
  const t = useT();
  const depth = (group.level ?? 0) - (root.level ?? 0);
  return (
    <View testID="preview_joinable_group" style={tw('p-large gap-large')}>
      <TextComponentV45.H4SemiBold role="heading" useI18n>
        previewJoinableGroup:title
      </TextComponentV45.H4SemiBold>
      <ScrollView nestedScrollEnabled style={{ maxHeight: dimension.heightListInModal }}>
        <GroupTreeItem item={root} index={0} isNotCollapsible isDisableLastItem onPress={open} />
      </ScrollView>
      <View
        style={[
          tw('rounded-base bg-colorBackgroundSurface py-small pr-small'),
          { paddingLeft: Math.min(rootIndent + levelIndent * depth, 120) },
        ]}
      >
        <GroupItem
          item={group}
          nameLines={1}
          onPress={open}
          renderItemTitle={() => (
            <TextComponentV45.BodySRegular useI18n numberOfLines={1} color={colorTokens.colorTextSubtitle}>
              previewJoinableGroup:text_you_are_asking_to_join
            </TextComponentV45.BodySRegular>
          )}
        />
      </View>
      <View style={tw('flex-row gap-small')}>
        <Icon icon="CircleInfo" size={18} tintColor={colorTokens.colorIconDefault} />
        <TextComponentV45.BodyMRegular className="flex-1">
          {t('previewJoinableGroup:description_1')}
          <TextComponentV45.BodyMSemiBold>{group.name}</TextComponentV45.BodyMSemiBold>
          {t('previewJoinableGroup:description_2')}
        </TextComponentV45.BodyMRegular>
      </View>
      <ButtonV45.Primary
        useI18n
        size="large"
        onPress={() => {
          close();
          startJoiningGroup(group);
        }}
      >
        previewJoinableGroup:text_join_group_button
      </ButtonV45.Primary>
    </View>
  );
}
