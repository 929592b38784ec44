export const keepFocus = { onMouseDown: (event: Event) => event.preventDefault() };
