import { useEffect, useState } from 'react';
import { ActivityIndicator } from 'react-native';

import { RadioButton } from '../../baseComponents/v4.5/Selection/RadioButton';
import { RowPress } from '../../baseComponents/v4.5/Selection/RowPress';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { PrimaryItem } from '../../components/User/PrimaryItem';
import { useSpoken } from '../../locales/spoken';
import { useAuthController } from '../../store/session/authController';
import { useUserIdAuth } from '../../store/session/authSelectors';
import { type ListedProfile, useCommonController } from '../../store/session/commonController';
import { CreateProfileRow } from './CreateProfileRow';
import { MenuSection } from './MenuSection';

/** Lets a member go on as another of their profiles, or make one more. */
export function Profiles() {
  const spoken = useSpoken();
  const userId = useUserIdAuth();
  const profiles = useCommonController((state) => state.listProfile);
  const own = useCommonController((state) => state.myProfile);
  const [nextId, setNextId] = useState<string>();

  useEffect(() => {
    if (userId) void useCommonController.getState().actions.getProfiles();
  }, [userId]);

  const choose = async ({ id, nftLinkedType }: ListedProfile) => {
    if (nextId || id === userId) return;
    setNextId(id);
    const { switchProfile } = useAuthController.getState().actions;
    await switchProfile({ profileId: id, nftLinkedType: nftLinkedType ?? undefined });
    setNextId(undefined);
  };

  if (!profiles.length) return null;
  return (
    <MenuSection title="menu:switch_profile:title">
      {profiles.map((profile) => {
        // What the member has just changed shows at once.
        const { id, avatar, fullname, username, isVerified } =
          profile.id === own.id ? { ...profile, avatar: own.avatar, fullname: own.fullname } : profile;
        const press = () => void choose(profile);
        return (
          <RowPress key={id} onPress={press}>
            <PrimaryItem
              showAvatar
              avatar={avatar}
              title={fullname}
              isVerified={isVerified}
              subTitle={`@${username}`}
              style={tw('px-large')}
              RightComponent={
                id === nextId ? (
                  <ActivityIndicator
                    size={20}
                    aria-label={spoken('loading')}
                    color={colorTokens.colorIconBrand}
                  />
                ) : (
                  <RadioButton
                    aria-label={`${fullname}, @${username}`}
                    isChecked={id === userId && !nextId}
                    onPress={press}
                  />
                )
              }
            />
          </RowPress>
        );
      })}
      <CreateProfileRow />
    </MenuSection>
  );
}
