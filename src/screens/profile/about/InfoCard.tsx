import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Icon } from '../../../baseComponents/Icon/Icon';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { IconButtonComponent } from '../../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { type TextKey, useT } from '../../../locales/i18n';

interface InfoCardProps {
  title: TextKey;
  onEdit?: () => void;
  onAdd?: () => void;
  children: ReactNode;
}

/** One part of what a profile tells, with the way to change it where it is the member's own. */
export function InfoCard({ title, onEdit, onAdd, children }: InfoCardProps) {
  const t = useT();
  return (
    <View
      role="region"
      aria-label={t(title)}
      style={tw('rounded-md border border-colorBorder bg-colorBackgroundPrimary px-large py-small')}
    >
      <View style={[{ minHeight: 44 }, tw('flex-row items-center justify-between gap-small')]}>
        <TextComponentV45.H5SemiBold role="heading" className="shrink">
          {t(title)}
        </TextComponentV45.H5SemiBold>
        {onEdit && (
          <IconButtonComponent.Secondary
            type="ghost"
            icon="iconEdit"
            aria-label={`${t('common:btn_edit')}: ${t(title)}`}
            onPress={onEdit}
          />
        )}
        {onAdd && (
          <ButtonV45.Primary icon="iconAdd" useI18n onPress={onAdd}>
            common:text_add_experience
          </ButtonV45.Primary>
        )}
      </View>
      {children}
    </View>
  );
}

/** A line of a card; says so when nothing is set. */
export function InfoRow({
  icon,
  value,
  isAwaited = false,
}: {
  icon: string;
  value?: string | null;
  /** Something is set, but its name is still to come. */
  isAwaited?: boolean;
}) {
  const t = useT();
  return (
    <View style={[{ minHeight: 44 }, tw('flex-row items-center gap-large py-small')]}>
      <Icon icon={icon} size={24} tintColor={colorTokens.colorIconDefault} />
      <TextComponentV45.BodyMRegular
        selectable={Boolean(value)}
        color={value ? undefined : colorTokens.colorTextSubtitle}
        className="shrink"
      >
        {value || (isAwaited ? '' : t('settings:text_not_set'))}
      </TextComponentV45.BodyMRegular>
    </View>
  );
}

/** What stands in a card that has nothing to show. */
export const NothingToShow = ({ text }: { text: TextKey }) => (
  <TextComponentV45.BodyMRegular useI18n color={colorTokens.colorTextSubtitle} className="py-small">
    {text}
  </TextComponentV45.BodyMRegular>
);
