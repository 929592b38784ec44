import { useState } from 'react';
import { ScrollView, View } from 'react-native';

import type { CommunityRecord } from '../../api/groupTypes';
import { AvatarV45 } from '../../baseComponents/v4.5/Avatar/AvatarV45';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';

/** More rows than these scroll, and so many of them are in sight. */
const still = 3;
const inSight = 4.5;

function LimitCommunityItem({ item: { icon, name, owner } }: { item: CommunityRecord }) {
  const t = useT();
  return (
    <View style={tw('flex-row items-center gap-small py-xSmall')}>
      <AvatarV45 variant="large" isCircle={false} source={icon} />
      <View style={tw('flex-1')}>
        <TextComponentV45 variant="bodyMMedium" numberOfLines={1}>
          {name}
        </TextComponentV45>
        <TextComponentV45 variant="bodySRegular" color={colorTokens.colorTextSubtitle} numberOfLines={1}>
          {`${t('communities:create_community.text_created_by')} `}
          <TextComponentV45 variant="bodySSemiBold" color={colorTokens.colorTextSubtitle}>
            {owner?.fullname}
          </TextComponentV45>
        </TextComponentV45>
      </View>
    </View>
  );
}

/** Says that a member may found no further community, and which there are. */
export function LimitCommunityList({ data }: { data: CommunityRecord[] }) {
  const [rowHeight, setRowHeight] = useState(0);
  const rows = data.map((item) => (
    <View
      key={item.id}
      onLayout={({ nativeEvent }) => setRowHeight((height) => height || nativeEvent.layout.height)}
    >
      <LimitCommunityItem item={item} />
    </View>
  ));
  return (
    <View style={tw('gap-small')}>
      <TextComponentV45 variant="bodyMRegular" useI18n>
        communities:create_community.description_can_not_create_a_community
      </TextComponentV45>
      {data.length > still ? (
        <ScrollView nestedScrollEnabled style={{ height: rowHeight ? rowHeight * inSight : undefined }}>
          <View onStartShouldSetResponder={() => true}>{rows}</View>
        </ScrollView>
      ) : (
        rows
      )}
    </View>
  );
}
