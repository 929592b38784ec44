import { expect, test, vi } from 'vitest';

type Note = { message?: string; data: Record<string, unknown> };
type Clean = (note: Note) => Note;
const init = vi.hoisted(() =>
  vi.fn<(options: Record<'beforeBreadcrumb' | 'beforeSendSpan', Clean>) => void>(),
);
vi.mock('@sentry/react-native', () => ({ init, reactNavigationIntegration: () => ({}) }));

test('reports name no address and no code that a request has asked for', async () => {
  const { crashReports } = await import('./crashReports.ts');
  crashReports.start({ dsn: '', share: 1, shouldSend: () => true });
  const { beforeBreadcrumb, beforeSendSpan } = init.mock.calls[0]![0];
  const url =
    'https://api.test/public/validate-email/ann%40example.com?email=ann@example.com&code=123456&limit=5';
  const span = {
    description: `GET ${url}`,
    data: { url, 'http.query': url.slice(url.indexOf('?')), status: 200 },
  };
  expect(beforeBreadcrumb({ data: { url, status: 200 } })).toEqual({
    data: { url: 'https://api.test/public/validate-email?limit=5', status: 200 },
  });
  const invitation = { data: { url: 'https://api.test/referrals/a1b2c3/join' } };
  expect(beforeBreadcrumb(invitation).data.url).toBe('https://api.test/referrals');
  const sent = beforeSendSpan(span);
  expect(sent.data.status).toBe(200);
  expect(JSON.stringify(sent)).not.toMatch(/ann|123456/);
});
