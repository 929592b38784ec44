import { useWindowDimensions, View } from 'react-native';

import type { NotificationRecord } from '../../api/notificationTypes';
import { Avatar } from '../../baseComponents/Avatar/Avatar';
import { imageRegistry } from '../../baseComponents/images';
import { AvatarNFTComponent } from '../../baseComponents/v4.5/Avatar/AvatarNFTComponent';
import { avatarsThatFit } from './avatarsThatFit';

type Actor = NonNullable<NotificationRecord['actors']>[number];

function ActorAvatar({ avatar, ownershipNfts = [] }: NonNullable<Actor['data']>) {
  const [isLinkedUser, isLinkedPerson] = ['ounft', 'opnft'].map((type) => ownershipNfts.includes(type));
  const source = avatar ?? undefined;
  if (!isLinkedUser && !isLinkedPerson) {
    return (
      <Avatar.Small isRounded source={source} placeholderSource={imageRegistry.img_user_avatar_default} />
    );
  }
  return (
    <View style={{ padding: 2 }}>
      <AvatarNFTComponent customSize={28} source={source} showGradient={isLinkedUser && isLinkedPerson} />
    </View>
  );
}

/** The avatars of those who stand behind a notification, as many as have room. */
export function NotificationAvatar({
  actors = [],
  actorCount = 0,
}: Pick<NotificationRecord, 'actors' | 'actorCount'>) {
  const { width } = useWindowDimensions();
  const { shown, more } = avatarsThatFit(width, actors.length, actorCount);
  if (!shown) return null;
  return (
    <View style={{ flexDirection: 'row', gap: 2 }}>
      {actors
        .slice(0, shown)
        .map(({ data = {} }, place) =>
          more > 0 && place === shown - 1 ? (
            <Avatar.Small key="more" isRounded source={data.avatar ?? undefined} counter={more} />
          ) : (
            <ActorAvatar key={data.id ?? place} {...data} />
          ),
        )}
    </View>
  );
}
