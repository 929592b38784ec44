/// <reference types="expo/types/metro-require" />
import { readStories, type StoryFile, type StoryGroup } from './readStories';

type Files = ReturnType<typeof require.context>;

const root = (directory: string, files: Files) => ({
  directory,
  files: Object.fromEntries(files.keys().map((path) => [path, files<StoryFile>(path)])),
});

let found: StoryGroup[] | undefined;

/** All stories of the app. A build for production has an empty module in place of this one. */
export const findStories = () =>
  (found ??= readStories([
    root('./src/baseComponents', require.context('../baseComponents', true, /\.stories\.tsx$/)),
    root('./src/components', require.context('../components', true, /\.stories\.tsx$/)),
    root('./src/screens', require.context('../screens', true, /\.stories\.tsx$/)),
    root('./src/navigation', require.context('../navigation', true, /\.stories\.tsx$/)),
  ]));
