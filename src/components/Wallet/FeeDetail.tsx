import { View } from 'react-native';

import { Icon } from '../../baseComponents/Icon/Icon';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { type TextKey, useT } from '../../locales/i18n';
import { Tooltip } from '../User/Tooltip';

interface FeeDetailProps {
  label: TextKey;
  feesToken: string;
  feesUSD: string;
  name: string;
  type?: 'gas' | 'deployment';
}

/** A fee, and on a press what it is for. */
export function FeeDetail({ label, feesToken, feesUSD, name, type = 'gas' }: FeeDetailProps) {
  const t = useT();
  return (
    <View style={tw('flex-row justify-between gap-large')}>
      <View style={tw('flex-row items-center gap-tiny self-start')}>
        <TextComponentV45.BodyMRegular useI18n color={colorTokens.colorTextSubtitle}>
          {label}
        </TextComponentV45.BodyMRegular>
        <Tooltip
          aria-label={t(label)}
          contentStyle={{ width: 150 }}
          content={
            <TextComponentV45.BodySRegular useI18n color={colorTokens.colorTextBodyReversed}>
              {type === 'deployment' ? 'chain:tooltip_deploy_fee' : 'chain:tooltip_gas_fee'}
            </TextComponentV45.BodySRegular>
          }
        >
          <Icon icon="iconInfoFee" size={13} tintColor={colorTokens.colorIconBrand} />
        </Tooltip>
      </View>
      <View style={tw('shrink items-end')}>
        <TextComponentV45.BodyMMedium className="text-right">
          {`~${feesToken} ${name}`}
        </TextComponentV45.BodyMMedium>
        <TextComponentV45.BodySRegular color={colorTokens.colorTextSubtitle}>
          {`~$${feesUSD}`}
        </TextComponentV45.BodySRegular>
      </View>
    </View>
  );
}
