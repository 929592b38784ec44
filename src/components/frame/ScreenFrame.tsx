import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { TouchableFade } from '../../baseComponents/Button/Touchables';
import { SvgPicture } from '../../baseComponents/icons/SvgPicture';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';
import { rootNavigation, useBackPressListener } from '../../navigation/navigation';

interface ScreenFrameProps {
  /** A key of the texts. */
  title?: string;
  children?: ReactNode;
}

/** A header with the way back, where every screen has it, and something in the middle below. */
export function ScreenFrame({ title, children }: ScreenFrameProps) {
  const t = useT();
  const { top, bottom } = useSafeAreaInsets();
  useBackPressListener(rootNavigation.goBack);
  const stack = useNavigation().getState();
  const hasBack = stack?.type === 'stack' && stack.index > 0;
  return (
    <View style={[tw('flex-1 bg-colorBackgroundPrimary'), { paddingTop: top, paddingBottom: bottom }]}>
      <View style={[tw('flex-row items-center h-11'), { paddingHorizontal: 10 }]}>
        {hasBack && (
          <TouchableFade
            aria-label={t('common:btn_go_back')}
            onPress={rootNavigation.goBack}
            style={tw('size-11 items-center justify-center')}
          >
            <SvgPicture name="iconNavigationBack" width={20} height={20} />
          </TouchableFade>
        )}
        <TextComponentV45.H5SemiBold role="heading" numberOfLines={1} useI18n className="flex-1 px-small">
          {title}
        </TextComponentV45.H5SemiBold>
      </View>
      <View style={tw('flex-1 items-center justify-center px-big gap-base')}>{children}</View>
    </View>
  );
}
