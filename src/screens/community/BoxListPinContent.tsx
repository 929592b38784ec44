import { ScrollView, useWindowDimensions, View } from 'react-native';

import { maxColumnWidth } from '../../baseComponents/dimension';
import { LoadingIndicator } from '../../baseComponents/Spinner/LoadingIndicator';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { PinContentItem } from '../../components/Pins/PinContentItem';
import { PermissionKey } from '../../config/permissionKeys';
import { noPins, usePinContent } from '../../store/content/pinContentStore';
import { usePostsStore } from '../../store/content/postsStore';
import { useShallow } from '../../store/createStore';
import { checkIfHasPermission, useMyPermissionsStore } from '../../store/myPermissionsStore';
import { own } from '../../utils/own';

/** What administrators want everybody in a group to see first. Its page loads the list. */
export function BoxListPinContent({ id }: { id: string }) {
  const { isLoading, data } = usePinContent((state) => own(state.groupPinContent, id) ?? noPins);
  const shown = usePostsStore(
    ({ posts }) => data.filter((one) => posts[one] && !posts[one].deleted && !posts[one].reported),
    useShallow,
  );
  const isAdmin = useMyPermissionsStore((state) =>
    checkIfHasPermission(PermissionKey.PIN_CONTENT, own(state.data.groups, id)),
  );
  const { width } = useWindowDimensions();
  if (!shown.length) {
    return isLoading ? (
      <View style={[{ height: 60 }, tw('items-center justify-center')]}>
        <LoadingIndicator size="small" />
      </View>
    ) : null;
  }
  return (
    <View testID="pinned_contents" style={tw('gap-base py-large bg-colorBackgroundPrimary')}>
      <TextComponentV45 variant="h5SemiBold" useI18n role="heading" className="px-large">
        pin:list_pin_content_title
      </TextComponentV45>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={tw('px-large gap-large')}
      >
        {shown.map((contentId) => (
          <View key={contentId} style={{ width: Math.min(width, maxColumnWidth) * 0.8 }}>
            <PinContentItem contentId={contentId} id={id} isAdmin={isAdmin} />
          </View>
        ))}
      </ScrollView>
    </View>
  );
}
