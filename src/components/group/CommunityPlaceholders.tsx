import { useState } from 'react';
import { View } from 'react-native';

import { Pulsing } from '../../baseComponents/animation/Pulsing';
import { dimension } from '../../baseComponents/dimension';
import { tw } from '../../baseComponents/v4.5/tw';
import { getRandomInt } from '../../utils/random';

const grey = 'bg-colorBackgroundPlaceholder';
const anyWidth = () => getRandomInt(dimension.deviceWidth / 3, (dimension.deviceWidth * 2) / 3);

const Bar = ({ width }: { width: number }) => (
  <View style={[{ width, height: 20 }, tw('rounded-base', grey)]} />
);
const Picture = () => <View style={[{ width: 64, height: 64 }, tw('rounded-xl', grey)]} />;

const rows = (count: number, Row: () => React.ReactNode) => (
  <View aria-busy testID="list_community_placeholder">
    {Array.from({ length: count }, (_, place) => (
      <Row key={place} />
    ))}
  </View>
);

function CommunityRow() {
  const [width] = useState(anyWidth);
  return (
    <Pulsing
      speed={500}
      targetOpacityValue={0.5}
      style={tw('flex-row items-center px-large py-small gap-small')}
    >
      <Picture />
      <Bar width={width} />
    </Pulsing>
  );
}

function GroupRow() {
  const [widths] = useState(() => [anyWidth(), anyWidth()] as const);
  return (
    <Pulsing speed={500} targetOpacityValue={0.5} style={tw('flex-row px-large py-small gap-small')}>
      <Picture />
      <View style={tw('gap-small')}>
        <Bar width={widths[0]} />
        <Bar width={widths[1]} />
      </View>
    </Pulsing>
  );
}

interface PlaceHolderProps {
  isGroup?: boolean;
  itemNumber?: number;
}

/** Rows of communities or groups that still come. */
export const ListCommunityPlaceHolderV2 = ({ isGroup = false, itemNumber = 8 }: PlaceHolderProps) =>
  rows(itemNumber, isGroup ? GroupRow : CommunityRow);

function Card() {
  const [width] = useState(anyWidth);
  return (
    <Pulsing
      speed={500}
      targetOpacityValue={0.5}
      style={tw('p-large mx-large mb-base gap-base rounded-base border border-colorBorderDivider')}
    >
      <View style={tw('flex-row gap-small')}>
        <Picture />
        <View style={tw('gap-small justify-center')}>
          <Bar width={Math.min(width, dimension.deviceWidth - 160)} />
          <View style={tw('flex-row gap-small')}>
            <Bar width={70} />
            <Bar width={70} />
          </View>
        </View>
      </View>
      <View style={[{ height: 40 }, tw('rounded-base', grey)]} />
    </Pulsing>
  );
}

/** Cards of communities to discover that still come. */
export const ListCommunityPlaceHolder = () => rows(8, Card);
