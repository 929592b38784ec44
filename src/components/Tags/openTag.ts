import { rootNavigation } from '../../navigation/navigation';
import type { TagRecord } from './TagsView';

/** Searches the contents with a tag. */
export const openTag = (tag: TagRecord) => rootNavigation.push('search-main', { tag });
