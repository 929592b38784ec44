import { useState } from 'react';
import { LayoutAnimation, View } from 'react-native';

import { TouchableFade } from '../../../baseComponents/Button/Touchables';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { RadioButton } from '../../../baseComponents/v4.5/RadioButton/RadioButton';
import { RowPress } from '../../../baseComponents/v4.5/Selection/RowPress';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { type TextKey, useT } from '../../../locales/i18n';
import type { PrivacyOptionRecord } from './personalPrivacy';

interface AccordionPrivacyCenterProps {
  title: TextKey;
  subTitle: TextKey;
  currentType: string;
  listAccordion: PrivacyOptionRecord[];
  onPressItem: (item: PrivacyOptionRecord) => void;
  bottomTitle?: TextKey;
  onPressBottomButton?: () => void;
  testID?: string;
}

const Lines = ({ title, subTitle }: { title: TextKey; subTitle: TextKey }) => (
  <View style={tw('flex-1 gap-xSmall')}>
    <TextComponentV45.H5Medium useI18n>{title}</TextComponentV45.H5Medium>
    <TextComponentV45.BodySRegular useI18n color={colorTokens.colorTextSubtitle}>
      {subTitle}
    </TextComponentV45.BodySRegular>
  </View>
);

/** One question of privacy; its possible answers show when it is pressed. */
export function AccordionPrivacyCenter(props: AccordionPrivacyCenterProps) {
  const { title, subTitle, currentType, listAccordion, onPressItem, bottomTitle, testID } = props;
  const t = useT();
  const [isOpen, setOpen] = useState(false);
  const toggle = () => {
    LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    setOpen(!isOpen);
  };
  return (
    <View testID={testID}>
      <TouchableFade
        aria-expanded={isOpen}
        activeOpacity={0.5}
        onPress={toggle}
        style={tw('flex-row items-center gap-small px-large py-base')}
      >
        <Lines title={title} subTitle={subTitle} />
        <View style={isOpen && { transform: [{ rotate: '180deg' }] }}>
          <Icon icon="iconChevronDown" size={24} tintColor={colorTokens.colorIconDefault} />
        </View>
      </TouchableFade>
      {isOpen && (
        <View role="radiogroup" aria-label={t(title)} style={tw('pl-extraLarge')}>
          {listAccordion.map((item) => (
            <RowPress key={item.type} onPress={() => onPressItem(item)}>
              <View style={tw('flex-row items-center gap-base px-large py-small')}>
                <Lines title={item.title} subTitle={item.subTitle} />
                <RadioButton
                  aria-label={t(item.title)}
                  isChecked={item.type === currentType}
                  onPress={() => onPressItem(item)}
                />
              </View>
            </RowPress>
          ))}
          {bottomTitle && props.onPressBottomButton && (
            <TouchableFade
              role="link"
              onPress={props.onPressBottomButton}
              style={tw('self-start h-11 justify-center px-large')}
            >
              <TextComponentV45.BodyMMedium useI18n color={colorTokens.colorTextLink}>
                {bottomTitle}
              </TextComponentV45.BodyMMedium>
            </TouchableFade>
          )}
        </View>
      )}
    </View>
  );
}
