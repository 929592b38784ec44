import {
  StackActions,
  useIsFocused,
  useNavigation,
  usePreventRemove,
  useRoute,
} from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';

import { sameMember } from '../../api/memberSession';
import { rootNavigation, useBackPressListener } from '../../navigation/navigation';
import { showAlert, useModalStore } from '../../store/modalStore';
import type { AlertOptions } from '../../store/modalTypes';

/** Asks whether to go or to stay, which can be said without a connection, too. */
export const askToLeave = (question: AlertOptions) =>
  showAlert({
    useV45: true,
    cancelBtn: true,
    cancelBtnProps: { ignoreInternet: true },
    confirmBtnProps: { ignoreInternet: true },
    ...question,
  });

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
  const [isSame] = useState(sameMember);
  usePreventRemove(isWanted, ({ data: { action } }) => {
    const leave = () => navigation.dispatch(action);
    Keyboard.dismiss();
    // Nobody asks a member who has signed out.
    if (isSame()) ask(leave, action.type === 'NAVIGATE');
    else leave();
  });
}

type Finish = (close?: () => void) => void;
type Ask = (leave: () => void, finish: Finish, isLink: boolean) => void;

/** For screens whose way back is one of their own, such as to the step before. Links lead where they should all the same. */
export const onBack =
  (goBack: (finish: Finish) => void): Ask =>
  (leave, finish, isLink) =>
    isLink ? leave() : goBack(finish);

/**
 * Asks before a screen with changes is left. Returns what closes the screen once its work is done; whoever has gone on to
 * another screen stays there, and finds this one closed on the way back. The question gets that, too, for screens that lead
 * elsewhere than back.
 */
export function useLeaveQuestion(hasChanges: boolean, ask: Ask = askToDiscardChanges): Finish {
  const navigation = useNavigation();
  const isDone = useRef(false);
  const isInFront = useIsFocused();
  const { name, params } = useRoute();
  /** Closes the screen once the member comes back to it. */
  const later = useRef<{ close: () => void; params: unknown }>(undefined);
  const about = JSON.stringify(params);
  const shown = useRef(about);
  useEffect(() => {
    shown.current = about;
  }, [about]);
  const finish: Finish = (close = rootNavigation.goBack) => {
    if (about !== shown.current) return; // it has been opened for something else meanwhile
    isDone.current = true;
    if (!navigation.isFocused()) {
      later.current = { close, params };
      return;
    }
    // Somebody may have been about to leave meanwhile: the question would stay, and close another screen.
    useModalStore.getState().actions.hideAlert();
    close();
  };
  useQuestionOnClose(hasChanges, (leave, isLink) => {
    if (isDone.current) leave();
    else ask(leave, finish, isLink);
  });
  useEffect(() => {
    if (!isInFront) return;
    const ended = later.current;
    later.current = undefined;
    if (!ended) return;
    if (ended.params === params) ended.close();
    else navigation.dispatch(StackActions.replace(name, params)); // nobody came back: it was opened for something else
  }, [isInFront, navigation, name, params]);
  useBackPressListener(rootNavigation.goBack);
  return finish;
}
