import { useEffect } from 'react';
import { View } from 'react-native';

import { TouchableFade } from '../../baseComponents/Button/Touchables';
import { Header } from '../../baseComponents/Header/Header';
import { LoadingIndicator } from '../../baseComponents/Spinner/LoadingIndicator';
import { CheckboxV45 } from '../../baseComponents/v4.5/Checkbox/CheckboxV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { askToDiscardChanges, useLeaveQuestion } from '../../components/alerts/useLeaveQuestion';
import { AudienceTags } from '../../components/Audience/SelectingAudiences';
import { SelectableAudienceItem } from '../../components/Content/SelectableAudienceItem';
import { PageScroll } from '../../components/frame/PageScroll';
import { LoadFailed } from '../../components/List/LoadFailed';
import { useT } from '../../locales/i18n';
import { rootNavigation } from '../../navigation/navigation';
import type { ScreenProps } from '../../navigation/routeParams';
import { isChosen, useHiddenContent } from './hiddenContentStore';
import { NoGroups } from './NoGroups';

/** The chosen groups, each of which can be taken out again. */
function SelectedGroupsHideContent() {
  const t = useT();
  const chosen = useHiddenContent((state) => state.groupsCanHide).filter(isChosen);
  const { checkOrUncheckGroup } = useHiddenContent((state) => state.actions);
  return (
    <View style={tw('gap-small pb-base border-b border-colorBorderDivider')}>
      <TextComponentV45 variant="bodyMSemiBold">
        {`${t('post:text_chosen_audience')}: ${chosen.length}`}
      </TextComponentV45>
      <AudienceTags list={chosen} onRemoveItem={({ id }) => checkOrUncheckGroup(id, false)} />
    </View>
  );
}

function CheckboxAll() {
  const groups = useHiddenContent((state) => state.groupsCanHide);
  const { checkOrUncheckGroup } = useHiddenContent((state) => state.actions);
  const free = groups.filter(({ isHidden }) => !isHidden).length;
  const chosen = groups.filter(isChosen).length;
  const state = chosen === free ? 'checked' : chosen ? 'indeterminate' : 'unchecked';
  return (
    <TouchableFade
      role="checkbox"
      aria-checked={state === 'indeterminate' ? 'mixed' : state === 'checked'}
      disabled={!free}
      onPress={() => checkOrUncheckGroup(-1, state !== 'checked')}
      style={[
        { minHeight: 44 },
        tw('flex-row items-center justify-end gap-small'),
        !free && { opacity: 0.3 },
      ]}
    >
      <TextComponentV45 variant="bodyMMedium" useI18n>
        post:text_select_all_audience
      </TextComponentV45>
      <CheckboxV45 state={state} disabled={!free} />
    </TouchableFade>
  );
}

/** Where a content is to be hidden. */
export function SelectGroupHideContentScreen({ route }: ScreenProps<'select-group-hide-content'>) {
  const { contentId } = route.params;
  const { contentId: held, groupsCanHide: groups, hasFailed, actions, ...hidden } = useHiddenContent();
  const isLoading = hidden.isLoading || !held;
  const hasChosen = groups.some(isChosen);
  const load = () => void useHiddenContent.getState().actions.getGroupPermitHideContents(contentId);
  useEffect(() => {
    load();
    return useHiddenContent.getState().reset;
  }, [contentId]);
  // Once the content is hidden, the choice has gone before this page has.
  useLeaveQuestion(hasChosen, (leave) =>
    useHiddenContent.getState().groupsCanHide.some(isChosen) ? askToDiscardChanges(leave) : leave(),
  );
  return (
    <View style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <Header
        useI18n
        title="common:hide_content"
        buttonText="common:btn_next"
        buttonProps={{ disabled: isLoading || !hasChosen }}
        onPressButton={() => rootNavigation.navigate('select-reason-hide-content')}
      />
      <PageScroll contentContainerStyle={tw('p-large')}>
        {groups.length > 0 && (
          <View style={tw('gap-small')}>
            <SelectedGroupsHideContent />
            <TextComponentV45 variant="bodyMRegular" useI18n>
              common:pick_the_groups_where_you_want_to_hide_this_content
            </TextComponentV45>
            <CheckboxAll />
          </View>
        )}
        {groups.map((group) => (
          <SelectableAudienceItem
            key={group.id}
            item={group}
            showPrivacy={false}
            isHidden={group.isHidden}
            shouldBeChecked={({ isChecked, isHidden }) => Boolean(isChecked || isHidden)}
            onCheckboxPress={({ id }, isChecked) => actions.checkOrUncheckGroup(id, isChecked)}
          />
        ))}
        {isLoading && <LoadingIndicator style={tw('p-large')} />}
        {!isLoading && !groups.length && (hasFailed ? <LoadFailed onRetry={load} /> : <NoGroups />)}
      </PageScroll>
    </View>
  );
}
