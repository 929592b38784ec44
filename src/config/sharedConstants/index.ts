// The vocabularies that the platform's apps and services have in common.
export * from './cacheKeys';
export * from './commonCodes';
export * from './content';
export * from './country';
export * from './group';
export * from './interest';
export * from './media';
export * from './onboarding';
export * from './permission';
export * from './mission';
export * from './sharedUser';
export * from './report';
export * from './user';
