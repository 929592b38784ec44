import { type ReactNode, useEffect } from 'react';
import { View } from 'react-native';

import type { ContentRecord, PostType } from '../../api/contentTypes';
import { LoadingIndicator } from '../../baseComponents/Spinner/LoadingIndicator';
import { tw } from '../../baseComponents/v4.5/tw';
import { type ContentMenuSettings, useMenuStore } from '../../store/content/menuStore';
import { usePostsStore } from '../../store/content/postsStore';
import { savePost, unsavePost } from '../../store/content/savedContents';
import { showAlert, useModalStore } from '../../store/modalStore';
import { isScheduledContent } from './contentHelpers';
import { MenuItem } from './MenuItem';

const saveLabels = {
  POST: ['post:post_menu_save', 'post:post_menu_unsave'],
  ARTICLE: ['article:menu.save', 'article:menu.unsave'],
  SERIES: ['series:menu_text_save_series', 'series:menu_text_unsave_series'],
} satisfies Record<PostType, [string, string]>;

interface MenuContentProps {
  data: ContentRecord;
  contentType: PostType;
  /** Is told the groups that refused a deletion. */
  handleDeletePostError?: (groupIds: unknown[]) => void;
}

const Block = ({ children }: { children: ReactNode }) => (
  <View style={tw('bg-colorBackgroundPrimary rounded-lg overflow-hidden')}>{children}</View>
);

const hideModal = () => useModalStore.getState().actions.hideModal();

/** The sheet moves away first: alerts take the place that it had. */
const askToDelete = (id: string, callbackError?: (groupIds: unknown[]) => void) => {
  hideModal();
  showAlert({
    useV45: true,
    title: 'post:title_delete_post',
    content: 'post:content_delete_post',
    cancelBtn: true,
    confirmLabel: 'common:btn_delete',
    confirmBtnProps: { type: 'ghost', variant: 'destructive' },
    onConfirm: () => void usePostsStore.getState().actions.deletePost({ id, callbackError }),
  });
};

function Rows({
  data: { id, status },
  contentType,
  settings,
  handleDeletePostError,
}: MenuContentProps & { settings: ContentMenuSettings }) {
  const [save, unsave] = saveLabels[contentType];
  const toggle = settings.isSave ? unsavePost : savePost;
  return (
    <View testID="menu_content.content" style={tw('px-large pb-large gap-base')}>
      {!isScheduledContent(status) && (
        <Block>
          <MenuItem
            testID="menu_item_isSave"
            leftIcon={settings.isSave ? 'iconUnbookmark' : 'iconBookmark'}
            label={settings.isSave ? unsave : save}
            onPress={() => {
              hideModal();
              void toggle(id, contentType);
            }}
          />
        </Block>
      )}
      {settings.canDelete && contentType === 'POST' && (
        <Block>
          <MenuItem
            isDanger
            testID="menu_item_canDelete"
            leftIcon="iconDelete"
            label="post:post_menu_delete"
            onPress={() => askToDelete(id, handleDeletePostError)}
          />
        </Block>
      )}
    </View>
  );
}

/** What a member can do with a content. */
export function MenuContent(props: MenuContentProps) {
  const { id } = props.data;
  const entry = useMenuStore((state) => state.menus[id]);
  useEffect(() => {
    const { menus, actions } = useMenuStore.getState();
    void actions.getMenuContent(id, Object.keys(menus[id]?.data ?? {}).length > 0);
  }, [id]);
  if (!entry || entry.loading) {
    return (
      <View style={tw('py-large items-center')}>
        <LoadingIndicator />
      </View>
    );
  }
  return <Rows {...props} settings={entry.data ?? {}} />;
}
