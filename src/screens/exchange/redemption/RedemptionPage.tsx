import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useToastFoot } from '../../../baseComponents/Toast/toastFoot';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { FeedList } from '../../../components/FeedList/FeedList';
import type { TextKey } from '../../../locales/i18n';

const nothing: string[] = [];
const drawNothing = () => <View />;

interface RedemptionPageProps {
  title: TextKey;
  /** Where the arrow leads when it isn't simply back. */
  onBack?: () => void;
  onRefresh?: () => Promise<unknown>;
  /** Stays below what scrolls. */
  foot?: ReactNode;
  testID: string;
  children: ReactNode;
}

/** A page of the redemption: what there is to know scrolls, what there is to do stays at the foot. */
export function RedemptionPage({ title, onBack, onRefresh, foot, testID, children }: RedemptionPageProps) {
  const footRef = useToastFoot(Boolean(foot));
  const insets = useSafeAreaInsets();
  const [isPulled, setPulled] = useState(false);
  const refresh = () => {
    setPulled(true);
    void onRefresh?.().finally(() => setPulled(false));
  };
  return (
    <View testID={testID} style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        useI18n
        headerTitle={{ title: { text: title } }}
        leftAction={[{ type: 'back', onPress: onBack }]}
      />
      <View style={tw('flex-1')}>
        <FeedList
          data={nothing}
          renderItem={drawNothing}
          role="list"
          refreshing={isPulled}
          onRefresh={onRefresh && refresh}
          header={<View style={tw('p-large gap-large')}>{children}</View>}
        />
      </View>
      {foot && (
        <View
          ref={footRef}
          style={[tw('px-large pt-small gap-base'), { paddingBottom: Math.max(insets.bottom, 16) }]}
        >
          {foot}
        </View>
      )}
    </View>
  );
}
