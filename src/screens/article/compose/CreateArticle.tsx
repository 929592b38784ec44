import { View } from 'react-native';

import type { ContentRecord, ContentSetting } from '../../../api/contentTypes';
import { Chip } from '../../../baseComponents/v4.5/Chip/Chip';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { CreateBannerImportant } from '../../../components/Content/CreateBannerImportant';
import { openContentSettingsModal } from '../../../components/ContentSettings/openContentSettingsModal';
import { PageScroll } from '../../../components/frame/PageScroll';
import { LoadFailed } from '../../../components/List/LoadFailed';
import { BoxScheduleTime } from '../../../components/Schedule/BoxScheduleTime';
import { PermissionKey } from '../../../config/permissionKeys';
import { ToastType } from '../../../config/toastType';
import { type TextKey, useT } from '../../../locales/i18n';
import { rootNavigation } from '../../../navigation/navigation';
import type { ScreenProps } from '../../../navigation/routeParams';
import { isScheduledContent } from '../../../store/content/isScheduledContent';
import { usePostsStore } from '../../../store/content/postsStore';
import { showToast } from '../../../store/modalStore';
import { useMyPermissionsStore } from '../../../store/myPermissionsStore';
import { isEmptyContent } from '../../../utils/articleBody';
import { CreateArticleCover } from './CreateArticleCover';
import { audienceGroups, hasAudience, mayBePublished, useCreateArticleStore } from './createArticleStore';
import { PreviewSection } from './PreviewSection';
import { publishInHand } from './saveArticle';
import { useCreateArticle } from './useCreateArticle';
import { useScheduleArticle } from './useScheduleArticle';

type Names = { id?: string; name?: string }[];

const Text = ({ children }: { children: string }) => (
  <TextComponentV45 variant="bodyMRegular">{children}</TextComponentV45>
);
const chips = (items: Names) =>
  items.length ? (
    <View style={tw('flex-row flex-wrap gap-small')}>
      {items.map(({ id, name }) => (
        <Chip key={id} size="medium" text={name} closable={false} />
      ))}
    </View>
  ) : undefined;

/** What an article consists of, below its cover, and the page for each of them. */
function Sections({ id, disabled }: { id: string; disabled: boolean }) {
  const t = useT();
  const { title, summary, categories, series, tags, content } = useCreateArticleStore((state) => state.data);
  const groups = useCreateArticleStore(audienceGroups);
  const hasPlaces = useCreateArticleStore(hasAudience);
  const named = series.map((one) => ({ id: one.id, name: one.title }));
  const section = (
    name: 'title' | 'summary' | 'category' | 'audience' | 'series' | 'tags' | 'content',
    caption: TextKey,
    placeholder: TextKey,
    shown: React.ReactNode,
    look?: { optional?: boolean; disabled?: boolean },
  ) => (
    <PreviewSection
      testID={`create_article.section.${name}`}
      title={t(caption)}
      placeholder={t(placeholder)}
      content={shown}
      onPress={() => rootNavigation.navigate(`create-article-${name}`, { articleId: id })}
      {...look}
      disabled={disabled || look?.disabled}
    />
  );
  return (
    <>
      {section(
        'title',
        'article:text_option_edit_title',
        'article:text_add_title',
        title ? <Text>{title}</Text> : undefined,
      )}
      {section(
        'summary',
        'article:text_option_edit_summary',
        'article:text_add_summary',
        summary ? <Text>{summary}</Text> : undefined,
        {
          optional: true,
        },
      )}
      {section(
        'category',
        'article:text_option_edit_category',
        'article:text_add_category',
        chips(categories),
      )}
      {section('audience', 'article:text_option_edit_audience', 'article:text_add_audience', chips(groups))}
      {section('series', 'article:text_option_edit_series', 'article:text_add_series', chips(named), {
        optional: true,
        disabled: !hasPlaces,
      })}
      {section('tags', 'article:text_option_edit_tags', 'article:text_add_tag', chips(tags), {
        optional: true,
        disabled: !hasPlaces,
      })}
      {section(
        'content',
        'article:text_option_edit_content',
        'article:text_add_content',
        isEmptyContent(content) ? undefined : <View />,
      )}
    </>
  );
}

const noArticle: Partial<ContentRecord> = {};

/** Whether the article is marked as important. A mark that has run out counts no more. */
const isImportant = ({ isImportant: isSet, importantExpiredAt: end }: ContentSetting = {}) =>
  Boolean(isSet) && (!end || Date.parse(end) > Date.now());

/** Where an article is put together: a new one, a draft, or one that is out or waits for its time. */
export function CreateArticle({ route }: ScreenProps<'create-article'>) {
  const { articleId, isFromDraftScreen = false } = route.params ?? {};
  const t = useT();
  const { id, isLoaded } = useCreateArticle(articleId);
  const hasFailed = useCreateArticleStore((state) => state.hasFailed);
  const { status, scheduledAt, setting } = usePostsStore((state) => state.posts[id]) ?? noArticle;
  const isDraft = status === 'DRAFT';
  const isSchedule = isScheduledContent(status);
  const { handleOpenPopupSchedule, isValidating } = useScheduleArticle();
  const mayPublish = useCreateArticleStore(mayBePublished);
  const isPublishing = useCreateArticleStore((state) => state.isPublishing);
  const groups = useCreateArticleStore(audienceGroups);
  const maySet = useMyPermissionsStore(
    ({ actions }) =>
      groups.length > 0 &&
      !actions.getAudienceListWithNoPermission(groups, PermissionKey.EDIT_OWN_CONTENT_SETTING).length,
  );

  const back = () => {
    rootNavigation.goBack();
    if (isFromDraftScreen)
      showToast({ content: 'article:text_article_saved_to_draft', type: ToastType.SUCCESS });
  };
  const { createArticle, openArticle } = useCreateArticleStore.getState().actions;
  return (
    <View style={tw('flex-1 bg-colorBackgroundSurface')}>
      <HeaderV45
        disableInsetTop={false}
        headerTitle={{
          title: {
            text: t(!articleId || isDraft ? 'article:title.create' : 'article:title.edit'),
            props: { numberOfLines: 2 }, // three buttons leave little room beside them
          },
        }}
        leftAction={[{ type: 'back', onPress: back }]}
        rightAction={[
          {
            type: 'icon-button',
            testID: 'create_article.settings',
            label: t('post:create_post.content_settings'),
            onPress: () => openContentSettingsModal(id, 'ARTICLE'),
            iconButtonProps: {
              icon: 'Sliders',
              variant: 'primary',
              type: 'ghost',
              size: 'large',
              disabled: !isLoaded || !maySet,
            },
          },
          (isDraft || isSchedule) && {
            type: 'icon-button',
            testID: 'create_article.schedule',
            label: t('post:draft.btn_menu_schedule'),
            onPress: () => void handleOpenPopupSchedule(),
            iconButtonProps: {
              icon: 'CalendarDaysSolid',
              variant: 'primary',
              type: 'ghost',
              size: 'large',
              disabled: !mayPublish || isValidating,
              loading: isValidating,
            },
          },
          isDraft && {
            type: 'button',
            testID: 'create_article.publish',
            title: 'common:btn_publish',
            useI18n: true,
            onPress: () => void publishInHand(),
            buttonProps: {
              variant: 'primary',
              size: 'large',
              disabled: !mayPublish || isPublishing,
              loading: isPublishing,
            },
          },
        ]}
      />
      {hasFailed ? (
        <LoadFailed onRetry={() => void (articleId ? openArticle(articleId) : createArticle())} />
      ) : (
        <PageScroll testID="create_article" contentContainerStyle={tw('gap-large pb-large')}>
          {isImportant(setting) && (
            <CreateBannerImportant expiresTime={setting?.importantExpiredAt} style={tw('mx-large mb-0')} />
          )}
          {isSchedule && <BoxScheduleTime scheduledAt={scheduledAt} status={status} />}
          <CreateArticleCover disabled={!isLoaded} />
          <Sections id={id} disabled={!isLoaded} />
        </PageScroll>
      )}
    </View>
  );
}
