import { useIsFocused } from '@react-navigation/native';
import { View } from 'react-native';

import { Icon } from '../../baseComponents/Icon/Icon';
import { IconButtonComponent } from '../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { IconChat } from '../../components/Chat/IconChat';
import { Popover } from '../../components/User/Popover';
import { useT } from '../../locales/i18n';
import { useOnboardingStore } from '../../store/session/onboardingStore';

const closeHint = () => useOnboardingStore.getState().actions.setShouldShowTooltip(false);

/** Shows new members where the talk is. */
function ChatHint() {
  const t = useT();
  const look = { useI18n: true, color: colorTokens.colorTextBodyReversed };
  return (
    <View style={tw('p-small gap-tiny')}>
      <View style={tw('flex-row items-center justify-between gap-small')}>
        <TextComponentV45 {...look} variant="bodyMSemiBold" className="shrink">
          onboarding:tooltip_prompt_chat.title
        </TextComponentV45>
        <Icon
          icon="Xmark"
          size={20}
          tintColor={colorTokens.colorTextBodyReversed}
          aria-label={t('common:btn_close')}
          onPress={closeHint}
        />
      </View>
      <TextComponentV45 {...look} variant="bodyMRegular">
        onboarding:tooltip_prompt_chat.body
      </TextComponentV45>
    </View>
  );
}

interface HomeHeaderButtonProps {
  onPressSearch: () => void;
  onPressChat: () => void;
}

/** The ways from the feed to the search and to the chat. */
export function HomeHeaderButton({ onPressSearch, onPressChat }: HomeHeaderButtonProps) {
  const t = useT();
  const isNew = useOnboardingStore((state) => state.shouldShowTooltip);
  const isFocused = useIsFocused(); // a link may have opened another screen above
  return (
    <View style={tw('flex-row items-center gap-small')}>
      <IconButtonComponent.Tertiary
        type="subtle"
        icon="iconSearchV45"
        iconColor={colorTokens.colorIconDefault}
        aria-label={t('common:text_search')}
        onPress={onPressSearch}
      />
      <Popover
        isVisible={isNew && isFocused}
        onClose={closeHint}
        placement="bottom"
        arrowSize={{ width: 12, height: 6 }}
        childContentSpacing={3}
        contentStyle={{ width: 280 }}
        content={<ChatHint />}
      >
        <IconChat classNameBadge="-top-tiny" onPress={onPressChat} />
      </Popover>
    </View>
  );
}
