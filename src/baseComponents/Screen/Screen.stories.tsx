import { NoSearchResultsFound } from '../List/NoSearchResultsFound';
import { TextComponent } from '../Text/TextComponent';
import { PlaceHolderRemoveContent } from './PlaceHolderRemoveContent';
import { ScreenWrapper } from './ScreenWrapper';

export const RemovedContents = () => (
  <>
    <PlaceHolderRemoveContent label="post:label_post_deleted" />
    <PlaceHolderRemoveContent label="article:text_delete_article_success" />
  </>
);

export const NothingFound = () => <NoSearchResultsFound />;

export const Wrapper = () => (
  <ScreenWrapper backgroundColor="#F4EFFB">
    <TextComponent>As high as its content</TextComponent>
  </ScreenWrapper>
);
