import { View } from 'react-native';

import { getStoryComponent } from '../../../storybook/getStoryComponent';
import type { StoryMeta } from '../../../storybook/storyFormat';
import { imageRegistry } from '../../images';
import { Divider } from '../../List/Divider';
import { EmptyScreen } from '../../List/EmptyScreen';
import { NoSearchResultsFound } from '../../List/NoSearchResultsFound';
import { AvatarV45 } from '../Avatar/AvatarV45';
import { ButtonV45 } from '../Button/ButtonV45';
import { DividerV45 } from '../Divider/DividerV45';
import { DocumentItem } from '../DocumentItem/DocumentItem';
import { ListMenuItem } from '../ListMenuItem/ListMenuItem';
import { TextComponentV45 } from '../Text/TextComponentV45';
import { tw } from '../tw';
import { BottomListItem } from './BottomListItem';
import { EmptyState } from './EmptyState';

export default { title: 'more/v4.5/List' } satisfies StoryMeta;

const press = () => {};
const long = 'Cộng đồng những người yêu cà phê và âm nhạc đường phố ở Thành phố Hồ Chí Minh';
const button = (
  <ButtonV45.Primary useI18n onPress={press} className="mt-large">
    common:btn_confirm
  </ButtonV45.Primary>
);

export const EmptyStates = getStoryComponent(() => (
  <View style={tw('gap-base')}>
    <EmptyState
      source="addUsers"
      size={120}
      title="common:text_search_no_results"
      description="article:description_create_article_not_supported"
      ButtonComponent={button}
    />
    <EmptyScreen
      icon="iconEmpty"
      source={imageRegistry.img_empty_box}
      title="common:text_search_no_results"
      description="article:description_create_article_not_supported"
      ButtonComponent={button}
    />
    <NoSearchResultsFound />
  </View>
));

export const Dividers = getStoryComponent(() => (
  <View style={tw('gap-base')}>
    <DividerV45 className="h-xTiny mx-large bg-colorBorderActive" />
    <Divider size={2} margin={24} />
    <View style={tw('flex-row h-big')}>
      <TextComponentV45>Left</TextComponentV45>
      <Divider horizontal size={2} margin={4} style={tw('mx-base')} />
      <TextComponentV45>Right</TextComponentV45>
    </View>
  </View>
));

export const Rows = getStoryComponent(() => (
  <View>
    <DocumentItem
      label={long}
      subText="common:text_search_no_results"
      leftIcon="iconSettingsV45"
      rightIcon="iconChevronRight"
      onPress={press}
    />
    <DividerV45 />
    <DocumentItem
      type="childrenItem"
      label="common:btn_confirm"
      leftIcon="iconSettingsV45"
      disabled
      onPress={press}
    />
    <DividerV45 />
    <ListMenuItem
      prefixComponent={<AvatarV45 variant="medium" />}
      title={`${long} ${long}`}
      suffixComponent={<TextComponentV45>12</TextComponentV45>}
      onPress={press}
    />
  </View>
));

const menu = [
  { title: 'common:btn_edit', leftIcon: 'edit' },
  { title: long, leftIcon: 'iconSettingsV45', rightIcon: 'iconChevronRight' },
  { title: 'common:btn_save', leftIcon: 'iconSettingsV45', loading: true },
  { title: 'common:btn_confirm', leftIcon: 'iconSettingsV45' },
];

export const Menus = getStoryComponent(() => (
  <View style={tw('gap-large -mx-base py-large bg-colorBackgroundSurface')}>
    <View>
      {menu.map((row) => (
        <BottomListItem key={row.title} {...row} onPress={press} />
      ))}
    </View>
    <View>
      {menu.map((row, index) => (
        <BottomListItem
          key={row.title}
          {...row}
          {...{ index }}
          total={4}
          isV45
          isShowPartTwo
          onPress={press}
        />
      ))}
    </View>
  </View>
));
