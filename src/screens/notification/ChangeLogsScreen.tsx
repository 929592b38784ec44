import { useEffect } from 'react';
import { View } from 'react-native';

import { Header } from '../../baseComponents/Header/Header';
import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { LoadingIndicator } from '../../baseComponents/Spinner/LoadingIndicator';
import { TextComponent } from '../../baseComponents/Text/TextComponent';
import { tw } from '../../baseComponents/v4.5/tw';
import { PageScroll } from '../../components/frame/PageScroll';
import { Markdown } from '../../components/Markdown/Markdown';
import type { ScreenProps } from '../../navigation/routeParams';
import { useNotificationStore } from '../../store/notificationStore';

/** What is new in a version. */
export function ChangeLogsScreen({ route }: ScreenProps<'noti-change-logs-page'>) {
  const { idNoti } = route.params?.params ?? {};
  const { title, content } = useNotificationStore((state) => state.changelogsInfo) ?? {};
  const isLoading = useNotificationStore((state) => state.changelogsInfoLoading) ?? true;
  useEffect(() => {
    if (idNoti) void useNotificationStore.getState().actions.getChangelogNotification(idNoti);
  }, [idNoti]);
  return (
    <View style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <Header title="common:btn_go_back" useI18n />
      {idNoti && isLoading ? (
        <LoadingIndicator />
      ) : title && idNoti ? (
        <PageScroll contentContainerStyle={tw('p-large pb-extraLarge gap-large')}>
          <Image
            source={imageRegistry.img_congrats}
            contentFit="contain"
            style={{ width: 120, height: 120, alignSelf: 'center' }}
          />
          <TextComponent variant="h3SemiBold" role="heading" style={{ textAlign: 'center', fontSize: 18 }}>
            {title}
          </TextComponent>
          <View>
            <Markdown value={content} />
          </View>
        </PageScroll>
      ) : (
        <TextComponent variant="h5Regular" useI18n style={{ textAlign: 'center', marginTop: 24 }}>
          common:text_sorry_something_went_wrong
        </TextComponent>
      )}
    </View>
  );
}
