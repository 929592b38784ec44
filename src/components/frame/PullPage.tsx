import { type ReactNode, useState } from 'react';
import { View } from 'react-native';

import { HeaderV45 } from '../../baseComponents/v4.5/Header/HeaderV45';
import { withCustomShadow } from '../../baseComponents/v4.5/Shadow/withCustomShadow';
import { tw } from '../../baseComponents/v4.5/tw';
import { FeedList } from '../FeedList/FeedList';

const Header = withCustomShadow(HeaderV45);
const nothing: string[] = [];
const drawNothing = () => <View />;

interface PullPageProps {
  title: string;
  onRefresh: () => Promise<unknown>;
  testID?: string;
  children: ReactNode;
}

/** A page below a header that is loaded anew when it is pulled down. */
export function PullPage({ title, onRefresh, testID, children }: PullPageProps) {
  const [isPulled, setPulled] = useState(false);
  return (
    <View testID={testID} style={tw('flex-1 bg-colorBackgroundSurface')}>
      <Header disableInsetTop={false} hasShadow={false} headerTitle={{ title: { text: title } }} />
      <FeedList
        data={nothing}
        renderItem={drawNothing}
        refreshing={isPulled}
        onRefresh={() => {
          setPulled(true);
          void onRefresh().finally(() => setPulled(false));
        }}
        header={<View style={tw('p-large gap-base')}>{children}</View>}
      />
    </View>
  );
}
