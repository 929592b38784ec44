import { View } from 'react-native';

import { ButtonWrapper } from '../../../baseComponents/Button/ButtonWrapper';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { TextComponent } from '../../../baseComponents/Text/TextComponent';
import { useTheme } from '../../../baseComponents/theme';
import { Toggle } from '../../../baseComponents/Toggle/Toggle';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useT } from '../../../locales/i18n';
import { useChosen } from './useChosen';

interface NotiSettingItemProps {
  /** A key of the texts, or a text. */
  title?: string;
  subtitle?: string;
  icon?: string;
  /** Greyed, and out of reach. */
  isDisabled?: boolean;
  testID?: string;
}

function Row({
  title = '',
  subtitle,
  icon,
  isDisabled,
  children,
}: NotiSettingItemProps & { children: React.ReactNode }) {
  const { colors } = useTheme();
  return (
    <View style={[{ minHeight: 52 }, tw('flex-row items-center gap-base px-large py-small')]}>
      {icon && <Icon icon={icon} size={18} tintColor={isDisabled ? colors.neutral30 : colors.neutral60} />}
      <View style={tw('flex-1')}>
        <TextComponent variant="bodyMMedium" useI18n color={isDisabled ? colors.neutral30 : colors.neutral80}>
          {title}
        </TextComponent>
        {Boolean(subtitle) && (
          <TextComponent variant="bodySRegular" color={isDisabled ? colors.neutral30 : colors.neutral40}>
            {subtitle}
          </TextComponent>
        )}
      </View>
      {children}
    </View>
  );
}

/** A row that opens a page of settings. */
export function NotiSettingLink({ onPress, testID, ...row }: NotiSettingItemProps & { onPress: () => void }) {
  const { colors } = useTheme();
  return (
    <ButtonWrapper testID={testID} disabled={row.isDisabled} onPress={onPress}>
      <Row {...row}>
        <Icon
          icon="ChevronRight"
          size={14}
          tintColor={row.isDisabled ? colors.neutral30 : colors.neutral60}
        />
      </Row>
    </ButtonWrapper>
  );
}

interface NotiSettingSwitchProps extends NotiSettingItemProps {
  isOn: boolean;
  /** Resolves when the service has taken or refused it: then the switch shows what holds. */
  onChange: (isOn: boolean) => Promise<unknown>;
}

/** A row with a switch. */
export function NotiSettingSwitch({ isOn, onChange, testID, ...row }: NotiSettingSwitchProps) {
  const t = useT();
  const [shown, choose] = useChosen(isOn, onChange);
  return (
    <Row {...row}>
      <Toggle
        testID={testID}
        aria-label={t((row.title ?? '') as never)}
        isChecked={shown}
        disableBuiltInState
        disabled={row.isDisabled}
        onValueChanged={choose}
      />
    </Row>
  );
}
