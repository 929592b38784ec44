import { View } from 'react-native';

import { ToastType } from '../../config/toastType';
import { getStoryComponent } from '../../storybook/getStoryComponent';
import { samplePhoto } from '../../storybook/samplePhoto';
import type { StoryMeta } from '../../storybook/storyFormat';
import { tw } from '../v4.5/tw';
import { BaseToast } from './BaseToast';

export default { title: 'more/Toast' } satisfies StoryMeta;

const press = () => {};
const inPlace = { left: 0, right: 0 };
const long = 'Bạn đã gửi yêu cầu tham gia cộng đồng, hãy chờ quản trị viên xét duyệt yêu cầu của bạn';

export const StatusCards = getStoryComponent(() => (
  <View style={tw('gap-base')}>
    {[ToastType.SUCCESS, ToastType.ERROR, ToastType.WARNING, ToastType.INFO].map((type) => (
      <BaseToast key={type} type={type} content={`toast:${type}`} style={inPlace} />
    ))}
    <BaseToast type="success" content={long} buttonText="Undo" onButtonPress={press} style={inPlace} />
  </View>
));

export const DarkBars = getStoryComponent(() => (
  <View style={tw('gap-base')}>
    <BaseToast content="common:text_error_message" />
    <BaseToast content={long} icon="WifiSlashSolid" buttonText="common:text_refresh" onButtonPress={press} />
    <BaseToast content={long} shouldShowCloseIcon={false} />
  </View>
));

export const Profiles = getStoryComponent(() => (
  <View style={tw('gap-base')}>
    {[undefined, 'ounft', 'opnft', 'opounft'].map((nftLinkedType) => (
      <BaseToast
        key={nftLinkedType ?? ''}
        type="switched-profile"
        content="menu:switch_profile:text_switched_to"
        profileParams={{
          avatar: samplePhoto,
          nftLinkedType,
          fullName: 'Nguyễn Hoàng Phương Khánh Linh Trang',
        }}
      />
    ))}
    <BaseToast type="switched-profile" content="menu:switch_profile:text_switched_to" />
    <BaseToast type="personal_name_nft" content="toast:success" profileParams={{ fullName: 'Khánh Linh' }} />
    <BaseToast type="username_nft" content="toast:success" profileParams={{ username: 'khanhlinh' }} />
  </View>
));
