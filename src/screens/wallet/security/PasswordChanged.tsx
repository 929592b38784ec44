import picture from '../../../../assets/images/activate-wallet-success.png';
import { Image } from '../../../baseComponents/Image/Image';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { FormBody } from '../../../components/frame/FormPage';

export const PasswordChanged = ({ onDone }: { onDone: () => void }) => (
  <FormBody
    foot={
      <ButtonV45.Primary size="large" useI18n testID="wallet_password.done" onPress={onDone}>
        chain:change_wallet_password:btn_go_to_my_wallet
      </ButtonV45.Primary>
    }
  >
    <Image source={picture} contentFit="contain" className="size-30 self-center" />
    <TextComponentV45.H3SemiBold useI18n role="heading" className="text-center">
      chain:change_wallet_password:title_password_changed
    </TextComponentV45.H3SemiBold>
    <TextComponentV45.BodyMRegular useI18n color={colorTokens.colorTextSubtitle} className="text-center">
      chain:change_wallet_password:description_password_changed
    </TextComponentV45.BodyMRegular>
  </FormBody>
);
