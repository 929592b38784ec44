import type { Page } from 'playwright-core';

/** Cuts the connection once, when the backend has done what it was asked for. */
export const loseAnswer = (page: Page, address: string) =>
  page.route(
    address,
    async (route) => {
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );
