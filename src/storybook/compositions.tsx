/*
 * Building blocks for stories that show several examples at once: headed sections, a wrapping row,
 * a caption, and a wrapper that adds side padding to a component.
 */
import { type ComponentType, Fragment, type ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

import { TextComponentV45 } from '../baseComponents/v4.5/Text/TextComponentV45';
import { spacingV45 } from '../baseComponents/v4.5/tokens';
import { tw } from '../baseComponents/v4.5/tw';
import { ViewSpacing } from '../baseComponents/ViewSpacing';

interface SectionsProps {
  /** Examples below their headings. */
  of: Record<string, ReactNode>;
  /**
   * A key of the spacing scale, not a number of pixels.
   */
  spacing?: keyof typeof spacingV45;
  style?: StyleProp<ViewStyle>;
}

/**
 * The headings double as React keys, and being keys of one object they cannot repeat. They appear
 * in the order written, except that headings that look like whole numbers would come first. The
 * gap is put before each section but the first, so three sections have two gaps.
 */
export const Sections = ({ of, spacing = 'large', style }: SectionsProps) => (
  <View style={style}>
    {Object.entries(of).map(([heading, examples], place) => (
      <Fragment key={heading}>
        {place > 0 && <ViewSpacing height={spacingV45[spacing]} />}
        <TextComponentV45.H5SemiBold role="heading">{heading}</TextComponentV45.H5SemiBold>
        {examples}
      </Fragment>
    ))}
  </View>
);

/** Behind what is white itself. */
export const slateGrey = { backgroundColor: 'slategrey', padding: 8 };

/** Fields keep a distance from the edges. */
export const indented = <Props extends object>(Component: ComponentType<Props>) =>
  function OverView(props: Props) {
    // Each call of `indented` makes a new component type. Call it once, outside of rendering, or
    // React will remount the content and lose its state.
    return (
      <View style={tw('px-large')}>
        <Component {...props} />
      </View>
    );
  };

export const Row = ({ children }: { children: ReactNode }) => (
  <View style={tw('flex-row flex-wrap items-center gap-small')}>{children}</View>
);

export const Caption = ({ children }: { children: string }) => (
  <TextComponentV45 variant="bodyXSRegular" className="text-colorTextSubtitle shrink">
    {children}
  </TextComponentV45>
);
