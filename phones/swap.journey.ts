import { phoneJourney } from './journey.ts';

phoneJourney(
  'Swap tokens',
  async ({ backend, press, type, see }) => {
    await backend.chain.open();
    await press('tab_menus');
    await press('menu.wallet');
    await press('portfolio.swap');
    await press('swap.sell');
    await press('swap.key.1');
    await press('swap.key.0');
    await press('swap.fee');
    await see('Receive at least');
    await press('Close');
    await press('swap.submit');
    await type('form_confirm_transaction.password', 'Wallet-1');
    await press('swap.confirm');
    await see('Swap submitted!');
    await press('swap.go_to_wallet');
    await see('portfolio.swap');
  },
  { as: 'grace@example.com', hasWalletOf: 'grace.okafor' },
);

phoneJourney(
  'Type an amount with two thumbs',
  async ({ system, screen, press, see }) => {
    await press('tab_menus');
    await press('menu.wallet');
    await press('portfolio.swap');
    await press('swap.sell');
    const keys = await Promise.all(['1', '2', '3', '4'].map((digit) => see(`swap.key.${digit}`)));
    const fingers = keys.map((key, identifier) => {
      // Android sends all that comes while a finger is down to what that one touches.
      const { tag } = system === 'android' ? keys[0]! : key;
      const { x, y } = screen.boxOf(key);
      return { identifier, target: tag, pageX: x + 1, pageY: y + 1, timestamp: performance.now() };
    });
    const tell = (type: string, place: number, touches: object[]) => {
      const view = system === 'android' ? keys[0]! : keys[place]!;
      screen.emit(view, type, { ...fingers[place], touches, changedTouches: [fingers[place]] });
    };
    // Each comes down before the one before it has left.
    fingers.forEach((finger, place) => {
      tell('topTouchStart', place, fingers.slice(Math.max(place - 1, 0), place + 1));
      if (place) tell('topTouchEnd', place - 1, [finger]);
    });
    tell('topTouchEnd', 3, []);
    await see('1,234');
  },
  { as: 'grace@example.com', hasWalletOf: 'grace.okafor' },
);
