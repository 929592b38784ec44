import { renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';

import { MixPanelManager } from '../utils/tracking/mixPanelManager';
import { rootNavigationRef } from './navigation';
import { lastLink, useScreenTracking } from './useScreenTracking';

const site = 'https://group.talvimo.test';

test.each([
  [`${site}/posts/1?comment_id=7&utm_source=mail`, `${site}/posts/1?comment_id=7&utm_source=mail`],
  [`${site}/users/decoder?type=personal#access_token=1`, `${site}/users/decoder?type=personal`],
  [`${site}/reset-password?code=123456&email=ann%40example.com`, `${site}/reset-password`],
  [`${site}/confirm-user?username=ann&confirmation_code=123456`, `${site}/confirm-user?username=ann`],
  [`${site}/login?redirect=%2Freset-password%3Fcode%3D123456&lang=vi`, `${site}/login?lang=vi`],
  [`${site}/vi/ref/a1b2c3?type=invitation`, `${site}/vi/ref?type=invitation`],
  ['talvimo://ref/a1b2c3', 'talvimo://ref'],
  [`${site}/invited/ann@example.com/1`, `${site}/invited/1`],
])('%s leaves the phone as %s', (link, referrer) => {
  const send = vi.spyOn(MixPanelManager, 'trackEvent');
  const screen = vi.spyOn(rootNavigationRef, 'getCurrentRoute').mockReturnValue({ key: 'a', name: 'home' });
  const { begin, follow } = renderHook(useScreenTracking).result.current;
  begin();
  lastLink.current = link;
  screen.mockReturnValue({ key: 'b', name: 'next' });
  follow();
  expect(send).toHaveBeenLastCalledWith('Screen View', { screen_name: 'next', referrer });
});
