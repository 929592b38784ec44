import { Spinning } from '../../../baseComponents/animation/Spinning';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { useT } from '../../../locales/i18n';

interface ReloadButtonProps {
  loading?: boolean;
  onPress: () => void;
}

/** Turns while something is loaded anew. */
export function ReloadButton({ loading = false, onPress }: ReloadButtonProps) {
  const t = useT();
  const icon = (
    <Icon
      icon="iconReload"
      size={20}
      tintColor={colorTokens.colorIconDefault}
      buttonTestID="portfolio.reload"
      aria-label={t('chain:nft:label_reload')}
      onPress={() => {
        if (!loading) onPress();
      }}
    />
  );
  return loading ? <Spinning duration={900}>{icon}</Spinning> : icon;
}
