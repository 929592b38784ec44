import { View } from 'react-native';

import { Icon } from '../Icon/Icon';
import { TextComponent } from '../Text/TextComponent';
import { colorTokens } from '../v4.5/tokens';
import { tw } from '../v4.5/tw';

/** What a list shows when a search has found nothing. */
export const NoSearchResultsFound = ({ testID = 'no_search_results' }: { testID?: string }) => (
  <View testID={testID} role="status" style={tw('items-center m-large')}>
    <View style={[tw('mt-large'), { marginBottom: 48 }]}>
      <Icon icon="iconEmpty" size={72} />
    </View>
    <TextComponent.BodyMRegular
      useI18n
      color={colorTokens.colorTextSubtitle}
      style={{ width: '100%', textAlign: 'center' }}
    >
      common:text_search_no_results
    </TextComponent.BodyMRegular>
  </View>
);
