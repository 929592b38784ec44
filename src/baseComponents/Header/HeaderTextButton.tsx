import { Button } from '../Button/Button';
import type { ButtonComponentProps } from '../Button/ButtonComponent';
import { onNextTurn } from '../onNextTurn';

interface HeaderTextButtonProps {
  text?: string;
  buttonProps?: ButtonComponentProps;
  useI18n?: boolean;
  onPress?: () => void;
}

/** A labelled button at a header's end, there only if it does something. */
export function HeaderTextButton({ text, buttonProps, useI18n, onPress }: HeaderTextButtonProps) {
  if (!onPress || (!text && !buttonProps)) return null;
  const Variant = buttonProps?.variant === 'neutral' ? Button.Neutral : Button.Primary;
  return (
    <Variant
      testID="header.button"
      useI18n={useI18n}
      onPress={onNextTurn(onPress)}
      {...buttonProps}
      style={[{ marginRight: 4 }, buttonProps?.style]}
    >
      {text}
    </Variant>
  );
}
