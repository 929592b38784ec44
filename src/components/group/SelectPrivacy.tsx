import { useState } from 'react';
import { View } from 'react-native';

import { LoadingIndicator } from '../../baseComponents/Spinner/LoadingIndicator';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { HelperText } from '../../baseComponents/v4.5/HelperText/HelperText';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { GroupPrivacyDetail, type GroupPrivacyType } from '../../config/groupPrivacy';
import type { TextKey } from '../../locales/i18n';
import { LoadFailed } from '../List/LoadFailed';
import { PrivacyItem } from './PrivacyItem';

export interface PrivacyOption {
  type: GroupPrivacyType;
  /** A key of the texts, or a text. */
  description?: string;
}

interface PrivacyOptionsProps {
  /** None while they are loaded. */
  options?: PrivacyOption[];
  /** Loads the options again; given only when they could not be loaded. */
  onRetry?: () => void;
  /** Why there are no others. */
  notes?: string[];
  selected?: GroupPrivacyType;
  onSelect: (privacy: GroupPrivacyType) => void;
}

export function PrivacyOptions({ options, onRetry, notes = [], selected, onSelect }: PrivacyOptionsProps) {
  if (onRetry) return <LoadFailed onRetry={onRetry} />;
  if (!options) return <LoadingIndicator />;
  return (
    <View style={tw('gap-small')}>
      <View role="radiogroup">
        {options.map(({ type, description }) => (
          <PrivacyItem
            key={type}
            value={type}
            icon={GroupPrivacyDetail[type].icon}
            title={GroupPrivacyDetail[type].title}
            subtitle={description}
            selectedPrivacy={selected}
            onPress={onSelect}
          />
        ))}
      </View>
      {notes.map((note) => (
        <HelperText key={note} type="informative" variant="filler" useI18n text={note} />
      ))}
    </View>
  );
}

interface SelectPrivacyProps extends Omit<PrivacyOptionsProps, 'onSelect'> {
  title: TextKey;
  onConfirm: (privacy?: GroupPrivacyType) => void;
}

/** Keeps its choice to itself until it is confirmed. */
export function SelectPrivacy({ title, selected, onConfirm, ...rest }: SelectPrivacyProps) {
  const [choice, setChoice] = useState<GroupPrivacyType>();
  const shown = choice ?? selected;
  return (
    <View style={tw('p-large gap-base')}>
      <TextComponentV45.H4SemiBold role="heading" useI18n>
        {title}
      </TextComponentV45.H4SemiBold>
      <PrivacyOptions {...rest} selected={shown} onSelect={setChoice} />
      {rest.options && (
        <ButtonV45.Primary size="large" useI18n onPress={() => onConfirm(shown)}>
          common:text_ok
        </ButtonV45.Primary>
      )}
    </View>
  );
}
