import { useEffect } from 'react';

import { useCreatePostStore } from '../../store/content/compose/createPostStore';
import { getStoryComponent } from '../../storybook/getStoryComponent';
import type { StoryMeta } from '../../storybook/storyFormat';
import { CreatePostExitOptions } from './CreatePostExitOptions';
import { ReviewMarkdown } from './ReviewMarkdown';

export default { title: 'more/Compose' } satisfies StoryMeta;

const places = ['Hội những người yêu bếp ở Sài Gòn', 'Supper Club', 'Bread'];

export const Review = getStoryComponent(() => {
  useEffect(() => {
    const { actions } = useCreatePostStore.getState();
    actions.updateCreatePost({
      content: '# Sunday bread\nWe **start** at eight:\n\n1. Flour\n2. Water',
      chosenAudiences: places.map((name) => ({ id: name, name })),
    });
    return () => actions.updateCreatePost({ content: '', chosenAudiences: [] });
  }, []);
  return <ReviewMarkdown onPressDone={() => {}} />;
});
export const ExitOptions = getStoryComponent(() => <CreatePostExitOptions />);
