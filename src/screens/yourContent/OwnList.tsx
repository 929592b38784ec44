import type { ReactElement } from 'react';
import { View } from 'react-native';

import { Pulsing } from '../../baseComponents/animation/Pulsing';
import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { FeedList } from '../../components/FeedList/FeedList';
import { Block } from '../../components/frame/Block';
import { ListFooter } from '../../components/List/ListFooter';
import { LoadFailed } from '../../components/List/LoadFailed';
import type { TextKey } from '../../locales/i18n';
import type { ListSlot } from '../../store/pagedList';

/** A card before it is known. */
const CardPlaceholder = () => (
  <Pulsing speed={500} targetOpacityValue={0.5}>
    <View style={tw('rounded-lg bg-colorBackgroundPrimary mx-large mb-base p-large gap-base')}>
      <Block width="45%" />
      <View style={tw('flex-row gap-base')}>
        <View style={tw('flex-1 gap-small')}>
          <Block width="20%" />
          <Block width="90%" />
          <Block width="60%" />
        </View>
        <Block width={72} height={72} />
      </View>
    </View>
  </Pulsing>
);

interface NothingProps {
  title?: TextKey;
  subtitle: TextKey;
}

const Nothing = ({ title, subtitle }: NothingProps) => (
  <View role="status" style={tw('items-center gap-small p-big')}>
    <Image source={imageRegistry.img_box_empty} contentFit="contain" style={{ width: 160, height: 160 }} />
    {title && (
      <TextComponentV45 variant="h5Medium" useI18n className="text-center">
        {title}
      </TextComponentV45>
    )}
    <TextComponentV45
      variant="bodyMRegular"
      useI18n
      color={colorTokens.colorTextSubtitle}
      className="text-center"
    >
      {subtitle}
    </TextComponentV45>
  </View>
);

interface OwnListProps {
  slot: ListSlot;
  /** Loads the first page anew, or the next one. */
  load: (isRefresh: boolean) => void;
  /** Has to stay the same function between renders. */
  renderItem: (id: string) => ReactElement;
  nothing: NothingProps;
  testID?: string;
}

/** Cards of what is the member's own, page by page. */
export function OwnList({ slot, load, renderItem, nothing, testID }: OwnListProps) {
  const { ids, hasNextPage, hasFailed, refreshing } = slot;
  const isComing = refreshing || (hasNextPage && !hasFailed);
  const empty = isComing ? (
    <View aria-busy>
      <CardPlaceholder />
      <CardPlaceholder />
      <CardPlaceholder />
    </View>
  ) : hasFailed ? (
    <LoadFailed onRetry={() => load(true)} />
  ) : (
    <Nothing {...nothing} />
  );
  return (
    <FeedList
      testID={testID}
      role="list"
      data={ids}
      renderItem={renderItem}
      gap={12}
      rowHeight={180}
      refreshing={refreshing && ids.length > 0}
      onRefresh={() => load(true)}
      onEndReached={() => {
        if (ids.length && hasNextPage && !hasFailed) load(false);
      }}
      header={<View style={{ height: 16 }} />}
      empty={empty}
      footer={
        ids.length ? (
          <ListFooter
            hasNextPage={hasNextPage}
            hasFailed={hasFailed}
            onRetry={() => load(false)}
            style={{ paddingBottom: 16 }}
          />
        ) : null
      }
    />
  );
}
