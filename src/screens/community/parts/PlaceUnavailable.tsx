import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Image } from '../../../baseComponents/Image/Image';
import { imageRegistry } from '../../../baseComponents/images';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { EmptyState } from '../../../baseComponents/v4.5/List/EmptyState';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { openInAppBrowser } from '../../../components/browser/openInAppBrowser';
import { getEnv } from '../../../config/env';
import { PREFIX_URL } from '../../../config/linkPrefixes';
import { ResponseCode } from '../../../config/responseCode';
import { useT } from '../../../locales/i18n';
import { goHome } from '../../../navigation/navigation';
import { codeOf } from '../../../utils/codeOf';

interface PageProps {
  onBack: () => void;
  testID?: string;
  children: ReactNode;
}

/** A page with nothing but the way back, and something in its middle. */
export const PlainPage = ({ onBack, testID, children }: PageProps) => (
  <View testID={testID} style={tw('flex-1 bg-colorBackgroundPrimary')}>
    <HeaderV45 disableInsetTop={false} hasShadow={false} leftAction={[{ type: 'back', onPress: onBack }]} />
    <View style={tw('flex-1 justify-center pb-big')}>{children}</View>
  </View>
);

const HomeButton = ({ onPress = goHome, children }: { onPress?: () => void; children: string }) => (
  <ButtonV45.Primary
    useI18n
    ignoreInternet
    size="large"
    onPress={onPress}
    className="self-center mt-extraLarge"
  >
    {children}
  </ButtonV45.Primary>
);

/** Says why a community is shut. Its owner is told whom to ask. */
function Deactivated({ isOwner }: { isOwner: boolean }) {
  const t = useT();
  const texts = 'communities:community_deactivated';
  const openStandards = () =>
    void openInAppBrowser(`${PREFIX_URL}${getEnv('SELF_DOMAIN')}/community-standards`);
  return (
    <EmptyState
      source="iconEmpty"
      size={60}
      title={`${texts}:title`}
      description={isOwner ? undefined : `${texts}:description_case_people`}
      descriptionComponent={
        isOwner && (
          <TextComponentV45.BodyMRegular color={colorTokens.colorTextSubtitle} className="text-center">
            {`${t(`${texts}:description_case_owner_1`)} `}
            <TextComponentV45.BodyMRegular
              role="link"
              color={colorTokens.colorTextLink}
              onPress={openStandards}
            >
              {t(`${texts}:description_case_owner_2`)}
            </TextComponentV45.BodyMRegular>
            {`. ${t(`${texts}:description_case_owner_3`, { support_email: getEnv('SUPPORT_EMAIL') })}`}
          </TextComponentV45.BodyMRegular>
        )
      }
      ButtonComponent={<HomeButton>common:text_go_to_home</HomeButton>}
    />
  );
}

interface NoticeProps {
  picture: keyof typeof imageRegistry;
  /** Keys of the texts. */
  title: string;
  description: string;
  button: string;
  onGoHome?: () => void;
}

const Notice = ({ picture, title, description, button, onGoHome }: NoticeProps) => (
  <View role="alert" style={tw('items-center px-big gap-tiny')}>
    <Image source={imageRegistry[picture]} contentFit="contain" style={{ width: 100, height: 84 }} />
    <TextComponentV45.H5SemiBold useI18n className="text-center mt-large">
      {title}
    </TextComponentV45.H5SemiBold>
    <TextComponentV45.BodyMRegular useI18n color={colorTokens.colorTextSubtitle} className="text-center">
      {description}
    </TextComponentV45.BodyMRegular>
    <HomeButton onPress={onGoHome}>{button}</HomeButton>
  </View>
);

interface PlaceUnavailableProps {
  type: 'community' | 'group';
  /** What the service has refused with. */
  failure: unknown;
  onBack: () => void;
  /** Forgets the refusal, and all that was known before. */
  forget: () => void;
}

/** Stands in place of a community or group that the service does not show to this member, and says why. */
export function PlaceUnavailable({ type, failure, onBack, forget }: PlaceUnavailableProps) {
  const code = codeOf(failure);
  const { COMMUNITY_STATE_DEACTIVATED, COMMUNITY_STATE_OWNER_DEACTIVATED } = ResponseCode.Group;
  const isOwner = code === COMMUNITY_STATE_OWNER_DEACTIVATED;
  const goHomeAnew = () => {
    forget();
    goHome();
  };
  if (isOwner || code === COMMUNITY_STATE_DEACTIVATED) {
    return (
      <PlainPage onBack={onBack} testID="community_deactivated">
        <Deactivated isOwner={isOwner} />
      </PlainPage>
    );
  }
  return type === 'community' ? (
    <PlainPage onBack={onBack} testID="page_not_found">
      <Notice
        picture="img_empty_search_post"
        title="common:page_not_found:title"
        description="common:page_not_found:description"
        button="common:btn_go_back_to_home"
        onGoHome={goHomeAnew}
      />
    </PlainPage>
  ) : (
    <PlainPage onBack={onBack} testID="no_group_found">
      <Notice
        picture="img_empty_group"
        title="common:group_restricted:title"
        description="common:group_restricted:description"
        button="common:group_restricted:button"
        onGoHome={goHomeAnew}
      />
    </PlainPage>
  );
}
