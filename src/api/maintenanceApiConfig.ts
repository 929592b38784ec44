/*
 * Describes and sends the request for a maintenance window, reading the environment at each call.
 */
import { getEnv } from '../config/env';
import { apiProviders } from './providers';
import { type RequestConfig, withHttpRequestPromise } from './request';

export interface MaintenanceWindow {
  /** A UTC time. */
  startAt?: string;
  /** Minutes. */
  duration?: number;
}

/**
 * Used when `MAINTENANCE_URL` is null or undefined: `group.a.example` gives
 * `maintenance.a.example`. Only the first `group.` is cut out.
 */
const host = () => `maintenance.${(getEnv('SELF_DOMAIN') ?? '').replace('group.', '')}`;

export const maintenanceApiConfig = {
  checkMaintenance: (): RequestConfig<MaintenanceWindow | null> => ({
    provider: apiProviders.orveMaintenance,
    url: getEnv('MAINTENANCE_URL') ?? `https://${host()}/`,
    params: { type: 'json' },
    useRetry: true,
  }),
};

export const maintenanceApi = {
  checkMaintenance: () => withHttpRequestPromise(maintenanceApiConfig.checkMaintenance),
};
