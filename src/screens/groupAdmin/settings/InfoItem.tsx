import type { ReactNode } from 'react';
import { View } from 'react-native';

import { IconButtonComponent } from '../../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { type TextKey, useT } from '../../../locales/i18n';

interface InfoItemProps {
  title: TextKey;
  /** For the gaps in its title. */
  values?: { type: string };
  children: ReactNode;
  /** Only for who may change it. */
  onEdit?: () => void;
  isDisabled?: boolean;
  testID?: string;
}

/** A card with one thing that a community or group says of itself, or with one of its settings. */
export function InfoItem({ title, values, children, onEdit, isDisabled, testID }: InfoItemProps) {
  const t = useT();
  return (
    <View
      testID={testID}
      style={tw(
        'rounded-base border border-colorBorderDivider bg-colorBackgroundPrimary px-large pt-small pb-large gap-tiny',
      )}
    >
      <View style={[{ minHeight: 44 }, tw('flex-row items-center justify-between')]}>
        <TextComponentV45.H5SemiBold role="heading" className="flex-1">
          {t(title, values)}
        </TextComponentV45.H5SemiBold>
        {onEdit && (
          <IconButtonComponent.Quaternary
            icon="iconEditOutlined"
            aria-label={`${t('settings:title_edit')}: ${t(title)}`}
            testID={testID && `${testID}.edit`}
            disabled={isDisabled}
            onPress={onEdit}
          />
        )}
      </View>
      {children}
    </View>
  );
}
