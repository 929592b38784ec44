import { type StyleProp, View, type ViewStyle } from 'react-native';

import type { ContentActor } from '../../api/contentTypes';
import type { TextVariant } from '../../baseComponents/typography';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { type Classes, mix, tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';
import { DeactivatedView } from '../User/DeactivatedView';
import { TextName } from '../User/TextName';
import { UserBadge } from '../User/UserBadge';
import { VerifiedView } from '../User/VerifiedView';

interface UsernameProps {
  actor?: ContentActor;
  variant?: TextVariant;
  onPress?: () => void;
  /** Draws the marks after the name. */
  isShowBadges?: boolean;
  isShowUserBadge?: boolean;
  style?: StyleProp<ViewStyle>;
  className?: Classes;
}

/** The name of who stands behind a content, with what marks it. */
export function Username({
  actor,
  variant,
  onPress,
  isShowBadges = false,
  isShowUserBadge = true,
  style,
  className,
}: UsernameProps) {
  const t = useT();
  const isDeleted = !actor || Object.keys(actor).length === 0;
  const isGone = isDeleted || Boolean(actor.isDeactivated);
  const name = (
    <TextName
      label={isDeleted ? t('common:deleted_account') : actor.fullname}
      variant={variant}
      color={isGone ? colorTokens.colorTextDisable : colorTokens.colorTextTitle}
      isNFT={!isGone && actor.userNft?.isLinkopNft}
    />
  );
  return (
    <View style={[tw('flex-row items-center'), mix(className, style)] as StyleProp<ViewStyle>}>
      {/* Badges are buttons of their own, so they stand beside this one. */}
      {onPress ? (
        <ButtonV45 onPress={() => onPress()} className="shrink">
          {name}
        </ButtonV45>
      ) : (
        name
      )}
      {isShowBadges && !isDeleted && <VerifiedView isVerified={actor.isVerified} size={14} leftSpacing={4} />}
      {isShowBadges && !isDeleted && actor.isDeactivated && <DeactivatedView className="ml-tiny" />}
      {isShowBadges && isShowUserBadge && !isGone && (
        <UserBadge
          showingBadges={actor.showingBadges}
          itemSeparator={4}
          customSizeBadgeItem={20}
          className="ml-tiny"
        />
      )}
    </View>
  );
}
