import { View } from 'react-native';

import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { AudienceName } from '../../baseComponents/v4.5/AudienceName/AudienceName';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { ResponseCode } from '../../config/responseCode';
import { goHome } from '../../navigation/navigation';
import { postsSelector } from '../../store/content/postsSelector';
import { usePostsStore } from '../../store/content/postsStore';
import { openAudience } from './openAudience';

const { Post } = ResponseCode;

const texts = {
  restricted: ['common:content_no_permission.title', 'common:content_unavailable.content'],
  missing: ['common:page_not_found:title', 'common:page_not_found:description'],
  unavailable: ['common:content_unavailable.title', 'common:content_unavailable.content'],
} as const;

const restricted: unknown[] = [
  Post.CONTENT_GROUP_REQUIRED,
  Post.POST_NO_READ_PERMISSION,
  Post.ARTICLE_NO_READ_PERMISSION,
];

function kindOf(code?: string | number) {
  if (restricted.includes(code)) return 'restricted';
  return code === Post.ACCESS_DENIED ? 'missing' : 'unavailable';
}

/** Stands in place of a content that a member may not read, with the groups that show it to their members. */
export function ContentShut({ id }: { id: string }) {
  const { code, message, requireGroups = [] } = usePostsStore(postsSelector.getErrorContent(id)) ?? {};
  const kind = kindOf(code);
  const [title, text] = texts[kind];
  return (
    <View testID="content_shut" role="alert" style={tw('items-center gap-large p-extraLarge')}>
      <Image source={imageRegistry.img_empty_data} contentFit="contain" className="size-40" />
      <TextComponentV45.H4SemiBold useI18n className="text-center">
        {title}
      </TextComponentV45.H4SemiBold>
      <TextComponentV45.BodyMRegular useI18n className="text-center text-colorTextSubtitle">
        {(kind === 'restricted' && message) || text}
      </TextComponentV45.BodyMRegular>
      {requireGroups.length > 0 ? (
        <View style={tw('flex-row flex-wrap justify-center gap-base')}>
          {requireGroups.map((group) => (
            <AudienceName key={group.id} label={group.name} onPress={() => openAudience(group)} />
          ))}
        </View>
      ) : (
        <ButtonV45.Primary useI18n onPress={goHome}>
          common:btn_back_to_home
        </ButtonV45.Primary>
      )}
    </View>
  );
}
