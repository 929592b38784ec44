import { useEffect, useEffectEvent } from 'react';
import { Keyboard } from 'react-native';

import type { AudienceGroup, ContentRecord } from '../../../api/contentTypes';
import { askToLeave, useLeaveQuestion } from '../../../components/alerts/useLeaveQuestion';
import { useOwnForm } from '../../../components/frame/useOwnForm';
import { AlertDeleteAudiences } from '../../../components/Post/AlertDeleteAudiences';
import { PermissionKey } from '../../../config/permissionKeys';
import { rootNavigation } from '../../../navigation/navigation';
import { initSettings } from '../../../store/content/compose/postInHand';
import { usePostsStore } from '../../../store/content/postsStore';
import { useSeries } from '../../../store/content/seriesStore';
import { useCommunitiesStore } from '../../../store/groups/communitiesStore';
import { useGroupsStore } from '../../../store/groups/groupsStore';
import { clearLastError, showAlert } from '../../../store/modalStore';
import { useMyPermissionsStore } from '../../../store/myPermissionsStore';
import { audienceIdsOf, canSaveSeries } from './canSaveSeries';

interface SeriesCreation {
  /** The series to change; none for a new one. */
  seriesId?: string;
  /** The form was opened from the series' own page. */
  isFromDetail?: boolean;
  createAsGroupId?: string;
}

/** Takes a copy into the form. What was important until yesterday no longer is. */
function open(series: ContentRecord) {
  const { title = '', summary, coverMedia, scope, setting, audience } = series;
  const { important, canComment, canReact } = initSettings(setting);
  const { setData, setAudienceGroups } = useSeries.getState().actions;
  setData({
    title,
    summary: summary ?? '',
    coverMedia: coverMedia ?? undefined,
    scope,
    audience: audienceIdsOf(series),
    setting: {
      isImportant: important.active,
      importantExpiredAt: important.expiresTime,
      canComment,
      canReact,
    },
  });
  setAudienceGroups(audience?.groups ?? []);
}

/** A series of a group stands in that group, and in no other. */
function beginAsGroup(id: string) {
  const group =
    Object.values(useCommunitiesStore.getState().data).find(({ groupId }) => groupId === id) ??
    useGroupsStore.getState().groups[id]?.group;
  const { setAudience, setAudienceGroups } = useSeries.getState().actions;
  setAudience({ groupIds: [id], userIds: [] });
  if (group) setAudienceGroups([{ ...group, id }]);
}

const askToClose = (leave: () => void) => {
  Keyboard.dismiss();
  askToLeave({
    title: 'common:btn_confirm',
    content: 'common:close_series_creation_confirm_message',
    cancelLabel: 'common:btn_discard',
    onCancel: leave,
    confirmLabel: 'common:btn_stay_here',
    onConfirm: () => {},
  });
};

/** Names the groups that keep the series as it is. Without a name there is nothing to show. */
function showRefusal(refused: string[], groups: AudienceGroup[]) {
  const named = refused.flatMap((id) => groups.find((group) => group.id === id) ?? []);
  if (!named.length) return false;
  showAlert({
    useV45: true,
    title: 'series:title_edit_audience_failed',
    children: <AlertDeleteAudiences data={named} textContent="series:content_edit_audience_failed" />,
    cancelBtn: true,
    cancelLabel: 'common:btn_close',
    onConfirm: null,
  });
  return true;
}

/** What the form of a series does. The store holds what is written. */
export function useSeriesCreation({ seriesId = '', isFromDetail, createAsGroupId }: SeriesCreation) {
  const stored = usePostsStore((state) => state.posts[seriesId]);
  const { data, groups, loading, isInitDone } = useSeries();
  const { closeForm, layAside, getSeriesDetail, postCreateNewSeries, editSeries } = useSeries(
    (state) => state.actions,
  );
  const finish = useLeaveQuestion(true, askToClose);
  const disableSeriesSettings = useMyPermissionsStore(
    (state) =>
      state.actions.getAudienceListWithNoPermission(groups, PermissionKey.EDIT_OWN_CONTENT_SETTING).length >
      0,
  );

  useOwnForm({
    begin: () => {
      if (seriesId || createAsGroupId) closeForm();
    },
    layAside,
  });

  const fill = useEffectEvent(() => {
    if (stored && !useSeries.getState().isInitDone) open(stored);
  });
  useEffect(() => fill(), [stored]);
  useEffect(() => {
    // Opened by its address.
    if (seriesId && !usePostsStore.getState().posts[seriesId]) void getSeriesDetail(seriesId);
    return () => {
      closeForm();
      clearLastError();
    };
  }, [seriesId, closeForm, getSeriesDetail]);

  useEffect(() => {
    if (createAsGroupId) beginAsGroup(createAsGroupId);
  }, [createAsGroupId]);

  const openSeries = (id: string) => rootNavigation.replace('series-detail', { seriesId: id });
  const handleSave = () => {
    Keyboard.dismiss();
    if (!seriesId) return void postCreateNewSeries(createAsGroupId, (id) => finish(() => openSeries(id)));
    void editSeries(seriesId, {
      onSaved: () => finish(isFromDetail ? undefined : () => openSeries(seriesId)),
      retry: handleSave,
      onGroupsDenied: (refused) => showRefusal(refused, stored?.audience?.groups ?? []),
    });
  };
  return {
    data,
    groups,
    loading,
    /** An existing series that is not there yet. */
    isStoreInitialing: Boolean(seriesId) && !isInitDone,
    disableButtonSave: !canSaveSeries(data, seriesId ? stored : undefined),
    disableSeriesSettings,
    handleSave,
  };
}
