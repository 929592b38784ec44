import { View } from 'react-native';

import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { goHome } from '../../navigation/navigation';
import { usePostsStore } from '../../store/content/postsStore';

/** Stands in place of a post that could not be read, and says which groups show it to their members. */
export function PostUnavailable({ postId }: { postId: string }) {
  const error = usePostsStore((state) => state.errorContents[postId]);
  const names = error?.requireGroups?.flatMap(({ name }) => name ?? []) ?? [];
  return (
    <View role="alert" style={tw('items-center gap-large p-extraLarge')}>
      <Image source={imageRegistry.img_empty_data} contentFit="contain" className="size-40" />
      <TextComponentV45.H4SemiBold useI18n className="text-center">
        {names.length ? 'common:content_no_permission:title' : 'common:content_unavailable:title'}
      </TextComponentV45.H4SemiBold>
      <TextComponentV45.BodyMRegular useI18n className="text-center text-colorTextSubtitle">
        {error?.message || 'common:content_unavailable:content'}
      </TextComponentV45.BodyMRegular>
      {names.length > 0 && (
        <TextComponentV45.BodyMSemiBold className="text-center">
          {names.join('\n')}
        </TextComponentV45.BodyMSemiBold>
      )}
      <ButtonV45.Primary useI18n onPress={goHome}>
        common:btn_go_back_to_home
      </ButtonV45.Primary>
    </View>
  );
}
