import { useState } from 'react';
import { Pressable } from 'react-native';

import { Popover, type PopoverProps } from './Popover';

/** Opens a bubble with more when its content is pressed. */
export function Tooltip({
  children,
  'aria-label': label,
  ...popover
}: Omit<PopoverProps, 'isVisible'> & { 'aria-label'?: string }) {
  const [isVisible, setVisible] = useState(false);
  return (
    <Popover {...popover} isVisible={isVisible} onClose={() => setVisible(false)}>
      <Pressable role="button" aria-label={label} hitSlop={10} onPress={() => setVisible(true)}>
        {children}
      </Pressable>
    </Popover>
  );
}
