import { expect, test } from 'vitest';

import { useCreatePostStore } from '../../../store/content/compose/createPostStore';
import { splitAudience } from '../../../store/content/compose/postInHand';
import { writePost } from './CommunityCreationChecklist';

test('the first post of a community goes to its root group, and not to what was chosen before', () => {
  const { updateCreatePost } = useCreatePostStore.getState().actions;
  updateCreatePost({ chosenAudiences: [{ id: 'other', name: 'Other' }] });
  const community = { id: 'c', groupId: 'root', name: 'Bread' };
  writePost({ type: 'community', communityId: 'c', groupId: 'root' }, community);
  const { chosenAudiences } = useCreatePostStore.getState().createPost;
  expect(splitAudience(chosenAudiences)).toEqual({ groupIds: ['root'], userIds: [] });
});
