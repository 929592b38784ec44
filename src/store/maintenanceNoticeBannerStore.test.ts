import { beforeEach, expect, it, vi } from 'vitest';

import { maintenanceApi, type MaintenanceWindow } from '../api/maintenanceApiConfig';
import { useMaintenanceNoticeBannerStore } from './maintenanceNoticeBannerStore';

const store = useMaintenanceNoticeBannerStore;
const { actions, reset } = store.getState();

const check = async (data: MaintenanceWindow | null) => {
  vi.spyOn(maintenanceApi, 'checkMaintenance').mockResolvedValue({ code: 'api.ok', data });
  await actions.checkShowMaintenanceNotice();
  const { closeBanner, enableMaintenance, startAt, duration } = store.getState();
  return { banner: !closeBanner, page: enableMaintenance, startAt, duration };
};

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2026-12-23T08:00:00Z'), toFake: ['Date'] });
  reset();
});

const at = (startAt: string, duration = 60) => ({ startAt, duration });

it('shows the banner again only for news', async () => {
  const soon = at('2026-12-23 12:00:00'); // names no zone, which is UTC
  expect(await check(soon)).toEqual({ banner: true, page: false, ...soon });
  actions.setCloseBanner(true);
  expect(await check(soon)).toMatchObject({ banner: false });
  expect(await check(at('2026-12-23 11:00:00'))).toEqual({ banner: false, page: false, ...soon });
  expect(await check(at('2026-12-23 12:00:00', 90))).toMatchObject({ banner: true, duration: 90 });
  actions.setCloseBanner(true);
  expect(await check(at('2026-12-24T12:00:00Z'))).toMatchObject({ banner: true });
  expect(await check(null)).toMatchObject({ banner: true });
  expect(await check(at('soon'))).toMatchObject({ startAt: '2026-12-24T12:00:00Z' });
  expect(await check({})).toEqual({ banner: false, page: false, startAt: '', duration: 0 });
});

it('shows the page while the window is open, whatever was announced before', async () => {
  await check(at('2026-12-24T12:00:00Z'));
  expect(await check(at('2026-12-24T11:30:00Z'))).toMatchObject({ page: false });
  expect(await check(at('2026-12-23T07:30:00Z'))).toMatchObject({ page: true, banner: false });
  vi.setSystemTime(new Date('2026-12-23T08:30:00Z'));
  expect(await check(at('2026-12-23T07:30:00Z'))).toMatchObject({ page: false });
});

it('asks for the window when a service says that it is closed', () => {
  const request = vi.spyOn(maintenanceApi, 'checkMaintenance').mockRejectedValue({ code: 0 });
  actions.setEnableMaintenance(true);
  expect(store.getState().enableMaintenance).toBe(true);
  actions.setEnableMaintenance(false);
  expect(store.getState().enableMaintenance).toBe(false);
  expect(request).toHaveBeenCalledTimes(1);
});
