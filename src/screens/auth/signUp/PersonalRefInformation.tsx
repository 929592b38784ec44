import { View } from 'react-native';

import { AvatarV45 } from '../../../baseComponents/v4.5/Avatar/AvatarV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { VerifiedView } from '../../../components/User/VerifiedView';

interface PersonalRefInformationProps {
  avatar?: string;
  fullname?: string;
  isVerified?: boolean;
}

/** The member whose own link brought the newcomer. */
export const PersonalRefInformation = ({ avatar, fullname, isVerified }: PersonalRefInformationProps) => (
  <View style={tw('flex-row items-center gap-base rounded-lg border border-colorBorderDivider p-base')}>
    <AvatarV45.Large isCircle source={avatar} />
    <View style={tw('flex-1')}>
      <View style={tw('flex-row items-center')}>
        <TextComponentV45.BodyMSemiBold numberOfLines={1} className="shrink">
          {fullname}
        </TextComponentV45.BodyMSemiBold>
        <VerifiedView isVerified={isVerified} />
      </View>
      <TextComponentV45.BodyMRegular useI18n>
        auth:text_invited_you_to_join_talvimo
      </TextComponentV45.BodyMRegular>
    </View>
  </View>
);
