import { useEffect, useState } from 'react';
import { Keyboard, View } from 'react-native';

import { TouchableFade } from '../../../baseComponents/Button/Touchables';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { Chip } from '../../../baseComponents/v4.5/Chip/Chip';
import { HelperText } from '../../../baseComponents/v4.5/HelperText/HelperText';
import { InputBase } from '../../../baseComponents/v4.5/Input/InputBase';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { CategoryChips } from '../../../components/group/CategoryChips';
import { InputButton } from '../../../components/InputButton';
import { useT } from '../../../locales/i18n';
import { useCreateCommunity } from '../../../store/groups/createCommunityStore';
import { useModalStore } from '../../../store/modalStore';

/** Keeps its choice to itself until it is confirmed. */
function SelectCategories() {
  const [before] = useState(() => useCreateCommunity.getState().selectedCategories.map(({ key }) => key));
  const [chosen, setChosen] = useState(before);
  const confirm = () => {
    const { categories, actions } = useCreateCommunity.getState();
    if (chosen.join() !== before.join()) {
      actions.setIsChangedCategory(true);
      actions.setSelectedCategory(
        chosen.flatMap((chosenKey) => categories.filter(({ key }) => key === chosenKey)),
      );
    }
    useModalStore.getState().actions.hideModal();
  };
  return (
    <View style={tw('p-large gap-large')}>
      <TextComponentV45.H4SemiBold role="heading" useI18n>
        communities:create_community:text_select_category
      </TextComponentV45.H4SemiBold>
      <CategoryChips chosen={chosen} onChange={setChosen} />
      <ButtonV45.Primary size="large" useI18n onPress={confirm}>
        common:text_ok
      </ButtonV45.Primary>
    </View>
  );
}

function choose() {
  Keyboard.dismiss();
  useModalStore.getState().actions.showModal({ isOpen: true, ContentComponent: <SelectCategories /> });
}

/** What the new community is about. */
export function CommunityCategories() {
  const t = useT();
  const { selectedCategories: chosen, actions } = useCreateCommunity();
  useEffect(() => {
    // Some ways here have loaded them already, and with them what is proposed.
    const { categories, actions: load } = useCreateCommunity.getState();
    if (!categories.length) void load.getCommunityConfig();
  }, []);
  const label = t('communities:create_community:text_category');
  return (
    <View>
      {chosen.length ? (
        <InputBase label={label} classNameContainer="py-small gap-small">
          <View style={tw('flex-1 flex-row flex-wrap gap-small')}>
            {chosen.map((category) => (
              <Chip
                key={category.key}
                size="medium"
                text={category.label}
                onPress={choose}
                onClose={() => {
                  actions.removeSelectedCategory(category);
                  actions.setIsChangedCategory(true);
                }}
              />
            ))}
          </View>
          <TouchableFade
            testID="create_community.categories"
            aria-label={t('communities:create_community:text_select_category')}
            hitSlop={12}
            onPress={choose}
          >
            <Icon icon="iconChevronDown" size={20} tintColor={colorTokens.colorIconDefault} />
          </TouchableFade>
        </InputBase>
      ) : (
        <InputButton
          testID="create_community.categories"
          label="communities:create_community:text_category"
          placeholder={t('communities:create_community:text_placaholder_category')}
          icon="iconChevronDown"
          onPress={choose}
        />
      )}
      <HelperText
        type="informative"
        variant="filler"
        useI18n
        text="communities:create_community:text_category_description"
        className="mt-small"
      />
    </View>
  );
}
