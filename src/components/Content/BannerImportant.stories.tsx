import { View } from 'react-native';

import { BannerImportant } from './BannerImportant';

const listCommunity = [{ name: 'Supper Club' }, { name: 'Town Square' }];

export const Banner = () => (
  <View style={{ gap: 8 }}>
    <BannerImportant isImportant listCommunity={listCommunity} />
    <BannerImportant isImportant markedAsRead listCommunity={listCommunity} />
    <BannerImportant listCommunity={[{ name: 'Everybody who bakes bread on Sundays' }]} />
  </View>
);
