import { expect, test, vi } from 'vitest';

import { useModalStore } from '../../store/modalStore';
import { openLink } from './openLink';

test('a link that is refused is not passed over in silence', async () => {
  openLink('file:///etc/passwd');
  await vi.waitFor(() => expect(useModalStore.getState().alert.visible).toBe(true));
  expect(useModalStore.getState().alert.content).toBe('Unable to open the link.');
  useModalStore.getState().reset();
});
