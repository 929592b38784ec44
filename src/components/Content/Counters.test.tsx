import { render } from '@testing-library/react';
import { afterEach, beforeAll, expect, test } from 'vitest';

import { changeTexts } from '../../locales/i18n';
import { usePostsStore } from '../../store/content/postsStore';
import { useReactionsStore } from '../../store/content/reactionsStore';
import { featureFlagClient } from '../../store/featureFlags';
import { ContentInteractionCounter } from './Counters';

beforeAll(() => Promise.all([changeTexts('en'), featureFlagClient?.load()]));
afterEach(() => {
  usePostsStore.getState().reset();
  useReactionsStore.getState().reset();
});

const isDot = ({ style }: HTMLElement) => style.width === '2px';

test.each([
  [[0, 0, 0, 0], 'Be the first one to react on this content.', 0],
  [[3, 0, 12, 0], '312', 1],
  [[0, 0, 5, 0], '5', 0],
  [[0, 0, 0, 4], '4', 0],
  [[1, 1200, 0, 2], '11.2K2', 2],
  [[1234, 2, 3, 4], '1.23K234', 3],
])('%j reactions, comments, readers and donors: "%s" with %i dots', (counts, text, dots) => {
  const [reactions = 0, commentsCount, totalUsersSeen, donorsCount] = counts;
  const reactionsCount = reactions ? [{ react_fire: reactions }] : [];
  const data = { id: 'p', type: 'POST' as const, commentsCount, totalUsersSeen, donorsCount, reactionsCount };
  usePostsStore.getState().actions.addToPosts({ data });
  const { container } = render(<ContentInteractionCounter contentId="p" />);
  expect(container.textContent).toBe(text);
  expect([...container.querySelectorAll<HTMLElement>('div')].filter(isDot)).toHaveLength(dots);
});
