import { View } from 'react-native';

import { IconButtonComponent } from '../../baseComponents/v4.5/Button/IconButtonComponent';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';

interface HomeHeaderButtonProps {
  onPressSearch: () => void;
  onPressChat: () => void;
}

/** The ways from the feed to the search and to the chat. */
export function HomeHeaderButton({ onPressSearch, onPressChat }: HomeHeaderButtonProps) {
  const t = useT();
  return (
    <View style={tw('flex-row items-center gap-small')}>
      <IconButtonComponent.Tertiary
        type="subtle"
        icon="iconSearchV45"
        iconColor={colorTokens.colorIconDefault}
        aria-label={t('common:text_search')}
        onPress={onPressSearch}
      />
      <IconButtonComponent.Tertiary
        type="subtle"
        icon="iconChat"
        iconColor={colorTokens.colorIconDefault}
        aria-label={t('onboarding:tooltip_prompt_chat.title')}
        onPress={onPressChat}
      />
    </View>
  );
}
