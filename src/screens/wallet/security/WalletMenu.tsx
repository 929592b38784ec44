import { View } from 'react-native';

import { Icon } from '../../../baseComponents/Icon/Icon';
import { TextBadge } from '../../../baseComponents/v4.5/Badge/TextBadge/TextBadge';
import { DocumentItem } from '../../../baseComponents/v4.5/DocumentItem/DocumentItem';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { PageScroll } from '../../../components/frame/PageScroll';
import type { TextKey } from '../../../locales/i18n';
import { securityItems, settingsItems, type WalletMenuItemRecord } from './menuItems';

interface WalletMenuProps {
  title: TextKey;
  items: WalletMenuItemRecord[];
  testID: string;
}

export const WalletMenu = ({ title, items, testID }: WalletMenuProps) => (
  <View testID={testID} style={tw('flex-1 bg-colorBackgroundPrimary')}>
    <HeaderV45 disableInsetTop={false} useI18n headerTitle={{ title: { text: title } }} />
    <PageScroll showsVerticalScrollIndicator={false} contentContainerStyle={tw('py-small')}>
      {items.map(({ id, title: label, icon, showIcon = true, isValid = true, onPress }) => (
        <DocumentItem
          key={id}
          testID={`${testID}.${id}`}
          type="childrenItem"
          label={label}
          leftComponent={
            showIcon && icon && <Icon icon={icon} size={20} tintColor={colorTokens.colorIconDefault} />
          }
          rightComponent={
            <View style={tw('flex-row items-center gap-small')}>
              {!isValid && <TextBadge useI18n text="common:text_upcoming" />}
              <Icon icon="iconChevronRight" size={18} tintColor={colorTokens.colorIconSecondary} />
            </View>
          }
          className="px-large"
          onPress={onPress}
        />
      ))}
    </PageScroll>
  </View>
);

export const WalletSettings = () => (
  <WalletMenu testID="wallet_settings" title="chain:settings:title" items={settingsItems} />
);
export const Security = () => (
  <WalletMenu testID="wallet_security" title="chain:settings:menu:security" items={securityItems} />
);
