import { type ReactNode, useState } from 'react';
import { View } from 'react-native';

import { FadeIn } from '../../baseComponents/animation/FadeIn';
import { MenuItem } from './MenuItem';

interface MenuCollapsibleProps {
  /** A key of the texts. */
  label: string;
  leftIcon: string;
  /** Rows of the menu. */
  children: ReactNode;
}

/** Rows of a menu that show when they are asked for. */
export function MenuCollapsible({ label, leftIcon, children }: MenuCollapsibleProps) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <MenuItem
        label={label}
        leftIcon={leftIcon}
        rightIcon={isOpen ? 'iconChevronUp' : 'iconChevronDown'}
        aria-expanded={isOpen}
        onPress={() => setOpen(!isOpen)}
      />
      {isOpen && (
        <FadeIn duration={200}>
          <View style={{ paddingLeft: 24 }}>{children}</View>
        </FadeIn>
      )}
    </>
  );
}
