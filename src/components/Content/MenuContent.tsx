import { useEffect } from 'react';
import { View } from 'react-native';

import type { ContentMenuSettings } from '../../api/contentTypes';
import { tw } from '../../baseComponents/v4.5/tw';
import { FeatureFlag } from '../../config/featureFlags';
import { useMenuStore } from '../../store/content/menuStore';
import { useFeatureIsOn } from '../../store/featureFlags';
import { LoadFailed } from '../List/LoadFailed';
import { menuBlocks } from './contentMenu';
import { MenuCollapsible } from './MenuCollapsible';
import { MenuItem } from './MenuItem';
import { SheetSpinner } from './SheetSpinner';
import { useCloseWhenGone } from './useCloseWhenGone';
import { useFeatureFlagSEO } from './useFeatureFlagSEO';
import { type MenuContentProps, useMenuContent } from './useMenuContent';

function Rows({ settings, ...props }: MenuContentProps & { settings: ContentMenuSettings }) {
  const { data, contentType } = props;
  const hasDonations = useFeatureIsOn(FeatureFlag.DONATION_CONTENT);
  const hasSEO = useFeatureFlagSEO(data);
  const circumstances = { type: contentType, status: data.status, settings, hasDonations, hasSEO };
  const blocks = menuBlocks(circumstances, useMenuContent(props));
  return (
    <View testID="menu_content.content" style={tw('px-large pb-large gap-base')}>
      {blocks.map(({ head, rows }) => {
        const items = rows.map(({ field, icon, ...row }) => (
          <MenuItem key={field} testID={`menu_item_${field}`} leftIcon={icon} {...row} />
        ));
        return (
          <View key={rows[0]!.field} style={tw('bg-colorBackgroundPrimary rounded-lg overflow-hidden')}>
            {head ? (
              <MenuCollapsible label={head.label} leftIcon={head.icon}>
                {items}
              </MenuCollapsible>
            ) : (
              items
            )}
          </View>
        );
      })}
    </View>
  );
}

/**
 * What a member can do with a content. What was known of it shows at once, and is asked for anew each time: a new
 * `opening` tells so while the sheet of the last one still leaves.
 */
export function MenuContent({ opening, ...props }: MenuContentProps & { opening?: object }) {
  const { id } = props.data;
  const entry = useMenuStore((state) => state.menus[id]);
  const load = () => {
    const { menus, actions } = useMenuStore.getState();
    void actions.getMenuContent(id, menus[id]?.data !== undefined);
  };
  useEffect(load, [id, opening]);
  useCloseWhenGone(id);
  if (entry?.data) return <Rows {...props} settings={entry.data} />;
  if (entry?.loading === false) return <LoadFailed onRetry={load} />;
  return <SheetSpinner />;
}
