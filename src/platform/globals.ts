import './reactNativeFlags';
import { getRandomValues } from 'expo-crypto';

// The scripts' engine on phones has no source of secure random numbers, which keys are made of.
(globalThis as { crypto?: object }).crypto ??= { getRandomValues };
