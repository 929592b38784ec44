import picture from '../../../assets/images/img_empty_search_post.png';
import { Image } from '../../baseComponents/Image/Image';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { ScreenFrame } from '../../components/frame/ScreenFrame';
import { useRootNavigation } from '../../navigation/navigation';
import { authRouteNames } from '../../navigation/routeNames';

/** A page that does not exist, with one way out. */
export function NotFound({ route }: { route: { params?: { userId?: string } } }) {
  const { goHome, rootNavigation } = useRootNavigation();
  const signIn = () =>
    rootNavigation.replaceListScreenByNewScreen(Object.values(authRouteNames), {
      name: authRouteNames.signIn,
    });
  const isMember = Boolean(route.params?.userId);
  return (
    <ScreenFrame title="common:btn_go_back">
      <Image source={picture} className="size-40" />
      <TextComponentV45.H3SemiBold useI18n className="text-center">
        common:page_not_found:title
      </TextComponentV45.H3SemiBold>
      <TextComponentV45.BodyMRegular useI18n className="text-center text-colorTextSubtitle">
        common:page_not_found:description
      </TextComponentV45.BodyMRegular>
      <ButtonV45.Primary useI18n onPress={isMember ? goHome : signIn}>
        {isMember ? 'common:btn_go_back_to_home' : 'auth:text_log_in'}
      </ButtonV45.Primary>
    </ScreenFrame>
  );
}
