import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { StyleSheet } from 'react-native';

import { Column } from '../baseComponents/layer/Column';
import { AfterFirstFrame } from '../components/frame/AfterFirstFrame';
import { AppConfig } from '../config/appConfig';
import { Sensitive } from '../platform/sessionRecording';
import { useAuthController } from '../store/session/authController';
import { DebugLog } from './DebugLog';
import { ForMember } from './ForMember';
import { Guard } from './Guard';
import { Hidden } from './Hidden';
import { isPrivate, mainStackScreens } from './mainStackScreens';
import { MainTabs } from './MainTabs';
import { tabsRouteName } from './routeNames';
import { useBackButton } from './useBackButton';
import { useBackgroundWork } from './useBackgroundWork';
import { useMemberWork } from './useMemberWork';

const Stack = createNativeStackNavigator();

interface Opened {
  params?: Partial<
    Record<
      | 'userId'
      | 'postId'
      | 'draftPostId'
      | 'post_id'
      | 'articleId'
      | 'commentId'
      | 'seriesId'
      | 'createAsGroupId'
      | 'searchScreenKey',
      string
    >
  >;
}

const ofSearch = ({ params }: Opened) => params?.searchScreenKey;

/**
 * From a profile one comes to another one, from a post that is read or written to the next, and each search has a filter of
 * its own: they lie above each other, and what was begun in one of them is still there on the way back.
 */
const getIds: Partial<Record<string, (route: Opened) => string | undefined>> = {
  'user-profile': ({ params }) => params?.userId,
  'post-detail': ({ params }) => params?.post_id,
  'article-detail': ({ params }) => params?.articleId,
  'comment-detail': ({ params }) => params?.commentId,
  'edit-comment': ({ params }) => params?.commentId,
  'create-series': ({ params }) => params?.seriesId ?? params?.createAsGroupId ?? 'new',
  'create-post': ({ params }) => params?.postId ?? params?.draftPostId ?? 'new',
  'search-filter-main': ofSearch,
  'search-filter-group': ofSearch,
  'search-filter-tags': ofSearch,
  'search-filter-topics': ofSearch,
  'search-filter-users': ofSearch,
};

const screens = mainStackScreens.map(({ title, name, component }) => (
  <Stack.Screen key={name} name={name} component={component} getId={getIds[name]} options={{ title }} />
));

/** Not among the tabs: who has come by a link sees them later, or never. */
function MemberWork() {
  useMemberWork();
  useBackgroundWork();
  return null;
}

function Screens() {
  useBackButton();
  return (
    <Stack.Navigator
      initialRouteName={tabsRouteName}
      screenOptions={AppConfig.defaultScreenOptions}
      screenLayout={({ route, children }) => (
        <Hidden>
          {route.name === tabsRouteName ? (
            children
          ) : (
            <ForMember>
              {isPrivate(route.name) ? <Sensitive style={styles.page}>{children}</Sensitive> : children}
            </ForMember>
          )}
        </Hidden>
      )}
    >
      <Stack.Screen name={tabsRouteName} component={MainTabs} />
      {screens}
    </Stack.Navigator>
  );
}

/** The signed-in part of the app: the tabs, and every other screen above them. */
export const MainStack = () => (
  <Guard isAllowed={() => Boolean(useAuthController.getState().authUser)}>
    <Column>
      <Screens />
      <AfterFirstFrame>
        <MemberWork />
      </AfterFirstFrame>
    </Column>
    <DebugLog />
  </Guard>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
