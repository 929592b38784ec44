import { phoneJourney } from './journey.ts';

phoneJourney('See a toast come down with the keyboard', async ({ press, emit, screen, until }) => {
  const isLifted = () =>
    [...screen.shown()].some(({ props }) => props.position === 'absolute' && props.bottom === 336 + 16);
  await press('tab_menus');
  emit('KeyboardController::keyboardWillShow', { height: 336 });
  await press('menu.copy_link');
  await until(isLifted, 'No toast stands above the keyboard.');
  // As when a question of the system takes it away: nothing is said beforehand.
  emit('KeyboardController::keyboardDidHide', { height: 0 });
  await until(() => !isLifted(), 'The toast stands above nothing.');
});
