import { segment } from './path';
import { apiProviders, apiVersionId } from './providers';
import type { RequestConfig } from './types';

const provider = apiProviders.orveNotification;

export const notificationApiConfig = {
  pushToken: (token: string, deviceId: string): RequestConfig => ({
    provider,
    method: 'patch',
    url: `${provider.url}device-tokens`,
    data: { token, deviceId },
    headers: { 'x-version-id': apiVersionId.notification },
    useRetry: true,
  }),
  removePushToken: (deviceId: string): RequestConfig => ({
    provider,
    method: 'delete',
    url: `${provider.url}device-tokens/${segment(deviceId)}`,
    useRetry: false,
    timeout: 5000,
  }),
};
