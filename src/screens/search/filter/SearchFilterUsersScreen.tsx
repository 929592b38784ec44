import { useState } from 'react';
import { View } from 'react-native';

import type { ContentActor } from '../../../api/contentTypes';
import { userApi } from '../../../api/userApi';
import { AvatarV45 } from '../../../baseComponents/v4.5/Avatar/AvatarV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useDebouncedState } from '../../../components/keyboard/useDebouncedState';
import { usePages } from '../../../components/User/usePages';
import { VerifiedView } from '../../../components/User/VerifiedView';
import { AppConfig } from '../../../config/appConfig';
import type { ScreenProps } from '../../../navigation/routeParams';
import { useSearchStore } from '../../../store/content/searchStore';
import { useCommonController } from '../../../store/session/commonController';
import { getTextNameUserDisplay } from '../../../store/session/profileHelpers';
import { isDiffBetweenTwoArraysByProperty } from '../../../utils/lists';
import { ChoiceList } from './ChoiceList';
import { PickerFrame } from './PickerFrame';

type Creator = ContentActor & { id: string };

/** Milliseconds after the last key. */
const pause = 250;
const none: Creator[] = [];

const UserItem = ({ user }: { user: Creator }) => (
  <View style={tw('flex-row items-center gap-base')}>
    <AvatarV45 source={user.avatar} variant="medium" showBorder />
    <View style={tw('flex-1')}>
      <View style={tw('flex-row items-center')}>
        <TextComponentV45 variant="bodyMMedium" numberOfLines={1} className="shrink">
          {getTextNameUserDisplay(user)}
        </TextComponentV45>
        <VerifiedView isVerified={user.isVerified} size={12} leftSpacing={4} />
      </View>
      <TextComponentV45 variant="bodySRegular" numberOfLines={1} color={colorTokens.colorTextSubtitle}>
        {`@${user.username ?? ''}`}
      </TextComponentV45>
    </View>
  </View>
);

/** Chooses whose contents are searched. The member's own profile stands first. */
export function SearchFilterUsersScreen({ route }: ScreenProps<'search-filter-users'>) {
  const { searchScreenKey } = route.params;
  const stored = useSearchStore((state) => state.search[searchScreenKey]?.tempFilter?.createdBy) ?? none;
  const me = useCommonController((state) => state.myProfile);
  const [chosen, setChosen] = useState(stored);
  const [text, pausedText, setText] = useDebouncedState('', pause);
  const pages = usePages<Creator, number>(pausedText, async (offset = 0) => {
    const answer = await userApi.getUsers({ key: pausedText, limit: AppConfig.recordsPerPage, offset });
    const list = (answer.data ?? []) as Creator[];
    const { hasNextPage } = (answer.meta ?? {}) as { hasNextPage?: boolean };
    return { list, next: hasNextPage && list.length ? offset + list.length : undefined };
  });
  const others = pages.list.filter(({ id }) => id !== me.id);
  const isSearch = pausedText.trim() !== '';
  return (
    <PickerFrame
      searchScreenKey={searchScreenKey}
      title="search:select_creator"
      hasChanged={isDiffBetweenTwoArraysByProperty('id', stored, chosen)}
      onApply={() =>
        useSearchStore.getState().actions.updateTempFilterByScreenKey(searchScreenKey, { createdBy: chosen })
      }
    >
      <ChoiceList
        {...pages}
        text={text}
        onChangeText={setText}
        placeholder="search:search_creator_placeholder"
        summary="search:chosen_people"
        chosen={chosen}
        onChange={setChosen}
        labelOf={({ fullname = '' }) => fullname}
        avatarOf={({ avatar }) => avatar ?? undefined}
        renderItem={(user) => <UserItem user={user} />}
        items={isSearch || !me.id ? pages.list : [me as Creator, ...others]}
      />
    </PickerFrame>
  );
}
