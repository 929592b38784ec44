import { routes, signedIn } from '../http.ts';
import { comments } from './content/comments.ts';
import { feeds } from './content/feeds.ts';
import { gifs } from './content/gifs.ts';
import { menu } from './content/menu.ts';
import { publishing } from './content/publishing.ts';
import { quizzes } from './content/quizzes.ts';
import { reactions } from './content/reactions.ts';
import { tags } from './content/tags.ts';

// Lists first: '/contents/draft' and '/series/items' are no ids.
export const content = routes()
  .use(signedIn)
  .route('/', feeds)
  .route('/', tags)
  .route('/', menu)
  .route('/', comments)
  .route('/', gifs)
  .route('/', reactions)
  .route('/', quizzes)
  .route('/', publishing);
