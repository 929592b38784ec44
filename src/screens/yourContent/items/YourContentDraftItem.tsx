import { View } from 'react-native';

import { IconButtonComponent } from '../../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { TimeView } from '../../../components/Time/TimeView';
import { useT } from '../../../locales/i18n';
import { ItemCard, useItem } from './ItemCard';
import { WrittenAs } from './ItemPlaces';
import { useItemActions } from './useItemActions';

export function YourContentDraftItem({ contentId }: { contentId: string }) {
  const t = useT();
  const data = useItem(contentId);
  const { editDraftContent, deleteContent } = useItemActions(data);
  const say = (time: string) =>
    time === t('common:time.now')
      ? t('menu:content_management.last_saved_now')
      : t('menu:content_management.last_saved_ago', { time });
  return (
    <ItemCard
      data={data}
      header={
        <View style={tw('flex-row items-center gap-small pl-large pr-small py-small')}>
          <TimeView
            type="short"
            time={data.updatedAt ?? data.createdAt}
            say={say}
            textProps={{ variant: 'bodySMedium', color: colorTokens.colorTextSubtitle }}
            className="flex-1"
          />
          <IconButtonComponent.Quaternary
            icon="iconEdit"
            aria-label={t('common:btn_edit')}
            onPress={editDraftContent}
          />
          <IconButtonComponent.Quaternary
            icon="iconDelete"
            aria-label={t('common:btn_delete')}
            onPress={deleteContent}
          />
        </View>
      }
    >
      <WrittenAs content={data} />
    </ItemCard>
  );
}
