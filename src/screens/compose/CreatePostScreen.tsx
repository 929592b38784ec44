import { useDeferredValue } from 'react';
import { Keyboard, View } from 'react-native';

import { KeyboardSpacer } from '../../baseComponents/keyboard/KeyboardSpacer';
import { DividerV45 } from '../../baseComponents/v4.5/Divider/DividerV45';
import type { HeaderAction } from '../../baseComponents/v4.5/Header/headerActions';
import { HeaderV45 } from '../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { useLeaveQuestion } from '../../components/alerts/useLeaveQuestion';
import { CreatingContentAsGroup } from '../../components/Audience/CreatingContentAsGroup';
import { CreateBannerImportant } from '../../components/Content/CreateBannerImportant';
import { PostViewPlaceholder } from '../../components/Post/PostViewPlaceholder';
import { useT } from '../../locales/i18n';
import { rootNavigation } from '../../navigation/navigation';
import type { ScreenProps } from '../../navigation/routeParams';
import { useCreatePostStore } from '../../store/content/compose/createPostStore';
import {
  disableButtonPost,
  disableButtonScheduledPost,
  isEditPostHasChange,
} from '../../store/content/compose/postInHand';
import { isScheduledContent } from '../../store/content/isScheduledContent';
import { Content } from './Content';
import { CreatePostChosenAudiences } from './CreatePostChosenAudiences';
import { CreatePostFooter } from './CreatePostFooter';
import { handleBack } from './leavePost';
import { savePost } from './savePost';
import { useSchedulePost } from './schedule/useSchedulePost';
import { SelectedSeriesView } from './SelectedSeriesView';
import { useComposed, useCreatePost } from './useCreatePost';

type Params = NonNullable<ScreenProps<'create-post'>['route']['params']>;

/** A new post goes out; one that is out already, or waits for its time, is changed. */
export const checkIsCreatingNewPost = ({ postId, draftPostId }: Params) => !postId || Boolean(draftPostId);

function Header({ params, id, status }: { params: Params; id?: string; status?: string }) {
  const t = useT();
  // The navigators are drawn anew when it changes, which can wait until a key is to be seen.
  const hasChanges = useDeferredValue(useComposed(isEditPostHasChange));
  useLeaveQuestion(hasChanges, handleBack);
  const isNewPost = checkIsCreatingNewPost(params);
  const isSchedule = isScheduledContent(status);
  const isPublishing = useCreatePostStore((state) => state.loading);
  const isScheduling = useCreatePostStore((state) => state.schedule.isSubmiting);
  const cannotPublish = useComposed(disableButtonPost);
  const cannotSave = useComposed(disableButtonScheduledPost);
  const { handleOpenPopupSchedule, isValidating } = useSchedulePost({
    postId: id,
    replaceWithDetail: params.replaceWithDetail,
  });

  const schedule: HeaderAction = {
    type: 'icon-button',
    testID: 'create_post.schedule',
    label: t('post:draft.btn_menu_schedule'),
    onPress: () => void handleOpenPopupSchedule(),
    iconButtonProps: {
      icon: 'CalendarDaysSolid',
      variant: 'primary',
      type: 'ghost',
      size: 'large',
      disabled: cannotPublish,
      loading: isValidating || isScheduling,
    },
  };
  const publish: HeaderAction = {
    type: 'button',
    testID: 'create_post.publish',
    title: isNewPost ? 'common:btn_publish' : 'post:save',
    useI18n: true,
    onPress: () => {
      Keyboard.dismiss();
      void savePost({ ...params, isCreatingNewPost: isNewPost });
    },
    buttonProps: {
      variant: 'primary',
      size: 'large',
      disabled: isSchedule ? cannotSave : cannotPublish,
      loading: isPublishing && !isScheduling,
    },
  };
  return (
    <HeaderV45
      disableInsetTop={false}
      headerTitle={{
        title: {
          text: t(isNewPost ? 'post:title_create_post' : 'post:title_edit_post'),
          props: { numberOfLines: 2 },
        },
      }}
      leftAction={[{ type: 'back', onPress: () => rootNavigation.goBack() }]}
      rightAction={[(status === 'DRAFT' || isSchedule) && schedule, publish]}
    />
  );
}

function Places({ disabled }: { disabled: boolean }) {
  const isPublishing = useCreatePostStore((state) => state.loading);
  const isAsGroup = useCreatePostStore(({ createPost }) => createPost.scope === 'GROUP_ADMIN');
  const group = useCreatePostStore(({ createPost }) => createPost.chosenAudiences[0]);
  return isAsGroup ? (
    <CreatingContentAsGroup group={group} />
  ) : (
    <CreatePostChosenAudiences disabled={disabled || isPublishing} />
  );
}

/** Where a member writes a post: a new one, a draft, or one that is out or waits for its time. */
export function CreatePostScreen({ route }: ScreenProps<'create-post'>) {
  const params = route.params ?? {};
  const { postId, draftPostId, createAsGroupId } = params;
  const { id, isNew, isInitDone, status } = useCreatePost({
    postId: postId ?? draftPostId,
    createAsGroupId,
  });

  const important = useCreatePostStore(({ createPost }) => createPost.important);
  const isPublishing = useCreatePostStore((state) => state.loading);
  const isReady = isInitDone || isNew;
  return (
    <View style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <Header params={params} id={id} status={status} />
      <View style={tw('flex-1 px-large py-small')}>
        <Places disabled={!isReady || (Boolean(createAsGroupId) && !isInitDone)} />
        <DividerV45 className="my-small" />
        {important.active && <CreateBannerImportant expiresTime={important.expiresTime} />}
        {isReady ? (
          <Content autoFocus={checkIsCreatingNewPost(params)} disabled={isPublishing} />
        ) : (
          <PostViewPlaceholder disableRandom />
        )}
      </View>
      <SelectedSeriesView />
      <CreatePostFooter disabled={!isReady} />
      <KeyboardSpacer />
    </View>
  );
}
