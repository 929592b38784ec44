import { View } from 'react-native';

import { Icon } from '../../../baseComponents/Icon/Icon';
import { boxedTextScale } from '../../../baseComponents/typography';
import { AvatarV45 } from '../../../baseComponents/v4.5/Avatar/AvatarV45';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorPalette, colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useSpoken } from '../../../locales/spoken';
import { useUserBadge } from '../../../store/session/userBadge';
import { BADGE_WIDTH } from './slotPositions';

interface ShowingBadgesItemProps {
  /** Of the slot. */
  index: number;
  isShowEditButton: boolean;
}

export function ShowingBadgesItem({ index, isShowEditButton }: ShowingBadgesItemProps) {
  const spoken = useSpoken();
  const badge = useUserBadge((state) => state.choosingBadges[index]);
  const { removeChoosingBadges } = useUserBadge((state) => state.actions);
  const size = { width: BADGE_WIDTH, height: BADGE_WIDTH };
  if (!badge?.id) {
    return (
      <View
        testID="showing_badges.empty_item"
        style={[tw('items-center justify-center rounded-pill border bg-white'), size, pale]}
      >
        <TextComponentV45.BodySRegular
          useI18n
          maxFontSizeMultiplier={boxedTextScale}
          color={colorTokens.colorTextSubtitle}
        >
          common:text_empty
        </TextComponentV45.BodySRegular>
      </View>
    );
  }
  return (
    <View testID="showing_badges.item" style={size}>
      <AvatarV45
        source={badge.iconUrl}
        className="bg-transparent"
        aria-label={badge.name}
        customSize={BADGE_WIDTH}
      />
      {isShowEditButton && (
        <ButtonV45
          testID="showing_badges.item.button_remove"
          hitSlop={12}
          aria-label={`${spoken('clear')}: ${badge.name ?? ''}`}
          onPress={() => removeChoosingBadges(index)}
          style={[
            tw('absolute top-0 right-0 items-center justify-center rounded-pill bg-gray-10'),
            { width: 20, height: 20 },
          ]}
        >
          <Icon icon="iconCloseSmall" size={10} />
        </ButtonV45>
      )}
    </View>
  );
}

const pale = { borderColor: colorPalette.gray[20] };
