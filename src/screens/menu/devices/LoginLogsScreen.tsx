/*
 * Lists past logins, each as a card of labelled lines. The screen subscribes to the whole log
 * store, because PlaceList takes the store itself and the footer depends on its next page. Each
 * card gets just an id and looks up its own record, then turns it into text through the helpers
 * shared with the device screens. An empty list shows a picture and a title, and the closing line
 * waits until no page is left.
 */
import { useEffect } from 'react';
import { View } from 'react-native';

import { Image } from '../../../baseComponents/Image/Image';
import { imageRegistry } from '../../../baseComponents/images';
import { boxedTextScale } from '../../../baseComponents/typography';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { EmptyState } from '../../../baseComponents/v4.5/List/EmptyState';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { PlaceList } from '../../../components/group/PlaceList';
import { type TextKey, useT } from '../../../locales/i18n';
import { formatDate } from '../../../utils/formatDate';
import { TrackingEvent } from '../../../utils/tracking/events';
import { trackEvent } from '../../../utils/tracking/trackEvent';
import { CardsPlaceholder } from './CardsPlaceholder';
import { applicationLabel, clientOf } from './deviceTexts';
import { useLoginLogs } from './loginLogsStore';
import { SeenAll } from './SeenAll';

/**
 * The label has a fixed width of 100 so that the values line up, and its font scaling is capped
 * because that box does not grow with the text. An undefined value prints as blank, so optional
 * record fields can be passed as they are.
 */
const Line = ({ label, value = '' }: { label: TextKey; value?: string }) => (
  <View style={tw('flex-row')}>
    <TextComponentV45.BodyMSemiBold useI18n maxFontSizeMultiplier={boxedTextScale} style={{ width: 100 }}>
      {label}
    </TextComponentV45.BodyMSemiBold>
    <TextComponentV45.BodyMRegular className="flex-1">{value}</TextComponentV45.BodyMRegular>
  </View>
);

function LoginLog({ id }: { id: string }) {
  const t = useT();
  const item = useLoginLogs((state) => state.items[id]);
  // Draws nothing if the store holds no record for the id. It follows the hooks so that their
  // order stays the same.
  if (!item) return null;
  const client = clientOf(item);
  // A known client with browserName Chrome and osName Windows reads "Chrome on Windows" in
  // English. ClientName builds the same phrase with mixed weights, but Line needs a plain string.
  const device = client.isKnown
    ? `${client.browserName} ${t('common:text_on')} ${client.osName}`
    : client.name;
  return (
    <View style={tw('mx-large p-large gap-small rounded-lg border border-colorBorder')}>
      <Line label="settings:login_logs:text_time" value={formatDate(item.createdAt, 'DD/MM/YYYY HH:mm:ss')} />
      <Line label="settings:login_logs:text_app" value={t(applicationLabel(item.application))} />
      <Line label="settings:login_logs:text_device" value={device} />
      <Line label="settings:login_logs:text_ip_address" value={item.ip} />
      <Line label="settings:login_logs:text_location" value={item.location} />
    </View>
  );
}
/**
 * Defined once at module level, so the list's renderItem stays the same function across renders.
 */
const drawLog = (id: string) => <LoginLog id={id} />;

/** When and from where the account was signed in to. */
export function LoginLogsScreen() {
  const logs = useLoginLogs();
  // Runs once per mount. The arrow passes trackEvent's result to React, which would treat a
  // returned function as a cleanup.
  useEffect(() => trackEvent({ event: TrackingEvent.LOGIN_LOGS_VIEWED, sendWithUserId: true }), []);
  return (
    <View style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        useI18n
        headerTitle={{ title: { text: 'settings:title_login_logs' } }}
      />
      <PlaceList
        testID="login_logs"
        isRenewed
        list={logs}
        renderItem={drawLog}
        onLoad={(isRefresh) => logs.actions.getLoginLogs(isRefresh)}
        gap={12}
        rowHeight={186}
        header={<View style={tw('h-large')} />}
        placeholder={<CardsPlaceholder />}
        empty={
          <EmptyState
            picture={<Image source={imageRegistry.img_empty_box} style={{ width: 120, height: 120 }} />}
            title="settings:login_logs:text_empty"
          />
        }
        footer={logs.hasNextPage ? undefined : <SeenAll />}
      />
    </View>
  );
}
