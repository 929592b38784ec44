import { View } from 'react-native';

import type { GroupId } from '../../../api/groupTypes';
import { Image } from '../../../baseComponents/Image/Image';
import { imageRegistry } from '../../../baseComponents/images';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../../baseComponents/v4.5/tokens';
import { tw } from '../../../baseComponents/v4.5/tw';
import { Block } from '../../../components/frame/Block';
import { PlaceList } from '../../../components/group/PlaceList';
import { formatDateTime } from '../../../components/Time/formatTime';
import { GroupPrivacyDetail, GroupPrivacyType } from '../../../config/groupPrivacy';
import { type TextKey, useLanguage, useT } from '../../../locales/i18n';
import type { ScreenProps } from '../../../navigation/routeParams';
import { isRefusal } from '../../../utils/isRefusal';
import { own } from '../../../utils/own';
import { emptyHistory, useGroupHistoryStore } from './groupHistoryStore';

function Change({ label, value, eventTime }: { label: TextKey; value: string; eventTime: string }) {
  const t = useT();
  const language = useLanguage();
  return (
    <View style={tw('flex-row gap-small px-large py-small')}>
      <TextComponentV45.BodyMRegular aria-hidden>•</TextComponentV45.BodyMRegular>
      <View style={tw('flex-1')}>
        <TextComponentV45.BodyMRegular>
          {`${t(label)} `}
          <TextComponentV45.BodyMSemiBold>{`${value}.`}</TextComponentV45.BodyMSemiBold>
        </TextComponentV45.BodyMRegular>
        <TextComponentV45.BodySRegular color={colorTokens.colorTextSubtitle}>
          {formatDateTime(eventTime, language, true)}
        </TextComponentV45.BodySRegular>
      </View>
    </View>
  );
}

function HistoryEntry({ groupId, id }: { groupId: GroupId; id: string }) {
  const t = useT();
  const entry = useGroupHistoryStore((state) => own(state.groups, groupId)?.items[id]);
  if (!entry) return null;
  const { eventTime, data: { privacy, name } = {} } = entry;
  const type = own(GroupPrivacyType, privacy?.new?.toUpperCase() ?? '');
  return (
    <View>
      {privacy && (
        <Change
          label="groups:history:text_changed_privacy"
          value={type ? t(GroupPrivacyDetail[type].title) : ''}
          eventTime={eventTime}
        />
      )}
      {name && (
        <Change label="groups:history:text_changed_name" value={name.new ?? ''} eventTime={eventTime} />
      )}
    </View>
  );
}

const Placeholder = () => (
  <View style={tw('gap-extraLarge p-large')}>
    {[200, 240, 180, 220].map((width) => (
      <View key={width} style={tw('gap-small')}>
        <Block width={width} />
        <Block width={80} height={10} />
      </View>
    ))}
  </View>
);

const Empty = ({ text }: { text: TextKey }) => (
  <View role="status" style={tw('items-center gap-base p-big')}>
    <Image source={imageRegistry.img_empty_box} contentFit="contain" style={{ width: 100, height: 100 }} />
    <TextComponentV45.BodyMRegular useI18n color={colorTokens.colorTextSubtitle}>
      {text}
    </TextComponentV45.BodyMRegular>
  </View>
);

/** What a community or group was called before, and who could see it. */
export function GroupHistoryScreen({ route }: ScreenProps<'group-history'>) {
  const { groupId = '', type } = route.params;
  const history = useGroupHistoryStore((state) => own(state.groups, groupId)) ?? emptyHistory;
  const { getGroupHistory } = useGroupHistoryStore((state) => state.actions);
  const isShut = isRefusal(history.failure);
  return (
    <View testID="group_history" style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        useI18n
        headerTitle={{
          title: {
            text:
              type === 'community'
                ? 'groups:history:title_screen_community'
                : 'groups:history:title_screen_group',
          },
        }}
      />
      <PlaceList
        key={groupId}
        testID="group_history.list"
        isRenewed
        list={isShut ? { ...emptyHistory, hasNextPage: false } : history}
        renderItem={(id) => <HistoryEntry groupId={groupId} id={id} />}
        onLoad={(isRefresh) => getGroupHistory(groupId, isRefresh)}
        rowHeight={60}
        header={<View style={tw('h-small')} />}
        placeholder={<Placeholder />}
        empty={<Empty text={isShut ? 'post:text_restricted_permission' : 'groups:history:text_empty'} />}
      />
    </View>
  );
}
