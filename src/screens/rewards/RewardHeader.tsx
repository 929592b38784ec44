import { useState } from 'react';
import { View } from 'react-native';

import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { IconButtonComponent } from '../../baseComponents/v4.5/Button/IconButton/IconButtonComponent';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorPalette, colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { Popover } from '../../components/User/Popover';
import { useT } from '../../locales/i18n';
import { useRewardStore } from '../../store/rewardStore';

/** How many medals the member has. */
export function RewardHeader() {
  const t = useT();
  // Not 0 before the service has told them.
  const points = useRewardStore((state) => (state.isKnown ? String(state.totalPoint) : ' '));
  const [isOpen, setOpen] = useState(false);
  return (
    <View style={tw('items-center px-large pb-large')}>
      <View style={tw('self-end')}>
        <Popover
          isVisible={isOpen}
          onClose={() => setOpen(false)}
          placement="left"
          childContentSpacing={3}
          contentStyle={{ width: 140, backgroundColor: colorPalette.neutral[80] }}
          content={
            <TextComponentV45.BodyMRegular useI18n color={colorTokens.colorTextOnColorStatis}>
              user:reward:tooltip
            </TextComponentV45.BodyMRegular>
          }
        >
          <IconButtonComponent.Tertiary
            type="subtle"
            icon="CircleQuestion"
            iconSize={14}
            aria-label={t('user:reward:description')}
            onPress={() => setOpen(true)}
          />
        </Popover>
      </View>
      <Image source={imageRegistry.img_total_medal} style={{ width: 154, height: 130 }} />
      <View style={[tw('items-center rounded-pill bg-purple-2 px-large py-tiny'), { minWidth: 154 }]}>
        <TextComponentV45.H5SemiBold testID="reward.total">{points}</TextComponentV45.H5SemiBold>
      </View>
      <TextComponentV45.BodyMRegular
        useI18n
        color={colorTokens.colorTextSubtitle}
        className="mt-small text-center"
      >
        user:reward:description
      </TextComponentV45.BodyMRegular>
    </View>
  );
}
