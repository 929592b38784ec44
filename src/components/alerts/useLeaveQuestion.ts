import { useNavigation, usePreventRemove, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { Keyboard } from 'react-native';

import { sameMember } from '../../api/memberSession';
import {
  type Finish,
  isDone,
  rootNavigation,
  screenCloser,
  useBackPressListener,
} from '../../navigation/navigation';
import { showAlert } from '../../store/modalStore';
import type { AlertOptions } from '../../store/modalTypes';

/** Asks whether to go or to stay, which can be said without a connection, too. */
export const askToLeave = (question: AlertOptions) =>
  // The page above may just have asked the same: its alert closes after its answer, and would take this one along.
  queueMicrotask(() =>
    showAlert({
      useV45: true,
      cancelBtn: true,
      cancelBtnProps: { ignoreInternet: true },
      confirmBtnProps: { ignoreInternet: true },
      ...question,
    }),
  );

/** Asks whether changes may be lost. */
export const askToDiscardChanges = (leave: () => void) =>
  askToLeave({
    title: 'discard_alert:title',
    content: 'discard_alert:content',
    cancelLabel: 'common:btn_discard',
    onCancel: leave,
    confirmLabel: 'common:btn_stay_here',
    onConfirm: () => {},
  });

/**
 * Asks before a screen closes, whichever way: by its arrow, Android's button, a swipe or the browser's back. `isLink`: the
 * member doesn't go back, but follows something that leads elsewhere, such as a tapped notification.
 */
export function useQuestionOnClose(isWanted: boolean, ask: (leave: () => void, isLink: boolean) => void) {
  const navigation = useNavigation();
  const { key } = useRoute();
  const [isSame] = useState(sameMember);
  usePreventRemove(isWanted, ({ data: { action } }) => {
    const leave = () => navigation.dispatch(action);
    Keyboard.dismiss();
    // Nobody asks a member who has signed out, or whose work is done.
    if (isSame() && !isDone(key)) ask(leave, action.type === 'NAVIGATE');
    else leave();
  });
}

type Ask = (leave: () => void, finish: Finish, isLink: boolean) => void;

/** For screens whose way back is one of their own, such as to the step before. Links lead where they should all the same. */
export const onBack =
  (goBack: (finish: Finish) => void): Ask =>
  (leave, finish, isLink) =>
    isLink ? leave() : goBack(finish);

/**
 * Asks before a screen with changes is left. Returns what closes the screen once its work is done. The question gets that,
 * too, for screens that lead elsewhere than back.
 */
export function useLeaveQuestion(hasChanges: boolean, ask: Ask = askToDiscardChanges): Finish {
  const finish = screenCloser(useRoute());
  useQuestionOnClose(hasChanges, (leave, isLink) => ask(leave, finish, isLink));
  useBackPressListener(rootNavigation.goBack);
  return finish;
}
