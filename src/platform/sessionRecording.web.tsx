import type { ReactNode } from 'react';

/** Nobody records a developer's browser. */
export const startSessionRecording = (_projectKey: string) => Promise.resolve();

export const Sensitive = ({ children }: { children: ReactNode }) => children;
