import { phoneJourney } from './journey.ts';

phoneJourney('See a toast come down with the keyboard', async ({ press, see, emit, screen, until }) => {
  await press('tab_menus');
  emit('KeyboardController::keyboardWillShow', { height: 336 });
  await press('menu.copy_link');
  const stands = (isRight: (bottom: number) => boolean, where: string) =>
    until(
      () =>
        [...screen.shown()].some(
          (view) =>
            view.props.position === 'absolute' &&
            isRight(view.props.bottom) &&
            screen.find(/clipboard|went wrong/, view),
        ),
      `No toast stands ${where}.`,
    );
  await see(/clipboard|went wrong/);
  await stands((bottom) => bottom === 336 + 16, 'above the keyboard');
  // As when a question of the system takes it away: nothing is said beforehand.
  emit('KeyboardController::keyboardDidHide', { height: 0 });
  await stands((bottom) => bottom > 0 && bottom < 336, 'where it rests');
});
