// Generates the projects for Android and iOS and reads them: nobody compiles them here, so this says what would break.
import { spawnSync } from 'node:child_process';
import { existsSync, globSync, readFileSync, rmSync } from 'node:fs';

const kept = ['android', 'ios'].filter((folder) => existsSync(folder));
const { status, output } = spawnSync(
  process.execPath,
  ['node_modules/expo/bin/cli', 'prebuild', '--no-install', '-p', 'all'],
  // Without keys of one's own, as somebody who has only the README.
  { encoding: 'utf8', env: { ...process.env, APPLE_TEAM_ID: '', SENTRY_AUTH_TOKEN: '' } },
);
const printed = output.join('');
const warnings = printed.split('\n').filter((line) => line.startsWith('»'));

const read = (path: string) => (existsSync(path) ? readFileSync(path, 'utf8') : '');
const manifest = read('android/app/src/main/AndroidManifest.xml');
const gradle = read('android/app/build.gradle');
const backups = globSync('android/app/src/main/res/xml/{full_backup_content,data_extraction_rules}.xml').map(
  read,
);
const [infoPath = ''] = globSync('ios/*/Info.plist');
const info = read(infoPath);
const appDelegate = read(infoPath.replace('Info.plist', 'AppDelegate.swift'));
const xcode = globSync('ios/*.xcodeproj/project.pbxproj').map(read).join('');
const entitlements = globSync('ios/*/*.entitlements').map(read).join('');
const podfile = read('ios/Podfile');
const podProperties = read('ios/Podfile.properties.json');

const wanted = [
  'CAMERA',
  'INTERNET',
  'POST_NOTIFICATIONS',
  'READ_EXTERNAL_STORAGE',
  'READ_MEDIA_IMAGES',
  'READ_MEDIA_VIDEO',
  'READ_MEDIA_VISUAL_USER_SELECTED',
  'VIBRATE',
  'WRITE_EXTERNAL_STORAGE',
];
const permissions = manifest.match(/<uses-permission [^>]*>/g) ?? [];
const nameOf = (permission: string) =>
  /android:name="(?:android\.permission\.)?([^"]*)"/.exec(permission)?.[1];
const asked = permissions.filter((permission) => !permission.includes('tools:node="remove"')).map(nameOf);
const refused = permissions.filter((permission) => permission.includes('tools:node="remove"')).map(nameOf);

const recaptcha = read('node_modules/@google-cloud/recaptcha-enterprise-react-native/android/build.gradle');
const desugaring = /coreLibraryDesugaring '(.*)'/.exec(recaptcha)?.[1] ?? 'none';
const orientations = /UISupportedInterfaceOrientations<\/key>\s*<array>(.*?)<\/array>/s.exec(info)?.[1] ?? '';
const storage = read('node_modules/react-native-mmkv/ios/HybridMMKVPlatformContext.swift');
const facebook = 'node_modules/react-native-fbsdk-next/ios/ExpoAdapterFBSDKNext/FacebookAppDelegate.swift';

/** Changes to native sources of a library that comes compiled, and so is never compiled here. */
const idlePatches = globSync('patches/*.patch').filter((patch) =>
  [...read(patch).matchAll(/^diff --git a\/(node_modules\/(?:@[^/]+\/)?[^/]+)\/(android|ios)\//gm)].some(
    ([, library, system]) => existsSync(`${library}/${system === 'ios' ? 'prebuilds' : 'local-maven-repo'}`),
  ),
);

const rules: [boolean, string][] = [
  [status === 0, printed],
  [!warnings.length, `Expo warns of something:\n${warnings.join('\n')}`],
  [
    manifest.split('<queries>').length === 2,
    'AndroidManifest.xml has not exactly one <queries>: Gradle refuses a second one, and without it no other app is found.',
  ],
  [
    asked.length === wanted.length && wanted.every((name) => asked.includes(name)),
    `Android asks members for other permissions than the app needs: ${asked.join(', ')}.`,
  ],
  [
    [
      'RECORD_AUDIO',
      'SYSTEM_ALERT_WINDOW',
      'com.google.android.gms.permission.AD_ID',
      'ACCESS_ADSERVICES_AD_ID',
    ].every((name) => refused.includes(name)),
    'Libraries can add permissions that the app has no use for: the microphone, windows over other apps, the advertising id.',
  ],
  [
    manifest.includes('android:supportsRtl="false"') &&
      /ExpoLocalization_supportsRTL<\/key>\s*<false\/>/.test(info),
    'On a phone in Arabic or Hebrew the layout would be mirrored, with texts that run from left to right.',
  ],
  [
    backups.length === 2 &&
      backups.every((rules) => !/<include (?!domain="file" path="nothing")/.test(rules)) &&
      /fullBackupContent="@xml\/full_backup_content"/.test(manifest) &&
      /dataExtractionRules="@xml\/data_extraction_rules"/.test(manifest),
    'Android’s backups would take along the session that the app leaves for the chat app.',
  ],
  [
    /<application [^>]*tools:replace="[^"]*android:supportsRtl"/.test(manifest),
    'Gradle ends with an error as soon as a library says something else than the app about backups or right-to-left.',
  ],
  [
    gradle.includes('coreLibraryDesugaringEnabled true') && gradle.includes(desugaring),
    `reCAPTCHA needs ${desugaring}: Gradle refuses an app that doesn’t bring it along.`,
  ],
  [
    recaptcha.includes('org.jetbrains.kotlin.android'),
    'Nothing compiles reCAPTCHA’s Kotlin files, and the app names a class of theirs.',
  ],
  [
    manifest.includes('android:screenOrientation="portrait"') && !orientations.includes('Landscape'),
    'The app would start sideways on a phone held so, and measure its screens by that. Videos turn by modules/turning-videos.',
  ],
  [
    podProperties.includes('"ios.useFrameworks": "static"') &&
      /^\$RNFirebaseDisableSPM = true$[^]*^target /m.test(podfile),
    'CocoaPods ends with an error: reCAPTCHA needs static frameworks, and Firebase comes as Swift packages only without them.',
  ],
  [
    appDelegate.includes('import FirebaseCore') && appDelegate.includes('FirebaseApp.configure()'),
    'Nothing starts Firebase on iOS: the first push or remote value would end the app.',
  ],
  [
    gradle.includes('shouldSentryAutoUploadGeneral = { -> return false }') &&
      xcode.split('SENTRY_DISABLE_AUTO_UPLOAD=true').length === 3,
    'Releases without a token for crash reports would end with an error, as their source maps find no taker.',
  ],
  [
    !/applesignin|associated-domains/.test(entitlements),
    'Builds for a simulator would ask for a certificate: these entitlements need one.',
  ],
  [
    !info.includes('NSMicrophoneUsageDescription'),
    'iOS would offer to ask for the microphone, which the app never uses.',
  ],
  [info.includes('NSUserTrackingUsageDescription'), 'iOS ends an app that asks for tracking without a text.'],
  [
    !/UIFileSharingEnabled<\/key>\s*<true\/>/.test(info) || storage.includes('.libraryDirectory'),
    'The Files app would show the app’s storage, with the session and the wallet’s shard: its patch is missing.',
  ],
  [
    !read(facebook).includes('didFinishLaunching'),
    'Facebook’s kit would start with each launch of an iPhone, unasked: its patch is missing.',
  ],
  [!idlePatches.length, `Changes native sources that are never compiled: ${idlePatches.join(', ')}.`],
];

const faults = rules.filter(([holds]) => !holds).map(([, why]) => why);
for (const fault of faults) console.error(fault);
for (const folder of ['android', 'ios']) {
  if (!kept.includes(folder)) rmSync(folder, { recursive: true, force: true });
}
process.exitCode = faults.length ? 1 : 0;
