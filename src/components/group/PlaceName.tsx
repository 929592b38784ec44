import { View } from 'react-native';

import { Icon } from '../../baseComponents/Icon/Icon';
import type { TextVariant } from '../../baseComponents/typography';
import { GradientText } from '../../baseComponents/v4.5/GradientText/GradientText';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';

interface Look {
  variant: TextVariant;
  numberOfLines: number;
  /** The badge's size, its distance from the top, and the blanks that leave it room. */
  badge: readonly [size: number, top: number, blanks: number];
}

/** The name of a community that is linked to an NFT, in the brand's colours behind its badge. */
function BadgedName({ name, look: { variant, numberOfLines, badge } }: { name: string; look: Look }) {
  const [size, top, blanks] = badge;
  const text = (isHidden: boolean) => (
    <TextComponentV45
      variant={variant}
      numberOfLines={numberOfLines}
      aria-hidden={isHidden}
      style={isHidden && { opacity: 0 }}
    >
      {`${'\u00A0'.repeat(blanks)}${name}`}
    </TextComponentV45>
  );
  return (
    <View style={tw('self-start max-w-full')}>
      <GradientText hidden={text(true)}>{text(false)}</GradientText>
      <View style={{ position: 'absolute', top, left: 0 }}>
        <Icon icon="iconNFTCommunityBadge" size={size} />
      </View>
    </View>
  );
}

const looks = {
  community: { variant: 'bodyMMedium', numberOfLines: 2, badge: [16, 3, 6] },
  /** Of the community above the name of its group. */
  group: { variant: 'bodyXSMedium', numberOfLines: 1, badge: [13, 1.5, 7] },
  /** At the head of the place's own page. */
  page: { variant: 'h4SemiBold', numberOfLines: 2, badge: [18, 4, 5] },
  pageCommunity: { variant: 'bodyMMedium', numberOfLines: 1, badge: [16, 1, 6] },
} as const satisfies Record<string, Look>;

interface NameProps {
  name?: string;
  isLinkedNft?: boolean;
  type?: keyof typeof looks;
}

export function Name({ name = '', isLinkedNft = false, type = 'community' }: NameProps) {
  const look = looks[type];
  if (isLinkedNft) return <BadgedName name={name} look={look} />;
  const isAbove = type === 'group' || type === 'pageCommunity';
  return (
    <TextComponentV45
      variant={look.variant}
      numberOfLines={look.numberOfLines}
      color={isAbove ? colorTokens.colorTextLink : colorTokens.colorTextBodyPrimary}
      role={type === 'page' ? 'heading' : undefined}
    >
      {name}
    </TextComponentV45>
  );
}

const inRow: Look = { variant: 'bodyMMedium', numberOfLines: 2, badge: [18, 2, 6] };

interface GroupItemNameProps {
  name?: string;
  isLinkedNft?: boolean;
  nameLines?: number;
}

export const GroupItemName = ({ name = '', isLinkedNft, nameLines = 2 }: GroupItemNameProps) =>
  isLinkedNft ? (
    <BadgedName name={name} look={inRow} />
  ) : (
    <TextComponentV45 variant={inRow.variant} numberOfLines={nameLines}>
      {name}
    </TextComponentV45>
  );
