import { streamApi } from '../../api/streamApi';
import { showToastError } from '../modalStore';

/** Counts the member among those who have seen a content. */
export async function putMarkSeenPost(postId: string) {
  try {
    await streamApi.putMarkSeenContent(postId);
  } catch (failure) {
    showToastError(failure);
  }
}
