// What a web view asks the app before its page leads elsewhere.
import type { Module, System } from './native.ts';
import type { Screen, View } from './screen.ts';

export interface Leading {
  url: string;
  /** It is a frame inside the page that goes there. */
  isFrame?: boolean;
}

export function createPages(system: System, screen: Screen, callable: Map<string, () => any>) {
  const answers: boolean[] = [];
  const modules: Record<string, Module> = {
    RNCWebViewModule: {
      shouldStartLoadWithLockIdentifier: (isAllowed: boolean, lock: number) =>
        void (answers[lock] = isAllowed),
    },
  };
  /** Whether the app lets it. Android never asks about frames, and doesn't say that there are any. */
  function mayLead(view: View, { url, isFrame = false }: Leading) {
    const lockIdentifier = answers.push(false);
    if (system === 'ios') {
      screen.emit(view, 'topShouldStartLoadWithRequest', { url, lockIdentifier, isTopFrame: !isFrame });
    } else if (!isFrame) {
      const { messagingModuleName } = view.props;
      const asked = { nativeEvent: { url, lockIdentifier }, messagingModuleName };
      callable.get('RNCWebViewMessagingModule')!().onShouldStartLoadWithRequest(asked);
    } else return true;
    return answers[lockIdentifier]!;
  }
  return { modules, mayLead };
}
