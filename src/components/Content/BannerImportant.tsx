import type { StyleProp, ViewStyle } from 'react-native';

import { Button } from '../../baseComponents/Button/Button';
import { Icon } from '../../baseComponents/Icon/Icon';
import { TextComponent } from '../../baseComponents/Text/TextComponent';
import { useTheme } from '../../baseComponents/theme';
import { type Translate, useT } from '../../locales/i18n';
import { cutText } from '../../utils/cutText';

interface Named {
  name?: string;
}

const longestName = 25;

/** The first community by name, and how many others there are. */
export function getCommunitiesText(communities: Named[] | undefined, t: Translate) {
  const [first, ...others] = communities ?? [];
  if (!first) return '';
  const name = first.name ?? '';
  const isCut = name.length > longestName;
  const shown = isCut ? cutText(name, longestName) : name;
  return others.length ? `${shown}${isCut ? '' : ',...'} +${others.length} ${t('post:other_places')}` : shown;
}

interface BannerImportantProps {
  isImportant?: boolean;
  markedAsRead?: boolean;
  listCommunity?: Named[];
  shouldBeHidden?: boolean;
  onPressBanner?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Names the communities that a content was published in. It stands out while the content is important and unread. */
export function BannerImportant({
  isImportant = false,
  markedAsRead = false,
  listCommunity = [],
  shouldBeHidden = false,
  onPressBanner,
  style,
}: BannerImportantProps) {
  const t = useT();
  const { colors } = useTheme();
  if (shouldBeHidden || (!isImportant && !listCommunity.length)) return null;
  const isActive = isImportant && !markedAsRead;
  const color = isActive ? colors.purple50 : colors.neutral40;
  return (
    <Button
      onPress={onPressBanner}
      style={[
        {
          flexDirection: 'row',
          alignItems: 'center',
          justifyContent: 'space-between',
          gap: 8,
          paddingHorizontal: 16,
          paddingVertical: 8,
          backgroundColor: isActive ? colors.purple5 : colors.neutral5,
        },
        style,
      ]}
    >
      <TextComponent variant="bodySMedium" color={color} style={{ flexShrink: 1 }}>
        {getCommunitiesText(listCommunity, t)}
      </TextComponent>
      {isImportant && <Icon icon="StarSolid" size={14} tintColor={color} />}
    </Button>
  );
}
