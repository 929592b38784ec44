import { TouchableFade } from '../../Button/Touchables';
import { CheckboxV45, type CheckboxV45Props } from '../Checkbox/CheckboxV45';

export interface TogglableCheckBoxProps extends CheckboxV45Props {
  isChecked?: boolean;
  onToggle?: () => void;
  'aria-label'?: string;
}

export function TogglableCheckBox({
  isChecked = false,
  onToggle,
  disabled,
  state = isChecked ? 'checked' : 'unchecked',
  'aria-label': ariaLabel,
}: TogglableCheckBoxProps) {
  return (
    <TouchableFade
      role="checkbox"
      aria-label={ariaLabel}
      aria-checked={state === 'indeterminate' ? 'mixed' : state === 'checked'}
      disabled={disabled}
      hitSlop={10}
      onPress={() => onToggle?.()}
    >
      <CheckboxV45 state={state} disabled={disabled} />
    </TouchableFade>
  );
}
