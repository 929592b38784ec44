import { type ComponentType, useState } from 'react';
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
const Picture = ({ size = 64 }) => (
  <View style={[{ width: size, height: size, borderRadius: (size * 5) / 16 }, tw(grey)]} />
);

interface RowProps {
  /** Points. */
  pictureSize?: number;
}

const rows = (count: number, Row: ComponentType<RowProps>, props?: RowProps) => (
  <View aria-busy testID="list_community_placeholder">
    {Array.from({ length: count }, (_, place) => (
      <Row key={place} {...props} />
    ))}
  </View>
);

function CommunityRow({ pictureSize }: RowProps) {
  const [width] = useState(anyWidth);
  return (
    <Pulsing
      speed={500}
      targetOpacityValue={0.5}
      style={tw('flex-row items-center px-large py-small gap-small')}
    >
      <Picture size={pictureSize} />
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

interface PlaceHolderProps extends RowProps {
  isGroup?: boolean;
  itemNumber?: number;
}

/** Rows of communities or groups that still come. */
export const ListCommunityPlaceHolderV2 = ({ isGroup = false, itemNumber = 8, ...row }: PlaceHolderProps) =>
  rows(itemNumber, isGroup ? GroupRow : CommunityRow, row);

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
