import type { ContentMenuSettings, PostType } from '../../api/contentTypes';
import type { TextKey } from '../../locales/i18n';
import { isScheduledContent } from '../../store/content/isScheduledContent';
import type { useMenuContent } from './useMenuContent';

interface MenuRow {
  /** The permission or state of the service's record that shows the row. */
  field: keyof ContentMenuSettings;
  icon: string;
  label: TextKey;
  onPress: () => void;
  isDanger?: boolean;
}

interface MenuBlock {
  /** The row that unfolds the block's other rows. */
  head?: { icon: string; label: TextKey };
  rows: MenuRow[];
}

interface TypeLabels {
  edit: TextKey;
  save: TextKey;
  unsave: TextKey;
  delete: TextKey;
  /** Series can't be muted. */
  mute?: TextKey;
  unmute?: TextKey;
}

const labels: Record<PostType, TypeLabels> = {
  POST: {
    edit: 'post:post_menu_edit',
    save: 'post:post_menu_save',
    unsave: 'post:post_menu_unsave',
    delete: 'post:post_menu_delete',
    mute: 'notification:text_turn_off_noti_for_post',
    unmute: 'notification:text_turn_on_noti_for_post',
  },
  ARTICLE: {
    edit: 'article:menu.edit',
    save: 'article:menu.save',
    unsave: 'article:menu.unsave',
    delete: 'article:menu.delete',
    mute: 'notification:text_turn_off_noti_for_article',
    unmute: 'notification:text_turn_on_noti_for_article',
  },
  SERIES: {
    edit: 'series:menu_text_edit_series',
    save: 'series:menu_text_save_series',
    unsave: 'series:menu_text_unsave_series',
    delete: 'series:menu_text_delete_series',
  },
};

interface Circumstances {
  type: PostType;
  status?: string;
  settings: ContentMenuSettings;
  /** Which of the platform's features are on. */
  hasDonations: boolean;
  hasSEO: boolean;
}

/** The rows of a content's menu for one member. What waits for its time can't be saved, muted, quizzed or reported. */
export function menuBlocks(
  { type, status, settings, hasDonations, hasSEO }: Circumstances,
  press: ReturnType<typeof useMenuContent>,
): MenuBlock[] {
  const text = labels[type];
  const isOut = !isScheduledContent(status);
  const { isSave, isEnableNotifications, isEnableDonation } = settings;
  const muting = isEnableNotifications ? text.mute : text.unmute;
  const may = (row: MenuRow, isOffered = true) => (isOffered && settings[row.field] ? [row] : []);
  const seo = { icon: 'iconGlobeAlternate', onPress: press.onPressSEOContent };

  const blocks: MenuBlock[] = [
    {
      rows: [
        ...may({ field: 'canEdit', icon: 'iconEdit', label: text.edit, onPress: press.onPressEdit }),
        ...may({
          field: 'canEditSetting',
          icon: 'iconSettingsV45',
          label: 'common:edit_settings',
          onPress: press.onPressEditSettings,
        }),
        ...may(
          {
            field: 'canEditDonation',
            icon: 'iconDonateOutlined',
            label: isEnableDonation ? 'donation:disable_donation' : 'donation:enable_donation',
            onPress: press.onPressEditDonation,
          },
          hasDonations,
        ),
      ],
    },
    {
      rows: [
        ...(isOut
          ? [
              {
                field: 'isSave' as const,
                icon: isSave ? 'iconUnbookmark' : 'iconBookmark',
                label: isSave ? text.unsave : text.save,
                onPress: () => press.onPressSave(Boolean(isSave)),
              },
            ]
          : []),
        ...may({ ...seo, field: 'canCreateSeoContent', label: 'seo:menu_title' }, hasSEO),
        ...may({ ...seo, field: 'canEditSeoContent', label: 'seo:menu_title_edit_seo' }, hasSEO),
        ...may({
          field: 'canPinContent',
          icon: 'iconPinOutlined',
          label: 'common:pin_unpin',
          onPress: press.onPressPin,
        }),
        ...(isOut && muting
          ? [
              {
                field: 'isEnableNotifications' as const,
                icon: isEnableNotifications ? 'iconNotificationOff' : 'iconNotification',
                label: muting,
                onPress: () => press.onPressNotificationSettingContent(Boolean(isEnableNotifications)),
              },
            ]
          : []),
      ],
    },
    {
      head: { icon: 'iconViewDocument', label: 'common:view_content_info' },
      rows: may({
        field: 'canViewSeries',
        icon: 'iconSeries',
        label: 'common:btn_view_series',
        onPress: press.onPressViewSeries,
      }),
    },
    {
      rows: may(
        {
          field: 'canCreateQuiz',
          icon: 'iconQuizV45',
          label: 'quiz:text_menu_create_quiz',
          onPress: press.onPressCUDQuiz,
        },
        isOut,
      ),
    },
    {
      head: { icon: 'iconFileV45', label: 'quiz:manage_quiz' },
      rows: [
        ...may(
          { field: 'canEditQuiz', icon: 'iconEdit', label: 'quiz:edit_quiz', onPress: press.onPressEditQuiz },
          isOut,
        ),
        ...may(
          {
            field: 'canDeleteQuiz',
            icon: 'iconDelete',
            label: 'quiz:delete_quiz',
            onPress: press.onPressDeleteQuiz,
            isDanger: true,
          },
          isOut,
        ),
      ],
    },
    {
      rows: may(
        {
          field: 'canReportContent',
          icon: 'iconFlagV45',
          label: 'common:report_content',
          onPress: press.onPressReport,
        },
        isOut && type !== 'SERIES', // the service takes no reports of series
      ),
    },
    {
      rows: [
        ...may({
          field: 'canHideContent',
          icon: 'iconHideV45',
          label: 'common:hide_content',
          onPress: press.onPressHideContent,
        }),
        ...may({
          field: 'canDelete',
          icon: 'iconDelete',
          label: text.delete,
          onPress: press.onPressDeleteContent,
          isDanger: true,
        }),
      ],
    },
  ];
  return blocks.filter(({ rows }) => rows.length);
}
