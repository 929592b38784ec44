// npm run bench -- feed [--no-build] [--runs 3] [--rows 500]: measures a part of the browser build, on a processor slowed
// four times. Without a name it lists them all.
import { wanted } from './tools/open.ts';

const benches = {
  start: 'how soon the first page shows, and what it loads until then',
  feed: 'the newsfeed, and a press on a reaction',
  post: 'a post with a long conversation',
  article: 'reading and writing an article of 50,000 characters',
  composer: 'writing in a post of 10,000 characters and ten pictures',
  search: 'a search, and an answer in a quiz',
  places: 'the pages of communities',
  members: 'the members of a large community',
  profile: 'how soon a member’s profile shows',
  menu: 'how soon the menu and another profile show',
  notifications: '500 notifications, and how soon a new one shows',
  wallet: 'how soon a wallet shows and pays, and its history',
  swap: 'how soon a swap answers its keys',
  styles: 'what class names cost over plain style objects',
  request: 'what the request layer adds to an answer',
};

if (wanted && Object.hasOwn(benches, wanted)) {
  await import(`./${wanted}.ts`);
} else {
  for (const [name, measured] of Object.entries(benches)) console.log(`${name.padEnd(14)} ${measured}`);
  process.exitCode = wanted ? 1 : 0;
}
