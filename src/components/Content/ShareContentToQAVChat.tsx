import { useEffect, useRef } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';

import { TouchableFade } from '../../baseComponents/Button/Touchables';
import { Icon } from '../../baseComponents/Icon/Icon';
import { LoadingIndicator } from '../../baseComponents/Spinner/LoadingIndicator';
import { useToastFoot } from '../../baseComponents/Toast/toastFoot';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { CheckboxV45 } from '../../baseComponents/v4.5/Checkbox/CheckboxV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { useSpoken } from '../../locales/spoken';
import { useShareContentToQAVChat } from '../../store/content/shareToChatStore';
import { useModalStore } from '../../store/modalStore';
import { SelectableAudienceItem } from './SelectableAudienceItem';

const hideModal = () => useModalStore.getState().actions.hideModal();

/** Sends a content into the chats of the groups in which it stands. */
export function ShareContentToQAVChat({ contentId }: { contentId: string }) {
  const { height } = useWindowDimensions();
  const spoken = useSpoken();
  const foot = useToastFoot();
  const { groupsCanShare: groups, isLoading, isSending, actions } = useShareContentToQAVChat();
  const isOpen = useRef(true);
  useEffect(() => {
    const { getState } = useShareContentToQAVChat;
    isOpen.current = true;
    void getState().actions.getGroupsPermitShareContentToQAVChat(contentId);
    return () => {
      isOpen.current = false;
      getState().reset();
    };
  }, [contentId]);

  const free = groups.filter(({ isHidden }) => !isHidden);
  const chosen = free.filter(({ isChecked }) => isChecked);
  const all = !chosen.length ? 'unchecked' : chosen.length < free.length ? 'indeterminate' : 'checked';
  const share = async () => {
    const groupIds = chosen.map(({ id }) => id);
    const isDone = await actions.shareContentToQAVChat({ contentId, groupIds });
    if (isDone && isOpen.current) hideModal();
  };
  return (
    <View style={[{ height: height / 2 }, tw('px-large pb-large gap-base')]}>
      <View style={tw('flex-row items-center gap-small')}>
        <TextComponentV45 variant="h5SemiBold" useI18n role="heading" className="flex-1">
          common:share_content_to_qav_chat
        </TextComponentV45>
        <Icon icon="iconClose" size={12} aria-label={spoken('close')} ignoreInternet onPress={hideModal} />
      </View>
      {!isLoading && (
        <TextComponentV45 variant="bodyMRegular" useI18n>
          common:pick_the_group_where_you_want_to_share_this_content
        </TextComponentV45>
      )}
      {groups.length > 1 && (
        <TouchableFade
          role="checkbox"
          aria-checked={all === 'indeterminate' ? 'mixed' : all === 'checked'}
          disabled={!free.length}
          onPress={() => actions.checkOrUncheckGroup(-1, all !== 'checked')}
          style={[{ minHeight: 44 }, tw('flex-row items-center justify-between')]}
        >
          <TextComponentV45 variant="bodyMMedium" useI18n>
            post:text_select_all_audience
          </TextComponentV45>
          <CheckboxV45 state={all} disabled={!free.length} />
        </TouchableFade>
      )}
      <ScrollView style={tw('flex-1')} showsVerticalScrollIndicator={false}>
        {groups.map((group) => (
          <SelectableAudienceItem
            key={group.id}
            item={group}
            error={group.error}
            isHidden={group.isHidden}
            preventSelect={group.isHidden}
            shouldBeChecked={({ isChecked = false }) => isChecked}
            onCheckboxPress={({ id }, isChecked) => actions.checkOrUncheckGroup(id, isChecked)}
          />
        ))}
        {isLoading && <LoadingIndicator style={{ padding: 16 }} />}
      </ScrollView>
      {!isLoading && (
        <View ref={foot}>
          <ButtonV45.Primary
            size="large"
            useI18n
            loading={isSending}
            disabled={isSending || !chosen.length}
            onPress={() => void share()}
          >
            common:text_share
          </ButtonV45.Primary>
        </View>
      )}
    </View>
  );
}
