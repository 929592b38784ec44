import { useEffect, useState } from 'react';

import { getStoryComponent } from '../../../storybook/getStoryComponent';
import { type StoryMeta, withArgs } from '../../../storybook/storyFormat';
import { colorTokens } from '../tokens';
import { ProgressBar } from './ProgressBar';

export default { title: 'base/v4.5/ProgressBar', component: ProgressBar } satisfies StoryMeta;

const color = colorTokens.colorProgressLine;

function Running() {
  const [progress, setProgress] = useState(0);
  useEffect(() => {
    const timer = setInterval(() => setProgress((last) => (last === 100 ? 0 : last + 1)), 100);
    return () => clearInterval(timer);
  }, []);
  return <ProgressBar progress={progress} color={color} />;
}

export const Overview = getStoryComponent(Running);
export const Percent0 = withArgs(getStoryComponent(ProgressBar), { progress: 0, color });
export const Percent25 = withArgs(Percent0, { progress: 25 });
export const Percent50 = withArgs(Percent0, { progress: 50 });
export const Percent75 = withArgs(Percent0, { progress: 75 });
export const Percent100 = withArgs(Percent0, { progress: 100 });
