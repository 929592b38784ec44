import { View } from 'react-native';

import type { ContentActor } from '../../api/contentTypes';
import { tw } from '../../baseComponents/v4.5/tw';
import { ToastType } from '../../config/toastType';
import { currentScreen, rootNavigation } from '../../navigation/navigation';
import { usePostsStore } from '../../store/content/postsStore';
import { copyAndTell } from '../../store/copyAndTell';
import { useModalStore } from '../../store/modalStore';
import { generateLink, LinkGeneratorTypes } from '../../utils/shareLinks';
import { MenuItem } from '../Content/MenuItem';
import { ReportContent } from '../Content/ReportContent';
import { showSheet } from '../Content/showSheet';

export interface MenuCommentProps {
  commentId: string;
  /** Of a reply. */
  parentCommentId?: string;
  content?: string;
  groupIds?: string;
  postId: string;
  /** The member has written it. */
  isActor: boolean;
  actor?: ContentActor;
  onPressDelete: () => void;
}

/** Milliseconds in which the sheet moves out of the way. */
const beforeScreen = 200;
const beforeSheet = 350;

function later(delay: number, go: () => void) {
  const isInFront = currentScreen();
  setTimeout(() => isInFront() && go(), delay);
}

interface Row {
  key: string;
  icon: string;
  label: string;
  isDanger?: boolean;
  press: () => void;
}

function rowsOf({
  commentId,
  parentCommentId = '',
  content = '',
  groupIds = '',
  postId,
  isActor,
  actor,
  onPressDelete,
}: MenuCommentProps): Row[][] {
  const copy = (text: string, toast: string) =>
    void copyAndTell(text, { content: toast, type: ToastType.SUCCESS });
  const copyLink = () => {
    const isArticle = usePostsStore.getState().posts[postId]?.type === 'ARTICLE';
    const kind = LinkGeneratorTypes[isArticle ? 'COMMENT_ARTICLE' : 'COMMENT_POST'];
    copy(generateLink(kind, postId, { commentId, parentId: parentCommentId }), 'post:comment_link_copied');
  };
  const report = () => {
    const dataComment = { parentCommentId, postId };
    const sheet = (
      <ReportContent targetId={commentId} targetType="COMMENT" dataComment={dataComment} actor={actor} />
    );
    later(beforeSheet, () => showSheet(sheet));
  };
  const edit = () =>
    later(beforeScreen, () => rootNavigation.navigate('edit-comment', { commentId, groupIds }));
  return [
    isActor ? [{ key: 'edit_comment', icon: 'iconEdit', label: 'post:comment_menu_edit', press: edit }] : [],
    [
      {
        key: 'copy_text',
        icon: 'iconCopy',
        label: 'post:comment_menu_copy_text',
        press: () => {
          if (content) copy(content, 'common:text_copied_to_clipboard');
        },
      },
      { key: 'copy_link', icon: 'iconLink', label: 'post:comment_menu_copy_link', press: copyLink },
    ],
    isActor
      ? []
      : [
          {
            key: 'report_comment',
            icon: 'iconFlagV45',
            label: 'post:comment_menu_report_comment',
            press: report,
          },
        ],
    isActor
      ? [
          {
            key: 'delete_comment',
            icon: 'iconDelete',
            label: 'post:comment_menu_delete',
            isDanger: true,
            press: onPressDelete,
          },
        ]
      : [],
  ];
}

/** The menu of a comment. */
export const MenuComment = (props: MenuCommentProps) => (
  <View testID="menu_comment" style={tw('px-large pb-large gap-base')}>
    {rowsOf(props)
      .filter((rows) => rows.length)
      .map((rows) => (
        <View key={rows[0]!.key} style={tw('bg-colorBackgroundPrimary rounded-lg overflow-hidden')}>
          {rows.map(({ key, icon, label, isDanger, press }) => (
            <MenuItem
              key={key}
              testID={`menu_item_${key}`}
              leftIcon={icon}
              label={label}
              isDanger={isDanger}
              onPress={() => {
                useModalStore.getState().actions.hideModal();
                press();
              }}
            />
          ))}
        </View>
      ))}
  </View>
);
