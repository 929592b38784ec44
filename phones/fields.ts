// The field with the cursor, and the keyboard that comes and goes with it.
import type { System } from './native.ts';
import { type Screen, type View, window } from './screen.ts';

const keyboardHeight = 336;
const isField = ({ name }: View) => name.includes('TextInput');

export function createFields(
  system: System,
  screen: Screen,
  tell: (event: string, details?: unknown) => void,
) {
  let focused: View | undefined;
  let covered = 0;
  let keys = 0;
  let hasRealKeys = false;
  /** What Android has still to say of a keyboard on its way out: it has gone before a finger is back. */
  let closing: (() => void) | undefined;

  /** Covers so much of the lower edge; 0 closes it, and leaves the cursor where it is. */
  function keyboard(height: number, between = () => {}) {
    // An iPhone with real keys, such as a simulator, tells of a keyboard that hides instead of one that shows.
    const isMoving = height !== covered || (hasRealKeys && system === 'ios');
    covered = height;
    if (!isMoving) return between();
    closing?.(); // another field calls it back
    const view = [...screen.all()].find(({ name }) => name === 'KeyboardControllerView')!;
    const moved = () => ({ height, progress: height && 1, duration: 250, target: focused?.tag ?? -1 });
    const place = { screenX: 0, screenY: window.height - height, width: window.width, height };
    const say = (moment: string) => {
      const name = `keyboard${moment}${height ? 'Show' : 'Hide'}`;
      tell(`KeyboardController::${name}`, moved());
      if (system === 'ios' || moment === 'Did') tell(name, { duration: 250, endCoordinates: place });
    };
    say('Will');
    between();
    const end = () => {
      closing = undefined;
      for (const moment of ['Start', '', 'End']) screen.emit(view, `topKeyboardMove${moment}`, moved());
      say('Did');
    };
    if (system === 'android' && !height) closing = end;
    else end();
  }

  /** Who loses the cursor and who gets it is settled at once; the app hears of it afterwards. */
  function give(next: View | undefined, height = 0) {
    const left = focused;
    focused = next;
    setImmediate(() => {
      if (left) {
        screen.emit(left, 'topEndEditing', { text: left.props.text ?? '' });
        screen.emit(left, 'topBlur');
      }
      const tellOfIt = () => next && screen.emit(next, 'topFocus');
      // An iPhone's keyboard is heard of before what views tell.
      if (system === 'android') tellOfIt();
      else if (focused !== next) tellOfIt();
      // Android begins to close it although another field may have the cursor by now.
      if (focused === next || (system === 'android' && !next))
        keyboard(height, system === 'ios' ? tellOfIt : undefined);
    });
  }
  const focus = (view: View) => {
    if (view.tag === focused?.tag || view.props.editable === false) return;
    give(view, view.props.showSoftInputOnFocus === false || hasRealKeys ? 0 : keyboardHeight);
  };
  const blur = (view = focused) => {
    if (view && view.tag === focused?.tag) give(undefined);
  };

  screen.listen({
    commanded: (view, name) => {
      if (isField(view) && name === 'focus') focus(view);
      if (isField(view) && name === 'blur') blur(view);
    },
    added: (view) => {
      if (isField(view) && view.props.autoFocus) focus(view);
    },
    removed: (view) => {
      if (view.tag !== focused?.tag) return;
      // Android looks for another field, and opens no keyboard for it.
      const isOther = (one: View) => isField(one) && one.tag !== view.tag && one.props.editable !== false;
      give(system === 'android' ? screen.shown().find(isOther) : undefined);
    },
  });

  return {
    /** Closes the keyboard, if there is one. */
    hide() {
      if (!covered) return false;
      if (system === 'ios') blur();
      else keyboard(0);
      return true;
    },
    settle: () => closing?.(),
    connectKeys: () => void (hasRealKeys = true),
    hasCursor: (view: View) => view.tag === focused?.tag,
    tapped: (view: View) => isField(view) && focus(view),
    /** Writes this in place of what the field holds. */
    type(view: View, text: string) {
      screen.emit(view, 'topChange', { text, eventCount: ++keys });
      screen.emit(view, 'topSelectionChange', { selection: { start: text.length, end: text.length } });
    },
  };
}
