import { useRef, useState } from 'react';
import { View } from 'react-native';

import { showAlert } from '../../store/modalStore';
import { getStoryComponent } from '../../storybook/getStoryComponent';
import type { StoryMeta } from '../../storybook/storyFormat';
import { TextInput } from '../Input/TextInput';
import { ButtonV45 } from '../v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../v4.5/Text/TextComponentV45';
import { tw } from '../v4.5/tw';
import { BaseBottomSheet } from './BaseBottomSheet';
import type { SheetHandle, SheetProps } from './sheetTypes';

export default { title: 'more/BottomSheet' } satisfies StoryMeta;

const Rows = ({ count }: { count: number }) => (
  <View style={tw('px-large gap-base')}>
    {Array.from({ length: count }, (_, index) => (
      <TextComponentV45 key={index}>{`Nguyễn Hoàng Phương Khánh Linh ${index + 1}`}</TextComponentV45>
    ))}
  </View>
);

function Story({ name, ...sheet }: SheetProps & { name: string }) {
  const handle = useRef<SheetHandle>(null);
  return (
    <BaseBottomSheet {...sheet} modalizeRef={handle}>
      <ButtonV45.Primary type="ghost" size="large" onPress={() => handle.current?.open()}>
        {name}
      </ButtonV45.Primary>
    </BaseBottomSheet>
  );
}

function Flagged() {
  const [isOpen, setOpen] = useState(false);
  const handle = useRef<SheetHandle>(null);
  return (
    <BaseBottomSheet
      isOpen={isOpen}
      modalizeRef={handle}
      onClose={() => setOpen(false)}
      ContentComponent={
        isOpen ? (
          <View style={tw('px-large gap-large')}>
            <TextInput label="Text" placeholder="Text" />
            <ButtonV45.Secondary
              onPress={() => showAlert({ title: 'An alert', content: 'above the sheet', useV45: true })}
            >
              Alert
            </ButtonV45.Secondary>
            <ButtonV45.Tertiary onPress={() => handle.current?.close()}>Close it</ButtonV45.Tertiary>
          </View>
        ) : undefined
      }
    >
      <ButtonV45.Primary type="ghost" size="large" onPress={() => setOpen(true)}>
        by a flag
      </ButtonV45.Primary>
    </BaseBottomSheet>
  );
}

const header = (
  <TextComponentV45.H4SemiBold role="heading" className="text-center pb-base">
    Header
  </TextComponentV45.H4SemiBold>
);

export const Sheets = getStoryComponent(() => (
  <View style={tw('gap-small')}>
    <Story name="short" ContentComponent={<Rows count={5} />} />
    <Story name="long" HeaderComponent={header} ContentComponent={<Rows count={60} />} />
    <Story name="snapping" snapPoint={320} HeaderComponent={header} ContentComponent={<Rows count={60} />} />
    <Story
      name="list"
      adjustToContentHeight={false}
      modalHeight={400}
      flatListProps={{
        data: Array.from({ length: 100 }, (_, index) => index),
        renderItem: ({ item }) => <TextComponentV45 className="p-base">{`${item}`}</TextComponentV45>,
      }}
    />
    <Story
      name="firm"
      closeOnOverlayTap={false}
      handlePosition="outside"
      modalStyle={{ borderRadius: 0 }}
      ContentComponent={<Rows count={5} />}
    />
    <Flagged />
  </View>
));
