import type { ComponentType, ReactNode } from 'react';
import Smartlook, { SmartlookSensitiveView } from 'react-native-smartlook-analytics';

export async function startSessionRecording(projectKey: string) {
  await Smartlook.instance.preferences.setProjectKey(projectKey);
  await Smartlook.instance.start();
}

const Mask = SmartlookSensitiveView as ComponentType<{ isSensitive: boolean; children: ReactNode }>;

/** Passwords, keys and identity papers: a recording shows a grey area in their place. */
export const Sensitive = ({ children }: { children: ReactNode }) => <Mask isSensitive>{children}</Mask>;
