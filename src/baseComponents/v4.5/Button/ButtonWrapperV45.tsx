import { ButtonWrapper, type ButtonWrapperProps } from '../../Button/ButtonWrapper';

/** Rests while the device is offline, and when a press would do nothing. */
export const ButtonWrapperV45 = ({ disabled, ...props }: ButtonWrapperProps) => (
  <ButtonWrapper {...props} disabled={Boolean(disabled) || !props.onPress} />
);
