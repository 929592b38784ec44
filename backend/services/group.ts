import { answer, routes, signedIn } from '../http.ts';
import { cities, countries, languages } from '../world/places.ts';

const memberKeys = ['edit_own_content_setting', 'crud_post_article', 'send_message'];
const adminKeys = ['manage', 'role_COMMUNITY_ADMIN', 'role_GROUP_ADMIN'];

export const group = routes();
group.use(signedIn);

/** The keys that the member holds, by community and by group. */
group.get('/me/permissions', (c) => {
  const [communities, groups]: Record<string, string[]>[] = [{}, {}];
  for (const { id, communityId, isCommunity, members, admins } of c.env.state.groups.values()) {
    if (!members.has(c.get('userId'))) continue;
    const keys = admins.has(c.get('userId')) ? [...memberKeys, ...adminKeys] : memberKeys;
    groups![id] = keys;
    if (isCommunity) communities![communityId] = keys;
  }
  return answer(c, { communities, groups });
});

group.get('/languages', (c) => answer(c, languages));
group.get('/countries', (c) => answer(c, countries));
group.get('/cities', (c) => answer(c, cities));

group.get('/chat/channels/unread', (c) =>
  answer(
    c,
    Object.entries(c.env.state.unreadChannels.get(c.get('userId')) ?? {}).map(
      ([channelId, mentionCountRoot]) => ({ channelId, mentionCountRoot }),
    ),
  ),
);
