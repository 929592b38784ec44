import { DividerV45 } from '../../../baseComponents/v4.5/Divider/DividerV45';
import type { ArticleNode } from '../../../utils/articleBody';
import { ArticleBlockQuote, ArticleCodeBlock, ArticleList, ArticleTodoList } from './ArticleBoxes';
import { ArticleImage, type OnPressImage } from './ArticleImage';
import { ArticleMediaEmbed } from './ArticleMediaEmbed';
import { ArticleParagraph } from './ArticleParagraph';

export interface ArticleBlockProps {
  data: ArticleNode;
  onPressImage?: OnPressImage;
}

/** A block of an article or of a cell. What it doesn't know is a paragraph: a table in a cell, too. */
export function ArticleBlock({ data, onPressImage }: ArticleBlockProps) {
  switch (data.type) {
    case 'blockquote':
      return <ArticleBlockQuote data={data} />;
    case 'code_block':
      return <ArticleCodeBlock data={data} />;
    case 'img':
      return <ArticleImage data={data} onPress={onPressImage} />;
    case 'media_embed':
      return <ArticleMediaEmbed data={data} />;
    case 'ul':
      return <ArticleList data={data} />;
    case 'ol':
      return <ArticleList data={data} isNumbered />;
    case 'action_item':
      return <ArticleTodoList data={data} />;
    case 'hr':
      return <DividerV45 className="mt-tiny mb-small" />;
    case 'a':
    case 'mention':
    case undefined:
      return <ArticleParagraph data={{ type: 'p', children: [data] }} />;
    default:
      return <ArticleParagraph data={data} onPressImage={onPressImage} />;
  }
}
