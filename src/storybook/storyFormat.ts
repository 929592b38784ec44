import type { ComponentType, ReactNode } from 'react';

/** Draws one state of a component from its args. */
export interface Story<Args extends object = object> {
  (args: Args): ReactNode;
  /** The properties that the story is drawn with. */
  args?: Partial<Args>;
  /** Shown in place of the name of its export. */
  storyName?: string;
}

/** The values that make sense for a prop. */
type Control =
  | { control: { type: 'select' }; options: readonly unknown[] }
  | { control: { type: 'boolean' } };

/** The default export of a file of stories. */
export interface StoryMeta {
  /** The stories' place in the tree: a slash goes one level down. */
  title: string;
  component?: ComponentType<never> | object;
  /** By the name of the prop; `buttonProps.type` is a field of one. */
  argTypes?: Record<string, Control>;
}

export const select = (...options: readonly unknown[]): Control => ({ control: { type: 'select' }, options });
export const boolean: Control = { control: { type: 'boolean' } };

/** A further story like the given one, with args over those that it has. */
export const withArgs = <Args extends object>(
  story: Story<Args>,
  args: Partial<Args> = {},
  storyName?: string,
): Story<Args> =>
  Object.assign(story.bind(null) as Story<Args>, {
    args: { ...story.args, ...args },
    ...(storyName && { storyName }),
  });
