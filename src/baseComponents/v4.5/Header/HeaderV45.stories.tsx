import { useRef } from 'react';
import { ScrollView, View } from 'react-native';

import { getStoryComponent } from '../../../storybook/getStoryComponent';
import type { StoryMeta } from '../../../storybook/storyFormat';
import { TextComponentV45 } from '../Text/TextComponentV45';
import { tw } from '../tw';
import type { HeaderAction } from './headerActions';
import { type HeaderHandle, HeaderV45 } from './HeaderV45';

export default { title: 'more/v4.5/Header' } satisfies StoryMeta;

const press = () => {};
const long = 'Cộng đồng những người yêu cà phê và âm nhạc ở Thành phố Hồ Chí Minh';
const add: HeaderAction = { type: 'icon', iconType: 'iconAdd', label: 'Thêm', onPress: press };
const menu: HeaderAction = { type: 'menu', onPress: press };
const save: HeaderAction = { type: 'button', title: 'common:btn_save', useI18n: true, onPress: press };

export const Bars = getStoryComponent(() => (
  <View style={tw('gap-large -mx-base py-large bg-colorBackgroundSurface')}>
    <HeaderV45 headerTitle={{ title: { text: 'Cài đặt' } }} />
    <HeaderV45
      headerTitle={{ title: { text: long }, subtitle: { text: long }, onPress: press }}
      rightAction={[add, { type: 'chat', onPress: press }, menu]}
    />
    <HeaderV45
      headerTitle={{ title: { text: long } }}
      leftAction={[]}
      rightAction={[
        { type: 'button', title: 'Cancel', onPress: press, buttonProps: { variant: 'tertiary' } },
        save,
      ]}
    />
    <HeaderV45
      rightAction={[
        { type: 'processing', text: 'common:text_uploading' },
        { ...save, onPress: undefined },
      ]}
    />
    <HeaderV45
      headerTitle={{ title: { text: 'Only when asked' } }}
      rightAction={[{ type: 'search' }, menu]}
      searchBarProps={{ placeholder: 'Tìm bài viết, người dùng và cộng đồng' }}
      additionalView={<TextComponentV45 className="px-large pb-small">A view of the screen</TextComponentV45>}
    />
    <HeaderV45
      headerTitle={{ title: { text: 'Always a search' } }}
      searchBarShown
      searchBarProps={{ placeholder: 'Tìm kiếm', autoFocus: false }}
    />
    <HeaderV45 transparent headerTitle={{ title: { text: 'Transparent' } }} />
  </View>
));

export const Scrolling = getStoryComponent(function Scrolling() {
  const headerRef = useRef<HeaderHandle>(null);
  return (
    <View style={[tw('border border-colorBorder overflow-hidden'), { height: 400 }]}>
      <HeaderV45
        headerTitle={{ title: { text: 'Comes with the list' }, animated: true }}
        headerRef={headerRef}
        showStickyHeight={300}
        stickyHeaderComponent={
          <TextComponentV45 className="p-base bg-colorButtonBrandSecondary">Sticky</TextComponentV45>
        }
      />
      <ScrollView
        testID="scrolling"
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => headerRef.current?.setScrollY(nativeEvent.contentOffset.y)}
      >
        {Array.from({ length: 60 }, (_, index) => (
          <TextComponentV45 key={index} className="p-small">{`${index + 1}`}</TextComponentV45>
        ))}
      </ScrollView>
    </View>
  );
});
