import type { Backend } from '../backend/server.ts';
import { lanOnAnnsPost } from '../e2e/readable.ts';
import { signedInAs } from '../test/client.ts';
import { gifs } from './camera.ts';
import { phoneJourney } from './journey.ts';
import type { Phone } from './phone.ts';

const longPost = ({ state }: Backend) =>
  [...state.contents.values()].find(({ conversation }) => conversation === 'long')!;

/** Puts the post with the long conversation on top of the feed. */
function arrange(backend: Backend) {
  const post = longPost(backend);
  post.createdAt = post.updatedAt = backend.state.now();
}

/** A comment that is still on its way has no buttons and no menu. */
const isSent = (screen: Phone['screen'], text: string) => screen.texts().join('|').includes(`${text}|Like`);

phoneJourney(
  'Talk below a post',
  async ({ backend, see, press, hold, type, gone, hideKeyboard, looks, screen, until }) => {
    const post = await see('newsfeed_list.post.item');
    await press('time_view', post);
    await see('View previous comments...');
    await press('View previous comments...');
    await press('Reply');
    await see('Comment details');
    await type('comment_input', 'Well said');
    await looks('comment_input.edge', { height: 336 });
    await press('comment_input.send');
    hideKeyboard();
    await until(() => isSent(screen, 'Well said'), 'The answer has not been sent.');
    await hold('Well said');
    await press('Delete comment');
    await press('Delete');
    await gone('Well said');
    if (!backend.state.comments.size) throw new Error('Nobody has looked at the comments.');
  },
  { arrange },
);

phoneJourney(
  'Answer deep in a long conversation',
  async ({ backend, press, see, startAgain }) => {
    const post = longPost(backend);
    await press('time_view', await see('newsfeed_list.post.item'));
    await see('comment_view'); // the conversation is written when somebody looks
    const said = () => backend.state.comments.get(post.id)!;
    const { id, parentId } = said().filter((one) => one.parentId)[30]!;
    const link = `${backend.state.settings.appUrl}/posts/${post.id}?comment_id=${id}&parent_id=${parentId}`;

    const phone = startAgain({ messageId: '1', data: { link: JSON.stringify({ deepLink: link }) } });
    await phone.see('Comment details');
    await phone.see('View previous replies...');
    await phone.press('View previous replies...');
    await phone.press('View more replies...');
    await phone.type('comment_input', '@hannah');
    await phone.looks('comment_input.edge', { height: 336 });
    await phone.press('Hannah Whitfield', await phone.see('mention_bar'));
    await phone.gone('mention_bar');
    await phone.type('comment_input', '@hannah.whitfield look at this');
    await phone.press('comment_input.btn_image');
    await phone.see('comment_input.media');
    await phone.press('comment_input.send');
    await phone.see(/look at this/);
    phone.hideKeyboard();
    const hasArrived = () => {
      const { text, images } = said().at(-1)!;
      return text === '@hannah.whitfield look at this' && images.length === 1;
    };
    await phone.until(hasArrived, 'The answer has not arrived.');
    await phone.until(() => isSent(phone.screen, 'look at this'), 'The answer has not been sent.');
    await phone.hold(/look at this/);
    await phone.press('Edit comment');
    await phone.type('edit_comment_screen.input', 'Better so');
    await phone.press('Save');
    await phone.gone('edit_comment_screen.input');
    await phone.see('Better so');
  },
  { arrange },
);

phoneJourney(
  'Come to the comment that a push tells of',
  async ({ backend, press, see, startAgain }) => {
    const post = longPost(backend);
    await press('time_view', await see('newsfeed_list.post.item'));
    await see('comment_view'); // the conversation is written when somebody looks
    const comment = backend.state.comments.get(post.id)!.filter(({ parentId }) => !parentId)[20]!;
    comment.text = 'Soup on Friday?';
    const deepLink = `${backend.state.settings.appUrl}/posts/${post.id}?comment_id=${comment.id}`;
    const { screen, ...phone } = startAgain({ messageId: '1', data: { link: JSON.stringify({ deepLink }) } });
    await phone.see(comment.text);
    const isInView = () => {
      const [list, text] = ['post_detail', comment.text].map((name) => screen.boxOf(screen.find(name)!));
      return text!.y > list!.y && text!.y + text!.height < list!.y + list!.height;
    };
    await phone.until(isInView, 'The comment lies out of sight.');
  },
  { arrange },
);

phoneJourney('Play a GIF that is still on its way', async ({ backend, open, press, see, until, screen }) => {
  const { post } = await lanOnAnnsPost(backend);
  const lan = await signedInAs(backend, 'lan@example.com');
  await lan.post('/v1/content/comments', { postId: post.id, giphy: { id: 'cat' } });
  await see('newsfeed_list');
  await open('post-detail', { postId: post.id });
  const view = await see('giphy_view');
  await press('Play', view);
  await see('Pause', view);
  const before = gifs.started;
  screen.emit((await see('GIF', view))!, 'topDisplay');
  await until(() => gifs.started > before, 'It stands still.');
});
