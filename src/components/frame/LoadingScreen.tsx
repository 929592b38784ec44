import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { ScreenFrame } from './ScreenFrame';

/** What shows while a screen's code comes, or when it could not come. */
export const LoadingScreen = ({ retry }: { retry?: () => void }) => (
  <ScreenFrame>
    {retry && (
      <>
        <TextComponentV45.BodyMRegular useI18n className="text-center">
          common:text_error_message
        </TextComponentV45.BodyMRegular>
        <ButtonV45.Secondary useI18n onPress={retry}>
          common:btn_try_again
        </ButtonV45.Secondary>
      </>
    )}
  </ScreenFrame>
);
