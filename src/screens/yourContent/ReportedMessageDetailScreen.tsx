import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, View } from 'react-native';

import { imageRegistry } from '../../baseComponents/images';
import { EmptyScreen } from '../../baseComponents/List/EmptyScreen';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { HeaderV45 } from '../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { CommentPlaceholder } from '../../components/Comment/CommentPlaceholder';
import { CollapsibleContentReportView } from '../../components/Content/CollapsibleContentReportView';
import { LoadFailed } from '../../components/List/LoadFailed';
import { goHome } from '../../navigation/navigation';
import type { ScreenProps } from '../../navigation/routeParams';
import { useMessagesStore } from '../../store/content/messagesStore';
import { isRefusal } from '../../utils/isRefusal';
import { MessageItem } from './MessageItem';

const PageNotFound = () => (
  <EmptyScreen
    source={imageRegistry.img_empty_box}
    title="common:page_not_found:title"
    description="common:page_not_found:description"
    ButtonComponent={
      <ButtonV45.Primary useI18n onPress={goHome} style={{ marginTop: 24 }}>
        common:btn_go_back_to_home
      </ButtonV45.Primary>
    }
  />
);

/** One hidden chat message in full, and why it was hidden. */
export function ReportedMessageDetailScreen({ route }: ScreenProps<'reported-message-detail'>) {
  const { messageId = '', reportId } = route.params;
  const id = reportId ?? messageId;
  const isThere = useMessagesStore((state) => Boolean(state.messages[id]));
  const [failed, setFailed] = useState<{ id: string; failure: unknown }>();
  const failure = failed?.id === id ? failed.failure : undefined;

  const load = () => {
    if (isThere || !reportId) return;
    const { getReportedMessageDetail } = useMessagesStore.getState().actions;
    getReportedMessageDetail(reportId).catch((error: unknown) => setFailed({ id, failure: error ?? true }));
  };
  const retry = () => {
    setFailed(undefined);
    load();
  };
  const begin = useEffectEvent(load);
  useEffect(() => begin(), [id]);

  const body = () => {
    if (isThere) {
      return (
        <>
          <ScrollView style={tw('flex-1')} contentContainerStyle={tw('py-large')}>
            <MessageItem messageId={id} isReportedMessageDetail />
          </ScrollView>
          <CollapsibleContentReportView id={id} type="MESSAGE" />
        </>
      );
    }
    if (!reportId || isRefusal(failure)) return <PageNotFound />;
    if (failure) return <LoadFailed onRetry={retry} />;
    return (
      <View aria-busy style={tw('py-large')}>
        <CommentPlaceholder />
      </View>
    );
  };
  return (
    <View testID="reported_message" style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        useI18n
        headerTitle={{ title: { text: 'common:message_details' } }}
      />
      {body()}
    </View>
  );
}
