import { memo } from 'react';

import { ArticleBlock, type ArticleBlockProps } from './ArticleBlock';
import { ArticleTable } from './ArticleTable';

/** One block of an article. It is drawn again only when it has changed. */
export const ArticleNodeElement = memo(function ArticleNodeElement(props: ArticleBlockProps) {
  return props.data.type === 'table' ? <ArticleTable {...props} /> : <ArticleBlock {...props} />;
});
