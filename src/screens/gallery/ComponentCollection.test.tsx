import { render } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';

import { buildSettings } from '../../config/env';
import { rootNavigation } from '../../navigation/navigation';
import { ComponentCollection } from './ComponentCollection';

const { APP_ENV } = buildSettings;
afterEach(() => void (buildSettings.APP_ENV = APP_ENV));

test('in production the route leads to the page that says there is none', () => {
  buildSettings.APP_ENV = 'pro';
  const replace = vi.spyOn(rootNavigation, 'replace').mockImplementation(() => {});
  const { container } = render(<ComponentCollection />);
  expect(container.innerHTML).toBe('');
  expect(replace).toHaveBeenCalledWith('not-found', expect.anything());
});
