/*
 * The two controls around a story: a choice of background and a log of handler calls. The
 * background panel keeps no state; it marks the value it is given and reports a press to its
 * owner. The log gets its actions from outside too, and holds only whether it is open. Its bottom
 * bar stays in view either way and takes the other panel as its children.
 */
import { type ReactNode, useState } from 'react';
import { ScrollView, View } from 'react-native';

import { TouchableFade } from '../baseComponents/Button/Touchables';
import { Icon } from '../baseComponents/Icon/Icon';
import { TextComponentV45 } from '../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../baseComponents/v4.5/tokens';
import { tw } from '../baseComponents/v4.5/tw';
import type { Action } from './listenToArgs';

interface BackgroundPanelProps {
  /**
   * Names serve as keys and as spoken labels, so they have to differ.
   */
  values: { name: string; value: string }[];
  /**
   * Compared with each entry's value, not its name. The chosen circle's border grows from 1 to 3
   * points inside its fixed 28, so nothing around it moves.
   */
  selected: string;
  /**
   * Called on every press, also on the entry that is already chosen.
   */
  onSelect: (value: string) => void;
}

/** Repaints what stories are drawn on. */
export const BackgroundPanel = ({ values, selected, onSelect }: BackgroundPanelProps) => (
  <View role="radiogroup" aria-label="Background" style={tw('flex-row')}>
    {values.map(({ name, value }) => (
      <TouchableFade
        key={name}
        role="radio"
        aria-label={name}
        aria-checked={value === selected}
        onPress={() => onSelect(value)}
        style={tw('size-11 items-center justify-center')}
      >
        <View
          style={[
            tw('rounded-pill border-colorBorder'),
            { width: 28, height: 28, borderWidth: 1, backgroundColor: value },
            value === selected && { borderWidth: 3, borderColor: colorTokens.colorBorderActive },
          ]}
        />
      </TouchableFade>
    ))}
  </View>
);

/** What the story's handlers were called with, the latest first. It stands closed beside the other panel. */
export function ActionPanel({ actions, children }: { actions: Action[]; children: ReactNode }) {
  // Lines are keyed by their count from the oldest: of three actions the latest has key 3 and the
  // oldest 1. A new one on top gets 4 and the others keep theirs, which holds as long as actions
  // are only added in front.
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      {isOpen && (
        <ScrollView style={[tw('grow-0'), { height: 160 }]} contentContainerStyle={tw('p-large gap-tiny')}>
          {actions.map(({ name, given }, place) => (
            <TextComponentV45.BodySRegular key={actions.length - place}>
              {given ? `${name}: ${given}` : name}
            </TextComponentV45.BodySRegular>
          ))}
          {actions.length === 0 && (
            <TextComponentV45.BodySRegular color={colorTokens.colorTextSubtitle}>
              What the story’s handlers hear stands here.
            </TextComponentV45.BodySRegular>
          )}
        </ScrollView>
      )}
      <View style={tw('flex-row items-center justify-between pl-small')}>
        {children}
        <TouchableFade
          testID="gallery.actions"
          aria-expanded={isOpen}
          onPress={() => setOpen((last) => !last)}
          style={tw('flex-row items-center gap-tiny px-large min-h-11')}
        >
          <TextComponentV45.BodyMMedium>{`Actions (${actions.length})`}</TextComponentV45.BodyMMedium>
          <Icon
            icon={isOpen ? 'iconChevronDown' : 'iconChevronUp'}
            size={16}
            tintColor={colorTokens.colorIconDefault}
          />
        </TouchableFade>
      </View>
    </>
  );
}
