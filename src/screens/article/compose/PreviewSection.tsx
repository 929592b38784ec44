import type { ReactNode } from 'react';
import { View } from 'react-native';

import { TouchableFade } from '../../../baseComponents/Button/Touchables';
import { Icon } from '../../../baseComponents/Icon/Icon';
import { ShadowView } from '../../../baseComponents/v4.5/Shadow/ShadowView';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useT } from '../../../locales/i18n';

interface PreviewSectionProps {
  title: string;
  placeholder: string;
  /** What is set; without it the placeholder stands there. */
  content?: ReactNode;
  optional?: boolean;
  disabled?: boolean;
  testID?: string;
  onPress: () => void;
}

/** One part of an article in the composer: what is set there, and the way to change it. */
export function PreviewSection(props: PreviewSectionProps) {
  const { title, placeholder, content, optional, disabled, testID, onPress } = props;
  const t = useT();
  const faint = colorTokens.colorTextSubtitle;
  return (
    <ShadowView variant="shadow4" className="bg-colorBackgroundPrimary">
      <TouchableFade
        testID={testID}
        disabled={disabled}
        onPress={onPress}
        style={tw('gap-base px-large pt-base pb-extraLarge')}
      >
        <View style={tw('flex-row items-center gap-tiny')}>
          <TextComponentV45 variant="h5SemiBold" color={disabled ? colorTokens.colorTextDisable : undefined}>
            {title}
          </TextComponentV45>
          {optional && (
            <TextComponentV45 variant="bodyMRegular" color={faint} className="flex-1">
              {`(${t('common:text_optional')})`}
            </TextComponentV45>
          )}
          <View style={[tw('items-center justify-center ml-auto'), { width: 24, height: 24 }]}>
            <Icon
              icon={content === undefined ? 'Plus' : 'Pen'}
              size={14}
              tintColor={disabled ? colorTokens.colorTextDisable : faint}
            />
          </View>
        </View>
        {content === undefined ? (
          <TextComponentV45 variant="bodyMRegular" color={disabled ? colorTokens.colorTextDisable : faint}>
            {placeholder}
          </TextComponentV45>
        ) : (
          content
        )}
      </TouchableFade>
    </ShadowView>
  );
}
