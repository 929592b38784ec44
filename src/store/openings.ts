import { sameMember } from '../api/memberSession';

/** What a store holds of a form: the fields that the empty one has. */
export const formOf = <Form extends object>(state: NoInfer<Form>, empty: Form) =>
  Object.fromEntries(Object.keys(empty).map((field) => [field, state[field as keyof Form]])) as Form;

/**
 * For what opens again and again, such as a form: what one opening has begun is nothing to the next one. It takes
 * `const isOpen = form.current();` before a wait, `if (isOpen()) …` after it, and `form.close()` when the form closes.
 */
export function openings() {
  let opening = 0;
  const current = () => {
    const begun = opening;
    const isSame = sameMember();
    return () => begun === opening && isSame();
  };
  return {
    close: () => {
      opening++;
    },
    current,
    /** For a page that goes out of view. What it returns calls `takeUp` if another form was in hand since. */
    layAside: (takeUp: () => void) => {
      const isSame = sameMember();
      const isInHand = current();
      return () => {
        if (isSame() && !isInHand()) takeUp();
      };
    },
  };
}
