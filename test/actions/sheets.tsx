import { NavigationContext } from '@react-navigation/native';
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import type { ReactElement } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { vi } from 'vitest';

import type { Content } from '../../backend/world/contents.ts';
import { ButtonMarkAsRead } from '../../src/components/Content/ButtonMarkAsRead';
import { EditDonation } from '../../src/components/Content/EditDonation';
import { RescheduleModal } from '../../src/components/Schedule/RescheduleModal';
import { currentScreen } from '../../src/navigation/navigation';
import type { ScreenProps } from '../../src/navigation/routeParams';
import { AcceptInviteByLinkScreen } from '../../src/screens/communities/AcceptInviteByLinkScreen';
import { JoinChatModal } from '../../src/screens/community/chat/JoinChatModal';
import { CommunityCreationChecklist } from '../../src/screens/community/checklist/CommunityCreationChecklist';
import { showLinkNFT } from '../../src/screens/groupAdmin/nft/LinkNFT';
import { usePostsStore } from '../../src/store/content/postsStore';
import { useCommunitiesStore } from '../../src/store/groups/communitiesStore';
import { useYourCommunities } from '../../src/store/groups/yourCommunitiesStore';
import { useModalStore } from '../../src/store/modalStore';
import type { Action, Fresh } from './action';
import { clubOf, contentThat, groupCalled, placeOf } from './world';

const initialMetrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

/** Opens something anew and presses its button. Resolves once that turns no more, or the member was told how it went. */
const pressing = (button: string, element: () => ReactElement) => async () => {
  cleanup();
  render(<SafeAreaProvider initialMetrics={initialMetrics}>{element()}</SafeAreaProvider>);
  const pressed = await vi.waitFor(() => {
    const found =
      screen.queryByRole('switch') ?? screen.getByRole<HTMLButtonElement>('button', { name: button });
    if (found.getAttribute('aria-disabled') === 'true') throw new Error(`${button} can't be pressed`);
    return found;
  });
  const { modal } = useModalStore.getState();
  fireEvent.click(pressed);
  await vi.waitFor(() => {
    const { modal: current, toast } = useModalStore.getState();
    const isBusy =
      pressed.isConnected &&
      ['aria-busy', 'aria-disabled'].some((name) => pressed.getAttribute(name) === 'true');
    if (isBusy && !toast && modal === current) throw new Error(`${button} is still busy`);
  });
};
/** The same for what stands in a sheet. */
const pressingIn = (button: string, sheet: () => ReactElement) => {
  const press = pressing(button, () => useModalStore.getState().modal!.ContentComponent as ReactElement);
  return () => {
    useModalStore.getState().actions.showModal({ isOpen: true, ContentComponent: sheet() });
    return press();
  };
};

const shown = (id: string) => usePostsStore.getState().posts[id];
const scheduled =
  (type: 'POST' | 'ARTICLE', status: Content['status']) => async (backend: Fresh, userId: string) => {
    const content = contentThat(backend, type, ({ actorId }) => type === 'ARTICLE' || actorId === userId);
    const { id } = content;
    Object.assign(content, { actorId: userId, status, scheduledAt: '2026-01-01T00:00:00.000Z' }); // has passed
    await usePostsStore.getState().actions.getContentDetail(id, type);
    const before = shown(id)!.scheduledAt;
    return {
      press: pressingIn('Schedule', () => (
        <RescheduleModal content={{ ...shown(id)!, scheduledAt: before }} />
      )),
      isShown: () => shown(id)!.status === 'WAITING_SCHEDULE' && shown(id)!.scheduledAt !== before,
    };
  };

export const sheetActions: Record<string, Action> = {
  'give a post its time': {
    route: 'PUT /v1/content/posts/:id/schedule',
    begin: scheduled('POST', 'SCHEDULE_FAILED'),
  },
  'give an article its time': {
    route: 'PUT /v1/content/articles/:id/schedule',
    begin: scheduled('ARTICLE', 'SCHEDULE_FAILED'),
  },
  'give a post another time': {
    route: 'PUT /v1/content/contents/:id/reschedule',
    begin: scheduled('POST', 'WAITING_SCHEDULE'),
  },
  'mark an important post as read': {
    route: 'PUT /v1/content/contents/:id/mark-as-read',
    begin: async (backend, userId) => {
      const post = contentThat(
        backend,
        'POST',
        ({ actorId, groupIds }) => actorId !== userId && groupIds.includes(clubOf(backend).id),
      );
      Object.assign(post, { importantUntil: Date.now() + 60_000 });
      backend.state.read.delete(`${userId} ${post.id}`);
      await usePostsStore.getState().actions.getPostDetail({ postId: post.id });
      return {
        press: pressing('Mark as read', () => <ButtonMarkAsRead postId={post.id} />),
        isShown: () => shown(post.id)?.markedReadPost === true,
      };
    },
  },
  'take gifts for a post': {
    route: 'PUT /v1/content/contents/:id/donation',
    as: 'grace@example.com',
    begin: async (backend, userId) => {
      const post = contentThat(backend, 'POST', ({ isDonationEnabled }) => !isDonationEnabled);
      post.actorId = userId;
      await usePostsStore.getState().actions.getPostDetail({ postId: post.id });
      const press = pressingIn('Enable donation', () => <EditDonation contentId={post.id} />);
      let isPressed = false;
      return {
        press: () => {
          // Opened anew, the switch shows what is true.
          if (isPressed) return void render(<EditDonation contentId={post.id} />);
          isPressed = true;
          return press();
        },
        isShown: () => shown(post.id)?.isEnableDonation === true,
      };
    },
  },
  'end the set-up of a community': {
    route: 'POST /v1/group/communities/:id/complete-setups',
    begin: async (backend, userId) => {
      const club = clubOf(backend);
      const setups = ['AVATAR', 'COVER', 'INVITE_MEMBERS', 'CREATE_POST', 'CREATE_GROUP'];
      Object.assign(club, { ownerId: userId, setups });
      const { communityId } = club;
      await useCommunitiesStore.getState().actions.getCommunity(communityId);
      return {
        press: pressing('Complete community setup', () => (
          <CommunityCreationChecklist place={placeOf(club)} />
        )),
        isShown: () => useCommunitiesStore.getState().data[communityId]!.setups!.includes('DONE'),
      };
    },
  },
  'take the NFT off a community': {
    route: 'DELETE /v1/group/communities/:id/nft-linking',
    begin: async (backend, userId) => {
      const { communityId } = Object.assign(clubOf(backend), { ownerId: userId, isLinkedNft: true });
      await useCommunitiesStore.getState().actions.getCommunity(communityId);
      const sheet = () => {
        showLinkNFT(communityId);
        return useModalStore.getState().modal!.ContentComponent as ReactElement;
      };
      const isOff = () => useCommunitiesStore.getState().data[communityId]!.isLinkedNft === false;
      const press = pressingIn('Unpair', sheet);
      // Its button goes with the NFT.
      return { press: () => isOff() || press(), isShown: isOff };
    },
  },
  'join a chat': {
    route: 'POST /v1/group/groups/:id/join-chat',
    begin: (backend, userId) => {
      const club = clubOf(backend);
      const target = { ...placeOf(club), name: club.name, teamId: 'team', channel: 'town-square' };
      return {
        press: pressingIn('Join chat', () => <JoinChatModal target={target} />),
        isShown: () => backend.state.chatMembers.has(`${userId} ${club.communityId}`),
      };
    },
  },
  'join by a link': {
    route: 'POST /v1/group/referrals/:code/join',
    begin: (backend) => {
      const { communityId, referralCode: refCode } = groupCalled(backend, 'Slow Runners');
      const page = () => {
        const navigation = { isFocused: currentScreen(), addListener: () => () => {} };
        const props = { route: { params: { refCode } }, navigation } as unknown;
        return (
          <NavigationContext value={navigation as never}>
            <AcceptInviteByLinkScreen {...(props as ScreenProps<'accept-invite-by-link'>)} />
          </NavigationContext>
        );
      };
      return {
        press: pressing('Accept invitation', page),
        isShown: () => useYourCommunities.getState().ids.includes(communityId),
      };
    },
  },
};
