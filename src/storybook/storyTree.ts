/*
 * Grows a tree from the flat story groups by the slashes in their titles, and narrows those groups
 * to the stories that match a search.
 */
import type { StoryEntry, StoryGroup } from './readStories';

/** A level of the tree: its own stories, and those below it. */
export interface Branch {
  /**
   * The whole path, such as base/v4.5, whereas the name is its last part, v4.5.
   */
  title: string;
  name: string;
  stories: StoryEntry[];
  branches: Branch[];
}

/**
 * Compares digits as numbers, so v4.5 stands before v4.10.
 */
const collator = new Intl.Collator('en', { numeric: true });

export function growTree(groups: StoryGroup[]): Branch[] {
  const root: Branch = { title: '', name: '', stories: [], branches: [] };
  for (const { title, stories } of groups) {
    let branch = root;
    for (const name of title.split('/')) {
      let next = branch.branches.find((one) => one.name === name);
      if (!next) {
        next = { title: branch === root ? name : `${branch.title}/${name}`, name, stories: [], branches: [] };
        branch.branches.push(next);
        branch.branches.sort((one, other) => collator.compare(one.name, other.name));
      }
      branch = next;
    }
    // Groups with the same title share a branch, so theirs are added to what it holds.
    branch.stories.push(...stories);
  }
  return root.branches;
}

/** The stories in whose title or name each of the words occurs. */
export function searchStories(groups: StoryGroup[], words: string): StoryGroup[] {
  // An empty search leaves no words, and every story then matches.
  const wanted = words.toLowerCase().split(/\s+/).filter(Boolean);
  const isFound = ({ id, name }: StoryEntry) => {
    const text = `${id} ${name}`.toLowerCase();
    return wanted.every((word) => text.includes(word));
  };
  return groups
    .map((group) => ({ ...group, stories: group.stories.filter(isFound) }))
    .filter(({ stories }) => stories.length > 0);
}
