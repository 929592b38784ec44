import type { ApiResponse } from '../../../api/request';
import type { Page } from '../../../store/pagedList';

/** A page as the authentication service sends it. */
export function cursorPage<Item>({ data, meta }: ApiResponse<Item[]>): Page<Item> | undefined {
  const { next = null } = (meta as { cursors?: { next?: string | null } } | undefined)?.cursors ?? {};
  return data ? { list: data, meta: { endCursor: next, hasNextPage: Boolean(next) } } : undefined;
}
