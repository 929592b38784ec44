import { ButtonComponent, type ButtonComponentProps } from './ButtonComponent';
import { ButtonRaise } from './ButtonRaise';
import { ButtonWrapper } from './ButtonWrapper';
import type { ButtonVariant } from './getButtonColors';

const of = (variant: ButtonVariant) =>
  function VariantButton(props: ButtonComponentProps) {
    return <ButtonComponent {...props} variant={variant} />;
  };

/** The first generation's pressable container, and its labelled buttons: `Button.Primary`. */
export const Button = Object.assign(ButtonWrapper, {
  Primary: of('primary'),
  Secondary: of('secondary'),
  Neutral: of('neutral'),
  Success: of('success'),
  Danger: of('danger'),
  Raise: ButtonRaise,
});
