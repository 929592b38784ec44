import { useState } from 'react';
import { Pressable, type PressableProps } from 'react-native';

import { Popover, type PopoverProps } from './Popover';

/** Opens a bubble with more when its content is pressed. */
export function Tooltip({
  children,
  role = 'button',
  'aria-label': label,
  'aria-checked': isChecked,
  ...popover
}: Omit<PopoverProps, 'isVisible'> & Pick<PressableProps, 'role' | 'aria-label' | 'aria-checked'>) {
  const [isVisible, setVisible] = useState(false);
  return (
    <Popover {...popover} isVisible={isVisible} onClose={() => setVisible(false)}>
      <Pressable
        role={role}
        aria-label={label}
        aria-checked={isChecked}
        hitSlop={10}
        onPress={() => setVisible(true)}
      >
        {children}
      </Pressable>
    </Popover>
  );
}
