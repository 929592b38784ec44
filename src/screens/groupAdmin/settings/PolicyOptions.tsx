import type { ReactNode } from 'react';
import { View } from 'react-native';

import { LoadingIndicator } from '../../../baseComponents/Spinner/LoadingIndicator';
import { RadioButton } from '../../../baseComponents/v4.5/RadioButton/RadioButton';
import { RowPress } from '../../../baseComponents/v4.5/Selection/RowPress';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { ToggleSwitch } from '../../../baseComponents/v4.5/ToggleSwitch/ToggleSwitch';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { Tooltip } from '../../../components/User/Tooltip';

interface RowProps {
  label: string;
  subText?: string;
  /** The change is on its way: what is set moves only when the service has taken it. */
  isBusy: boolean;
  /** Why it can't be pressed, which a press tells; empty where it can. */
  lock?: string;
  onPress: () => void;
  testID: string;
}

interface Control {
  role: 'radio' | 'switch';
  isChecked: boolean;
  control: ReactNode;
}

function Row({ label, subText, isBusy, lock, onPress, role, isChecked, control }: RowProps & Control) {
  const row = (
    <View style={[{ minHeight: 48 }, tw('flex-row items-center gap-base py-small', lock && 'opacity-40')]}>
      <View style={tw('flex-1')}>
        <TextComponentV45.BodyMRegular>{label}</TextComponentV45.BodyMRegular>
        {subText && (
          <TextComponentV45.BodySRegular color={colorTokens.colorTextSubtitle}>
            {subText}
          </TextComponentV45.BodySRegular>
        )}
      </View>
      {isBusy ? <LoadingIndicator size="small" /> : control}
    </View>
  );
  if (!lock) return <RowPress onPress={onPress}>{row}</RowPress>;
  return (
    <Tooltip
      placement="top"
      role={role}
      aria-label={label}
      aria-checked={isChecked}
      contentStyle={{ width: 170 }}
      content={
        <TextComponentV45.BodyMRegular useI18n className="text-white">
          {lock}
        </TextComponentV45.BodyMRegular>
      }
    >
      <View aria-hidden style={{ pointerEvents: 'none' }}>
        {row}
      </View>
    </Tooltip>
  );
}

/** One option of a policy. */
export function PolicyOption({ isChosen, ...row }: RowProps & { isChosen: boolean }) {
  const lock = isChosen ? undefined : row.lock;
  const press = () => {
    if (!isChosen && !row.isBusy) row.onPress();
  };
  return (
    <Row
      {...row}
      lock={lock}
      onPress={press}
      role="radio"
      isChecked={isChosen}
      control={
        <RadioButton
          aria-label={row.label}
          testID={row.testID}
          isChecked={isChosen}
          disabled={Boolean(lock)}
          onPress={press}
        />
      }
    />
  );
}

/** A part of a policy that is on or off. */
export function PolicySwitch({ isOn, ...row }: RowProps & { isOn: boolean }) {
  const press = () => {
    if (!row.isBusy) row.onPress();
  };
  return (
    <Row
      {...row}
      onPress={press}
      role="switch"
      isChecked={isOn}
      control={
        <ToggleSwitch
          aria-label={row.label}
          testID={row.testID}
          isChecked={isOn}
          disabled={Boolean(row.lock)}
          onValueChanged={press}
        />
      }
    />
  );
}
