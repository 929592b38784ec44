import { View } from 'react-native';

import type { AudienceEntry } from '../../api/contentTypes';
import { IconButtonComponent } from '../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { AppConfig } from '../../config/appConfig';
import { useT } from '../../locales/i18n';
import { getAllAudiences, useSelectAudienceStore } from '../../store/content/compose/selectAudienceStore';
import { AudienceContent } from '../Content/AudienceContent';
import { SelectionViewModal } from '../Selection/SelectionViewModal';

interface RemovableAudienceItemProps {
  item: AudienceEntry;
  /** The content is hidden there, and stays so. */
  isHidden?: boolean;
  onRemove: (item: AudienceEntry) => void;
}

export function RemovableAudienceItem({ item, isHidden, onRemove }: RemovableAudienceItemProps) {
  const t = useT();
  return (
    <View style={tw('flex-row items-center gap-small')}>
      <AudienceContent item={item} isHidden={isHidden} style={tw('flex-1')} />
      {!isHidden && (
        <IconButtonComponent.Tertiary
          icon="iconMinus"
          aria-label={`${t('common:text_remove')} ${item.name ?? ''}`}
          onPress={() => onRemove(item)}
        />
      )}
    </View>
  );
}

/** The places chosen so far, each of which can be taken away. */
export function SelectedMultiAudiencesModal() {
  const t = useT();
  const items = getAllAudiences(useSelectAudienceStore((state) => state.selectedAudiences));
  const { updateItemSelection } = useSelectAudienceStore((state) => state.actions);
  const limit = AppConfig.maxAudiencesSelected;
  return (
    <SelectionViewModal
      items={items}
      titleComponent={
        <TextComponentV45
          variant="bodyMMedium"
          color={items.length > limit ? colorTokens.colorTextBodyDestructive : colorTokens.colorIconDefault}
        >
          {t('post:create_post:number_of_selected_audiences', { num: items.length, limit })}
        </TextComponentV45>
      }
      keyExtractor={({ id }) => id}
      autoHideModalWhen={() => items.length === 0}
      renderItem={(item) => (
        <RemovableAudienceItem
          item={item}
          isHidden={item.isHidden}
          onRemove={() => updateItemSelection(item, false)}
        />
      )}
    />
  );
}
