import { Fragment } from 'react';
import { View } from 'react-native';

import type { ContentRecord } from '../../../api/contentTypes';
import { TagsView } from '../../../baseComponents/v4.5/Hashtag/TagsView';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { TakePartInAQuiz } from '../../../components/Quiz/TakePartInAQuiz/TakePartInAQuiz';
import { RelatedContentsInSeries } from '../../../components/Series/RelatedContentsInSeries';
import { openTag } from '../../../components/Tags/openTag';
import { rootNavigation } from '../../../navigation/navigation';

/** Topic and article take each other's place: reading on leaves no trail to walk back. */
const openTopic = (topicId: string) => rootNavigation.replace('topic-detail', { topicId });

/** The ways on from an article that was read. */
export function ArticleFooterContent({ data }: { data: ContentRecord }) {
  const { id, quiz, quizHighestScore, isHidden, tags = [], categories = [] } = data;
  return (
    <View>
      <TakePartInAQuiz
        quiz={quiz}
        contentId={id}
        quizHighestScore={quizHighestScore}
        unavailable={isHidden}
        className="mx-large my-base"
      />
      {tags.length > 0 && (
        <View style={tw('px-large')}>
          <TagsView data={tags} onPressTag={openTag} />
        </View>
      )}
      {categories.length > 0 && (
        <View style={tw('px-large mt-large gap-small')}>
          <TextComponentV45 variant="bodyMMedium" useI18n role="heading">
            article:text_option_edit_category
          </TextComponentV45>
          <TextComponentV45 variant="bodySRegular">
            {categories.map((topic, place) => (
              <Fragment key={topic.id}>
                {place > 0 && ', '}
                <TextComponentV45
                  role="link"
                  variant="bodySRegular"
                  color={colorTokens.colorTextLink}
                  onPress={() => openTopic(topic.id)}
                >
                  {topic.name}
                </TextComponentV45>
              </Fragment>
            ))}
          </TextComponentV45>
        </View>
      )}
      <RelatedContentsInSeries contentId={id} className="mx-large mt-large" />
    </View>
  );
}
