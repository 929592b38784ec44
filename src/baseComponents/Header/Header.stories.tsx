import { useRef } from 'react';
import { ScrollView, View } from 'react-native';

import { getStoryComponent } from '../../storybook/getStoryComponent';
import type { StoryMeta } from '../../storybook/storyFormat';
import { TextComponentV45 } from '../v4.5/Text/TextComponentV45';
import { tw } from '../v4.5/tw';
import { Header } from './Header';
import type { HeaderHandle } from './headerTypes';

export default { title: 'more/Header' } satisfies StoryMeta;

const press = () => {};
const long = 'Cộng đồng những người yêu cà phê và âm nhạc ở Thành phố Hồ Chí Minh';

export const Bars = getStoryComponent(() => (
  <View style={tw('gap-large')}>
    <Header title="Settings" />
    <Header title={long} subTitle={long} icon="iconAdd" onPressIcon={press} onPressMenu={press} />
    <Header title="Search" onSearchText={press} autoFocusSearch />
    <Header title={long} leftIcon="iconCommunity" onPressHeader={press} onPressChat={press} />
    <Header title={long} buttonText="common:btn_confirm" useI18n onPressButton={press} />
    <Header
      title="Two buttons"
      buttonText="Cancel"
      buttonProps={{ variant: 'neutral', type: 'ghost' }}
      onPressButton={press}
      secondButtonText="Save"
      onPressSecondButton={press}
    />
    <Header
      title="No arrow"
      hideBack
      rightIcon="iconSettingsV45"
      onRightPress={press}
      removeBorderAndShadow
    />
  </View>
));

export const Scrolling = getStoryComponent(function Scrolling() {
  const headerRef = useRef<HeaderHandle>(null);
  return (
    <View style={[tw('border border-colorBorder overflow-hidden'), { height: 400 }]}>
      <Header
        title="Comes with the list"
        headerRef={headerRef}
        useAnimationTitle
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
