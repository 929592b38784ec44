import { useEffect, useState } from 'react';
import { View } from 'react-native';

import type { AudiencePermit } from '../../api/contentTypes';
import { TouchableFade } from '../../baseComponents/Button/Touchables';
import { Header } from '../../baseComponents/Header/Header';
import { Icon } from '../../baseComponents/Icon/Icon';
import { LoadingIndicator } from '../../baseComponents/Spinner/LoadingIndicator';
import { TextBadge } from '../../baseComponents/v4.5/Badge/TextBadge/TextBadge';
import { CheckboxV45 } from '../../baseComponents/v4.5/Checkbox/CheckboxV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useLeaveQuestion } from '../../components/alerts/useLeaveQuestion';
import { PageScroll } from '../../components/frame/PageScroll';
import { LoadFailed } from '../../components/List/LoadFailed';
import { TextName } from '../../components/User/TextName';
import type { ScreenProps } from '../../navigation/routeParams';
import { usePinContent } from '../../store/content/pinContentStore';
import { NoGroups } from './NoGroups';

interface PinAudienceItemProps {
  group: AudiencePermit;
  /** Why the content can't be pinned or unpinned there. */
  error: string;
  onPress: () => void;
}

function PinAudienceItem({ group, error, onPress }: PinAudienceItemProps) {
  const { id, name, isPinned = false, isHidden = false, isLinkedNft } = group;
  const faded = isHidden && { opacity: 0.3 };
  return (
    <View testID="pin_content.pin_audience_item">
      <TouchableFade
        role="checkbox"
        testID={`pin_content.pin_audience_item_${id}`}
        aria-label={name}
        aria-checked={isPinned}
        disabled={isHidden}
        onPress={onPress}
        style={[{ minHeight: 48 }, tw('flex-row items-center gap-base')]}
      >
        <View style={faded}>
          <CheckboxV45 state={isPinned ? 'checked' : 'unchecked'} disabled={isHidden} />
        </View>
        <View style={tw('flex-1 flex-row items-center gap-tiny')}>
          {isLinkedNft && <Icon icon="iconNFTCommunityBadge" size={16} />}
          <View style={[tw('shrink'), faded]}>
            <TextName label={name} variant="h5Regular" numberOfLines={0} isNFT={isLinkedNft && !isHidden} />
          </View>
          {isHidden && <TextBadge type="neutral" text="common:hidden_by_admin" useI18n />}
        </View>
      </TouchableFade>
      {error !== '' && (
        <TextComponentV45 variant="bodySRegular" role="alert" color={colorTokens.colorTextBodyDestructive}>
          {error}
        </TextComponentV45>
      )}
    </View>
  );
}

/** In which of its groups a content is pinned. */
export function PinContentScreen({ route }: ScreenProps<'pin-content'>) {
  const { postId } = route.params;
  const { pinAudiences, prevAudiences, canLoadMorePinnableAudiences, hasFailed, isLoading, actions } =
    usePinContent();
  const [isSaved, setSaved] = useState(false);
  const groups = pinAudiences.map(({ group }) => group);
  const wasPinned = new Set(prevAudiences.filter(({ isPinned }) => isPinned).map(({ id }) => id));
  const hasChanged = !isSaved && groups.some(({ id, isPinned = false }) => isPinned !== wasPinned.has(id));
  const finish = useLeaveQuestion(hasChanged);
  const free = groups.filter(({ isHidden }) => !isHidden);
  const areAllPinned = free.every(({ isPinned }) => isPinned);
  const load = () => void usePinContent.getState().actions.getPinnableAudiences(postId);
  useEffect(() => {
    load();
    return usePinContent.getState().actions.resetPinAudiences;
  }, [postId]);

  const save = async () => {
    const idsOf = (wanted: boolean) =>
      groups.filter(({ isPinned = false }) => isPinned === wanted).map(({ id }) => id);
    const pins = { postId, pinGroupIds: idsOf(true), unpinGroupIds: idsOf(false) };
    if (!(await actions.updatePinContent(pins))) return;
    setSaved(true);
    finish();
  };
  return (
    <View style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <Header
        useI18n
        title="pin:pin_unpin_content"
        buttonText="common:btn_save"
        buttonProps={{ disabled: !hasChanged || isLoading, loading: isLoading }}
        onPressButton={groups.length ? () => void save() : undefined}
      />
      <PageScroll contentContainerStyle={tw('p-large gap-small')}>
        {groups.length > 0 && (
          <TextComponentV45 variant="bodyMRegular" useI18n>
            pin:pick_group_want_to_pin
          </TextComponentV45>
        )}
        {free.length > 1 && (
          <TouchableFade
            role="checkbox"
            testID="pin_content.pin_or_unpin_all_audience_container"
            aria-checked={areAllPinned}
            onPress={() => actions.pinOrUnpinAllPinAudience(!areAllPinned)}
            style={[{ minHeight: 48 }, tw('flex-row items-center gap-base')]}
          >
            <CheckboxV45 state={areAllPinned ? 'checked' : 'unchecked'} />
            <TextComponentV45 variant="h5Regular" useI18n>
              pin:check_all
            </TextComponentV45>
          </TouchableFade>
        )}
        {pinAudiences.map(({ group, error }) => (
          <PinAudienceItem
            key={group.id}
            group={group}
            error={error}
            onPress={() => actions.togglePinAudience(group.id)}
          />
        ))}
        {canLoadMorePinnableAudiences &&
          (hasFailed ? <LoadFailed onRetry={load} /> : <LoadingIndicator style={tw('p-large')} />)}
        {!canLoadMorePinnableAudiences && !groups.length && <NoGroups />}
      </PageScroll>
    </View>
  );
}
