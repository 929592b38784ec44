import { useRef, useState } from 'react';
import { View } from 'react-native';

import type { ContentActor } from '../../../api/contentTypes';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { NoticeCharactersLimitation } from '../../../components/Content/NoticeCharactersLimitation';
import { MentionBar } from '../../../components/Mention/MentionBar';
import { MENTION_TYPED, type MentionTyped } from '../../../components/Mention/mentionEvents';
import type { ScreenProps } from '../../../navigation/routeParams';
import { deviceEvents } from '../../../platform/deviceEvents';
import { keepFocus } from '../../../platform/keepFocus';
import type { PageHandle } from '../../../platform/talkingPage';
import { useMentionInputStore } from '../../../store/content/mentionInputStore';
import { usePostsStore } from '../../../store/content/postsStore';
import { EMPTY_ARTICLE_CONTENT, isEmptyContent } from '../../../utils/articleBody';
import { isCharacterLimitExceeded } from '../../../utils/characterLimits';
import { parseSafe } from '../../../utils/parseSafe';
import { ArticleFormatToolBar } from './ArticleFormatToolBar';
import { ArticleWebview, type EditorMessage } from './ArticleWebview';
import { audienceGroups, useCreateArticleStore } from './createArticleStore';
import { FieldPage } from './FieldPage';

const held = () => useCreateArticleStore.getState();
const placesNow = () =>
  audienceGroups(held())
    .map(({ id }) => id)
    .join();

/** As it is by now: the page may have loaded again. */
const initEdit = () => {
  const body = parseSafe<unknown>(held().data.content);
  return { type: 'initEdit', payload: { contentState: Array.isArray(body) ? body : EMPTY_ARTICLE_CONTENT } };
};

/** The members who may be meant are offered above the toolbar. */
function searchMention(text: string) {
  if (!text) return;
  const value = `@${text}`;
  const typed: MentionTyped = { value, position: value.length, groupIds: placesNow() };
  deviceEvents.emit(MENTION_TYPED, typed);
}

function hear({ type, payload }: EditorMessage) {
  const { rawContent, contentState, searchText } = (payload ?? {}) as Record<string, unknown>;
  if (type === 'onEditorChange' && Array.isArray(contentState)) {
    useMentionInputStore.getState().setFullContent(typeof rawContent === 'string' ? rawContent : '');
    held().actions.change({ content: JSON.stringify(contentState) });
  } else if (type === 'onSearchMention' && typeof searchText === 'string') searchMention(searchText);
}

/** Tells that the draft is safe. */
function ToastAutoSave() {
  const isVisible = useCreateArticleStore((state) => state.isShowToastAutoSave);
  if (!isVisible) return null;
  return (
    <View role="status" style={tw('flex-row items-center gap-small px-large py-tiny')}>
      <Icon icon="iconSave" size={20} tintColor={colorTokens.colorIconDefault} />
      <TextComponentV45 variant="bodySRegular" color={colorTokens.colorTextSubtitle} useI18n>
        post:auto_saved
      </TextComponentV45>
    </View>
  );
}

function LimitNotice() {
  const content = useCreateArticleStore((state) => state.data.content);
  return <NoticeCharactersLimitation content={content} type="article" />;
}

/** Where the body of an article is written. */
export function CreateArticleContent({ route }: ScreenProps<'create-article-content'>) {
  const { articleId } = route.params;
  const page = useRef<PageHandle>(null);
  const [isReady, setReady] = useState(false);
  const isDraft = usePostsStore((state) => state.posts[articleId]?.status === 'DRAFT');
  const isChanged = useCreateArticleStore(({ data, saved }) => data.content !== saved.content);
  const mayGo = useCreateArticleStore(
    ({ data }) => !isEmptyContent(data.content) && !isCharacterLimitExceeded(data.content, 'article'),
  );
  const send = (type: string, payload?: unknown) => page.current?.send({ type, payload });
  const mention = (user: ContentActor) =>
    send('insertMention', { key: user.id, text: user.username, data: user });
  return (
    <FieldPage
      articleId={articleId}
      title="article:text_option_edit_content"
      hasChanges={isChanged}
      canSave={isReady && mayGo && (isDraft || isChanged)}
    >
      <View style={tw('flex-1')}>
        <ArticleWebview
          ref={page}
          initScript={initEdit}
          onInitializeEnd={() => setReady(true)}
          onMessage={hear}
        />
      </View>
      <View {...keepFocus} style={tw('bg-colorBackgroundPrimary')}>
        <ToastAutoSave />
        <MentionBar onCompleteMention={mention} />
        {isReady && (
          <>
            <ArticleFormatToolBar
              toggleHeading={(kind) => send('toggleHeading', kind)}
              toggleList={(kind) => send('toggleList', kind)}
              toggleQuote={() => send('toggleQuote')}
              toggleMark={(mark) => send('toggleMark', mark)}
              setAlign={(side) => send('setAlign', side)}
              insertLink={(url, text) => send('insertLink', { url, text })}
              insertEmbed={(url) => send('insertEmbed', url)}
              insertImage={(url) => send('insertNodes', { type: 'img', children: [{ text: 'img' }], url })}
              onModalVisbleChanged={(isVisible) => {
                if (isVisible) page.current?.blur();
              }}
            />
            <LimitNotice />
          </>
        )}
      </View>
    </FieldPage>
  );
}
