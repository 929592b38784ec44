import { View } from 'react-native';

import { Icon } from '../../../baseComponents/Icon/Icon';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { Tooltip } from '../../../components/User/Tooltip';
import { type TextKey, useT } from '../../../locales/i18n';

interface TitleNFTTooltipProps {
  title: TextKey;
  contentTooltip: TextKey;
  /** Of a whole tab. */
  isMain?: boolean;
}

/** Names some NFTs; on a press it tells what they are for. */
export function TitleNFTTooltip({ title, contentTooltip, isMain = false }: TitleNFTTooltipProps) {
  const t = useT();
  const Title = isMain ? TextComponentV45.H5SemiBold : TextComponentV45.BodyMMedium;
  return (
    <View style={tw('shrink flex-row items-center gap-tiny')}>
      <Title role="heading" className="shrink">
        {t(title).trim()}
      </Title>
      <Tooltip
        aria-label={t(title).trim()}
        displayInsets={16}
        contentClassName="rounded-md bg-colorNotificationReverse p-small"
        contentStyle={{ width: 247 }}
        content={
          <TextComponentV45.BodySRegular useI18n color={colorTokens.colorTextOnColorStatis}>
            {contentTooltip}
          </TextComponentV45.BodySRegular>
        }
      >
        <Icon icon="iconInfoFee" size={12} tintColor={colorTokens.colorIconBrand} />
      </Tooltip>
    </View>
  );
}
