/*
 * Draws one story with its args wired to the action log, inside an error boundary and then inside
 * the decorators of the preview.
 */
import { Component, type ReactNode } from 'react';

import { TextComponentV45 } from '../baseComponents/v4.5/Text/TextComponentV45';
import { type Action, listenToArgs } from './listenToArgs';
import type { PreviewSettings } from './previewSettings';
import type { Story } from './storyFormat';

/** Says in the place of a story what went wrong with it. */
class StoryError extends Component<{ children: ReactNode }, { message?: string }> {
  /**
   * Nothing here clears the message again, so a boundary that has failed stays failed until it is
   * remounted. The gallery gives the view a key per story for that.
   */
  override state: { message?: string } = {};
  static getDerivedStateFromError = (error: unknown) => ({ message: String(error) });
  override render() {
    const { message } = this.state;
    // Compared with undefined and not tested for truth: a thrown empty string gives an empty
    // message, which is still an error.
    if (message === undefined) return this.props.children;
    return (
      <TextComponentV45.BodyMRegular
        testID="story.error"
        role="alert"
        selectable
        className="m-base p-base rounded-base bg-colorNotificationDestructiveShade text-colorTextBodyDestructive"
      >
        {message}
      </TextComponentV45.BodyMRegular>
    );
  }
}

interface StoryViewProps {
  story: Story;
  preview: PreviewSettings;
  background: string;
  onAction: (action: Action) => void;
}

/** One story as it is, with its own args. */
export function StoryView({ story: DrawnStory, preview, background, onAction }: StoryViewProps) {
  const { parameters, decorators } = preview;
  // Without args of its own a story gets an empty object, so the spread below works either way.
  const args = listenToArgs(DrawnStory.args ?? {}, parameters.actions.argTypesRegex, onAction);
  // The first decorator lies innermost: with `[a, b]` the result is `b(a(story))`. The boundary is
  // the starting value, so a failed story's message appears within the decorators, while an error
  // thrown by a decorator itself is not caught here.
  return decorators.reduce<ReactNode>(
    (drawn, decorate) => decorate(drawn, { background }),
    <StoryError>
      <DrawnStory {...args} />
    </StoryError>,
  );
}
