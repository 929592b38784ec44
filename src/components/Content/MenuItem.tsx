import { Icon } from '../../baseComponents/Icon/Icon';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { type Classes, cx } from '../../baseComponents/v4.5/tw';

interface MenuItemProps {
  /** A key of the texts. */
  label: string;
  leftIcon: string;
  rightIcon?: string;
  isDanger?: boolean;
  onPress: () => void;
  className?: Classes;
  testID?: string;
  'aria-expanded'?: boolean;
}

/** One row of a content's menu. */
export function MenuItem({ label, leftIcon, rightIcon, isDanger, className, ...press }: MenuItemProps) {
  const tint = isDanger ? colorTokens.colorIconDestructive : colorTokens.colorIconDefault;
  return (
    <ButtonV45 {...press} className={cx('flex-row items-center gap-small px-large py-base', className)}>
      <Icon icon={leftIcon} size={24} tintColor={tint} />
      <TextComponentV45
        variant="bodyMRegular"
        useI18n
        color={isDanger ? colorTokens.colorTextBodyDestructive : colorTokens.colorTextBodyPrimary}
        className="flex-1"
      >
        {label}
      </TextComponentV45>
      {rightIcon && <Icon icon={rightIcon} size={24} tintColor={tint} />}
    </ButtonV45>
  );
}
