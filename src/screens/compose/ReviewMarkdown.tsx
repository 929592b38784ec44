import { Keyboard, ScrollView, useWindowDimensions, View } from 'react-native';

import type { AudienceEntry } from '../../api/contentTypes';
import { useTheme } from '../../baseComponents/theme';
import { AvatarV45 } from '../../baseComponents/v4.5/Avatar/AvatarV45';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { Markdown } from '../../components/Markdown/Markdown';
import { VerifiedView } from '../../components/User/VerifiedView';
import { type Translate, useT } from '../../locales/i18n';
import { useCreatePostStore } from '../../store/content/compose/createPostStore';
import { useModalStore } from '../../store/modalStore';
import { useCommonController } from '../../store/session/commonController';
import { cutText } from '../../utils/cutText';
import { preventDoubleTap } from '../../utils/preventDoubleTap';

/** The first place that a post goes to, and how many others there are. */
export function getAudiences(audiences: Pick<AudienceEntry, 'name'>[], t: Translate) {
  const [{ name = '' } = {}, ...others] = audiences;
  const first = name.length > 25 ? cutText(name, 26) : others.length ? `${name}, ...` : name;
  return others.length ? `${first} +${others.length} ${t('post:other_places')}` : first;
}

/** The post in hand as it will read. */
export function ReviewMarkdown({ testID, onPressDone }: { testID?: string; onPressDone: () => void }) {
  const t = useT();
  const { colors } = useTheme();
  const { height } = useWindowDimensions();
  const { avatar, fullname, isVerified } = useCommonController((state) => state.myProfile);
  const content = useCreatePostStore((state) => state.createPost.content);
  const audiences = useCreatePostStore((state) => state.createPost.chosenAudiences);
  return (
    <View testID={testID} style={[tw('gap-large pb-large'), { height: 0.8 * height }]}>
      <View style={tw('flex-row items-center justify-between gap-small px-large')}>
        <TextComponentV45.H5SemiBold role="heading" useI18n className="shrink">
          post:text_review_markdown
        </TextComponentV45.H5SemiBold>
        <ButtonV45.Primary testID="header.button" useI18n onPress={onPressDone} className="mr-tiny">
          common:btn_done
        </ButtonV45.Primary>
      </View>
      <View style={[tw('flex-1 gap-xLarge mx-base px-small py-base'), { backgroundColor: colors.neutral1 }]}>
        <View style={tw('flex-row items-center gap-small')}>
          <AvatarV45 variant="medium" isCircle source={avatar} />
          <View style={tw('flex-1')}>
            <View style={tw('flex-row items-center')}>
              <TextComponentV45.BodyMSemiBold className="shrink">{fullname}</TextComponentV45.BodyMSemiBold>
              <VerifiedView isVerified={isVerified} size={12} />
            </View>
            <TextComponentV45.BodyMMedium color={colorTokens.colorTextSubtitle}>
              {`${t('post:to')} `}
              <TextComponentV45.BodyMSemiBold>{getAudiences(audiences, t)}</TextComponentV45.BodyMSemiBold>
            </TextComponentV45.BodyMMedium>
          </View>
        </View>
        <ScrollView>
          <Markdown value={content} />
        </ScrollView>
      </View>
    </View>
  );
}

export const closeModal = () => useModalStore.getState().actions.hideModal();

/** Shows the post in hand as it will read. */
export const openModal = preventDoubleTap(() => {
  Keyboard.dismiss();
  useModalStore.getState().actions.showModal({
    isOpen: true,
    useAppBottomSheet: true,
    ContentComponent: <ReviewMarkdown testID="review_markdown.open" onPressDone={closeModal} />,
  });
}, 500);
