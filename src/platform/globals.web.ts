const answersSpace = new Set(['checkbox', 'radio', 'switch', 'tab']);

// The space bar presses these too, and the components that draw them know it for buttons only.
if (typeof window !== 'undefined') {
  window.addEventListener('keydown', (event) => {
    const target = event.target as Partial<HTMLElement>;
    if (event.key !== ' ' || event.repeat || !answersSpace.has(target.getAttribute?.('role') ?? '')) return;
    event.preventDefault();
    target.click?.();
  });
}

export {};
