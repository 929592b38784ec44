const answersSpace = new Set(['checkbox', 'radio', 'switch', 'tab']);
/** Texts have a direction. Those that can be pressed take the focus, but know no key. */
const pressableText = ':is(span, [dir]):is([role=link], [role=button])';

/** The keys that move the focus. Escape and what is typed into a field don't make anybody a user of keys. */
const movesFocus = /^(Tab|Arrow(Up|Down|Left|Right))$/;

if (typeof window !== 'undefined') {
  const follow = (isByKeys: boolean) => document.documentElement.toggleAttribute('data-keys', isByKeys);
  window.addEventListener('keydown', ({ key }) => movesFocus.test(key) && follow(true), { capture: true });
  window.addEventListener('pointerdown', () => follow(false), { capture: true });
}

// These keys press such elements too, and the components that draw them don't know it.
if (typeof window !== 'undefined') {
  window.addEventListener('keydown', (event) => {
    const target = event.target as Partial<HTMLElement>;
    const isPressed =
      (event.key === ' ' && answersSpace.has(target.getAttribute?.('role') ?? '')) ||
      (event.key === 'Enter' && target.matches?.(pressableText));
    if (event.repeat || !isPressed) return;
    event.preventDefault();
    target.click?.();
  });
}

// React Native Web tries rules that other browsers made up. For each error Chromium reads the whole script again, also
// when the error is caught: what it doesn't know goes in as a rule for nothing.
if (typeof CSSStyleSheet !== 'undefined' && !CSS.supports('selector(::-moz-placeholder)')) {
  const sheets: { insertRule: (this: CSSStyleSheet, rule: string, index?: number) => number } =
    CSSStyleSheet.prototype;
  const { insertRule } = sheets;
  sheets.insertRule = function (rule, index) {
    return insertRule.call(this, /^[^{]*:-(moz|ms)-/.test(rule) ? 'nothing{}' : rule, index);
  };
}

export {};
