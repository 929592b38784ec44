import type { ButtonWrapperProps } from '../../Button/ButtonWrapper';
import { type Classes, mix } from '../tw';
import { ButtonComponentV45, type ButtonComponentV45Props } from './ButtonComponentV45';
import type { ButtonVariantV45 } from './buttonLooks';
import { ButtonWrapperV45 } from './ButtonWrapperV45';

const of = (variant: ButtonVariantV45) =>
  function VariantButton(props: ButtonComponentV45Props) {
    return <ButtonComponentV45 {...props} variant={variant} />;
  };

interface ButtonV45Props extends ButtonWrapperProps {
  className?: Classes;
}

const BaseButton = ({ className, style, ...rest }: ButtonV45Props) => (
  <ButtonWrapperV45 {...rest} style={mix(className, style)} />
);

/** The second generation's pressable container, and its labelled buttons: `ButtonV45.Primary`. */
export const ButtonV45 = Object.assign(BaseButton, {
  Primary: of('primary'),
  Secondary: of('secondary'),
  Tertiary: of('tertiary'),
  Quaternary: of('quaternary'),
  Destructive: of('destructive'),
});
