import type { ReactElement } from 'react';
import { View } from 'react-native';

import { KeyboardSpacer } from '../../baseComponents/keyboard/KeyboardSpacer';
import { AvatarV45 } from '../../baseComponents/v4.5/Avatar/AvatarV45';
import { IconButtonComponent } from '../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { CheckboxV45 } from '../../baseComponents/v4.5/Checkbox/CheckboxV45';
import { HeaderV45 } from '../../baseComponents/v4.5/Header/HeaderV45';
import { ListMenuItem } from '../../baseComponents/v4.5/ListMenuItem/ListMenuItem';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { useLeaveQuestion } from '../../components/alerts/useLeaveQuestion';
import { ChoiceItems } from '../../components/Selection/ChoiceItems';
import { SelectionFooterView } from '../../components/Selection/SelectionFooterView';
import { SelectionViewModal } from '../../components/Selection/SelectionViewModal';
import { type Offer, useOfferSearch } from '../../components/Selection/useOffer';
import { type TextKey, useT } from '../../locales/i18n';
import { useCreatePostStore } from '../../store/content/compose/createPostStore';

export interface Choice {
  id: string;
  label?: string;
  /** The address of a picture; series have one. */
  picture?: string | null;
}

const Picture = ({ picture }: Choice) =>
  picture === undefined ? null : <AvatarV45 source={picture} variant="large" isCircle={false} showBorder />;

/** What is chosen so far, each of which can be taken away. */
export function SelectedChoices({
  title,
  items,
  onRemove,
}: {
  title: string;
  items: Choice[];
  onRemove: (item: Choice) => void;
}) {
  const t = useT();
  return (
    <SelectionViewModal
      title={title}
      items={items}
      keyExtractor={({ id }) => id}
      autoHideModalWhen={() => items.length === 0}
      renderItem={(item): ReactElement => (
        <View style={tw('flex-row items-center gap-small')}>
          <Picture {...item} />
          <TextComponentV45 variant="bodyMMedium" numberOfLines={2} className="flex-1">
            {item.label}
          </TextComponentV45>
          <IconButtonComponent.Tertiary
            icon="iconMinus"
            aria-label={`${t('common:text_remove')} ${item.label ?? ''}`}
            onPress={() => onRemove(item)}
          />
        </View>
      )}
    />
  );
}

interface ChoicePickerProps<Item extends { id: string }> {
  title: TextKey;
  offer: Offer<Item>;
  toChoice: (item: Item) => Choice;
  chosen: { id: string }[];
  stored: { id: string }[];
  most: number;
  onToggle: (item: Item, isChosen: boolean) => void;
  onSave: () => void;
  summary: string;
  onPressSummary?: () => void;
}

/** Chooses what a post belongs to, from what its groups have. Nothing changes in the post before it is saved. */
export function ChoicePicker<Item extends { id: string }>({
  title,
  offer,
  toChoice,
  chosen,
  stored,
  most,
  onToggle,
  onSave,
  summary,
  onPressSummary,
}: ChoicePickerProps<Item>) {
  const t = useT();
  const isSaving = useCreatePostStore((state) => state.loading);
  const [text, setText] = useOfferSearch(offer);
  const hasChanged = chosen.map(({ id }) => id).join() !== stored.map(({ id }) => id).join();
  const finish = useLeaveQuestion(hasChanged);
  const isFull = chosen.length >= most;
  return (
    <View style={tw('flex-1 bg-colorBackgroundSurface')}>
      <HeaderV45
        disableInsetTop={false}
        useI18n
        headerTitle={{ title: { text: title } }}
        searchBarShown
        searchBarProps={{
          placeholder: t('common:text_search'),
          autoFocus: false,
          value: text,
          onChangeText: setText,
        }}
      />
      <ChoiceItems
        offer={offer}
        style={tw('p-large gap-small')}
        renderItem={(item) => {
          const choice = toChoice(item);
          const isChosen = chosen.some(({ id }) => id === item.id);
          const isOff = isFull && !isChosen;
          return (
            <ListMenuItem
              role="checkbox"
              aria-label={choice.label}
              aria-checked={isChosen}
              disabled={isOff}
              onPress={() => onToggle(item, !isChosen)}
              style={[{ minHeight: 48 }, tw('bg-colorBackgroundPrimary rounded-lg')]}
              prefixComponent={<Picture {...choice} />}
              title={choice.label}
              suffixComponent={
                <View style={tw('ml-auto')}>
                  <CheckboxV45
                    state={isOff ? 'indeterminate' : isChosen ? 'checked' : 'unchecked'}
                    disabled={isOff}
                  />
                </View>
              }
            />
          );
        }}
      />
      <SelectionFooterView
        text={summary}
        textState={chosen.length ? 'default' : 'disabled'}
        onPress={chosen.length ? onPressSummary : undefined}
        isNextButtonDisabled={!hasChanged || isSaving}
        isNextButtonLoading={isSaving}
        onNext={() => {
          onSave();
          finish();
        }}
      />
      <KeyboardSpacer />
    </View>
  );
}
