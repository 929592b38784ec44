import { View } from 'react-native';

import { Icon } from '../../../baseComponents/Icon/Icon';
import { IconButtonComponent } from '../../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useLanguage, useT } from '../../../locales/i18n';
import { useSpoken } from '../../../locales/spoken';
import { ItemCard, useItem } from './ItemCard';
import { itemDate } from './itemDate';
import { PostedTo } from './ItemPlaces';
import { useItemActions } from './useItemActions';

export function YourContentScheduledItem({ contentId }: { contentId: string }) {
  const t = useT();
  const spoken = useSpoken();
  const language = useLanguage();
  const data = useItem(contentId);
  const { openMenu, navigateToContentDetail } = useItemActions(data);
  const hasFailed = data.status === 'SCHEDULE_FAILED';
  const text = hasFailed
    ? t('menu:content_management.failed_to_publish_at', { time: itemDate(data.updatedAt, language) })
    : t('menu:content_management.scheduled_at', { time: itemDate(data.scheduledAt, language) });
  return (
    <ItemCard
      data={data}
      onPress={navigateToContentDetail}
      header={
        <View
          style={tw(
            'flex-row items-center gap-small pl-large pr-small py-small',
            hasFailed && 'bg-colorNotificationDestructiveShade mb-base',
          )}
        >
          <View style={tw('flex-1 flex-row items-center gap-tiny')}>
            <TextComponentV45
              variant="bodySMedium"
              color={hasFailed ? colorTokens.colorTextBodyDestructive : colorTokens.colorTextSubtitle}
              className="shrink"
            >
              {text}
            </TextComponentV45>
            {hasFailed && <Icon icon="iconInfo" size={20} tintColor={colorTokens.colorIconDestructive} />}
          </View>
          <IconButtonComponent.Quaternary
            icon="iconEllipsisVertical"
            aria-label={spoken('more')}
            onPress={openMenu}
          />
        </View>
      }
    >
      <View style={tw('flex-row')}>
        <PostedTo content={data} />
      </View>
    </ItemCard>
  );
}
