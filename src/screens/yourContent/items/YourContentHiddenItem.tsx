import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { useLanguage, useT } from '../../../locales/i18n';
import { ItemCard, useItem } from './ItemCard';
import { itemDate } from './itemDate';
import { useItemActions } from './useItemActions';

export function YourContentHiddenItem({ contentId }: { contentId: string }) {
  const t = useT();
  const language = useLanguage();
  const data = useItem(contentId);
  const { navigateToContentDetail } = useItemActions(data);
  return (
    <ItemCard
      data={data}
      onPress={navigateToContentDetail}
      header={
        <TextComponentV45
          variant="bodySMedium"
          color={colorTokens.colorTextSubtitle}
          className="px-large py-base"
        >
          {t('menu:content_management.hidden_content_at', { time: itemDate(data.updatedAt, language) })}
        </TextComponentV45>
      }
    />
  );
}
