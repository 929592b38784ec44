import { View } from 'react-native';

import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { VerifiedView } from '../../components/User/VerifiedView';

interface PersonInviteInfoProps {
  fullname?: string;
  isVerified?: boolean;
}

/** The member whose own link brought the newcomer. */
export const PersonInviteInfo = ({ fullname, isVerified }: PersonInviteInfoProps) => (
  <View>
    <View style={tw('flex-row items-center justify-center')}>
      <TextComponentV45.BodyMSemiBold numberOfLines={1} className="shrink">
        {fullname}
      </TextComponentV45.BodyMSemiBold>
      <VerifiedView isVerified={isVerified} />
    </View>
    <TextComponentV45.BodyMRegular useI18n className="text-center">
      auth:text_invited_you_to_join_talvimo
    </TextComponentV45.BodyMRegular>
  </View>
);
