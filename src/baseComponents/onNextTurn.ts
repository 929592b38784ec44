/** Presses that come before the next turn count once. */
export function onNextTurn(run?: () => void) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  return (
    run &&
    (() => {
      clearTimeout(timer);
      timer = setTimeout(run);
    })
  );
}
