import type { Story, StoryMeta } from './storyFormat';

export type StoryFile = { default: StoryMeta } & Record<string, Story | StoryMeta>;

/** A folder in which stories stand beside what they show. */
export interface StoryRoot {
  directory: string;
  /** By their paths from there. */
  files: Record<string, StoryFile>;
}

export interface StoryEntry {
  /** The title of its file and the name of its export. */
  id: string;
  name: string;
  Story: Story;
}

export interface StoryGroup {
  title: string;
  path: string;
  stories: StoryEntry[];
}

const byCharacter = ([one]: [string, unknown], [other]: [string, unknown]) =>
  one < other ? -1 : one > other ? 1 : 0;

/** What the files hold, both files and stories in the order of their characters' codes. */
export const readStories = (roots: StoryRoot[]): StoryGroup[] =>
  roots.flatMap(({ directory, files }) =>
    Object.entries(files)
      .sort(byCharacter)
      .map(([path, { default: meta, ...stories }]) => ({
        title: meta.title,
        path: path.replace(/^\./, directory),
        stories: Object.entries(stories as Record<string, Story>)
          .sort(byCharacter)
          .map(([name, Story]) => ({
            id: `${meta.title}/${name}`,
            name: Story.storyName ?? name,
            Story,
          })),
      })),
  );
