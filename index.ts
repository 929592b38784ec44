import './src/platform/globals';
import { registerRootComponent } from 'expo';

import { App } from './src/App';
import { wrapWithSentry } from './src/platform/crashReporting';
import { receivePushesInBackground } from './src/start/pushMessages';

receivePushesInBackground();
registerRootComponent(wrapWithSentry(App));
