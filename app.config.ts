import type { ExpoConfig } from 'expo/config';

import { readSettings } from './config/readSettings.ts';

const settings = readSettings(process.env);
const violet = '#7335C0';

// An open Xcode doesn't see what a terminal exports. Its archive for the store would speak to the local backend.
if (process.env.ACTION === 'install' && !settings.ORVE_API.startsWith('https:')) {
  throw new Error('An archive needs services with https addresses. Write its settings into .env.');
}

/** The Apple team that signs. Without one, builds for development run in simulators only. */
const appleTeamId = process.env.APPLE_TEAM_ID || undefined;
const isForSimulators = !appleTeamId && settings.APP_ENV === 'sbx';

const faces = [
  ['Light', 300, 'normal'],
  ['Regular', 400, 'normal'],
  ['Medium', 500, 'normal'],
  ['SemiBold', 600, 'normal'],
  ['Bold', 700, 'normal'],
  ['Italic', 400, 'italic'],
  ['MediumItalic', 500, 'italic'],
  ['SemiBoldItalic', 600, 'italic'],
] as const;
const fontFile = (name: string) => `./assets/fonts/Inter-${name}.ttf`;
/** Android finds a face by family and weight only when both are declared; the files' own names stay in use too. */
const androidFonts = [
  {
    fontFamily: 'Inter',
    fontDefinitions: faces.map(([name, weight, style]) => ({ path: fontFile(name), weight, style })),
  },
  ...faces.map(([name]) => fontFile(name)),
];

/** Why the app asks, as iOS shows it beside its own question. Android shows nothing of the kind. */
const reasons = {
  en: {
    NSCameraUsageDescription:
      'Take photos for your posts, your profile and identity checks, and scan QR codes.',
    NSPhotoLibraryUsageDescription: 'Choose photos and videos for your posts and your profile.',
    NSPhotoLibraryAddUsageDescription: 'Save pictures to your photos.',
    // Without this permission Facebook doesn't tell iPhone apps who a member is.
    NSUserTrackingUsageDescription:
      'Facebook tells this app who you are only if you allow this. It is used for signing in, and for nothing else.',
  },
  vi: {
    NSCameraUsageDescription: 'Chụp ảnh cho bài viết, hồ sơ và việc xác minh danh tính, và quét mã QR.',
    NSPhotoLibraryUsageDescription: 'Chọn ảnh và video cho bài viết và hồ sơ của bạn.',
    NSPhotoLibraryAddUsageDescription: 'Lưu ảnh vào thư viện ảnh của bạn.',
    NSUserTrackingUsageDescription:
      'Facebook chỉ cho ứng dụng biết bạn là ai khi bạn cho phép. Quyền này chỉ dùng để đăng nhập.',
  },
};

/** Schemes of other apps that this one asks for. */
const askedSchemes = [settings.CHAT_URL_SCHEME, 'metamask', 'mailto', 'tel'];

const config: ExpoConfig = {
  name: settings.APP_NAME,
  slug: 'talvimo',
  version: settings.APP_VERSION,
  scheme: settings.URL_SCHEME,
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './assets/images/appIcon.png',
  platforms: ['ios', 'android', 'web'],
  locales: { vi: { ios: reasons.vi } },
  ios: {
    bundleIdentifier: settings.APP_GROUP_PACKAGE_NAME_ANDROID,
    appleTeamId,
    supportsTablet: false,
    usesAppleSignIn: true,
    associatedDomains: [`applinks:${settings.SELF_DOMAIN}`],
    googleServicesFile: process.env.GOOGLE_SERVICES_IOS ?? './config/firebase/GoogleService-Info.plist',
    entitlements: { 'com.apple.security.application-groups': [settings.APP_GROUP_PACKAGE_NAME_IOS] },
    infoPlist: {
      ITSAppUsesNonExemptEncryption: false,
      // iOS answers for this app's own scheme only if it is named too: by it, links to the web site open here.
      LSApplicationQueriesSchemes: [settings.URL_SCHEME, ...askedSchemes],
      CFBundleLocalizations: ['en', 'vi'],
      // Members find saved recovery keys in the system's app for files. It shows the whole folder of documents,
      // so nothing else may lie there: see the patch of react-native-mmkv.
      UIFileSharingEnabled: true,
      LSSupportsOpeningDocumentsInPlace: true,
      ...reasons.en,
    },
  },
  android: {
    package: settings.APP_GROUP_PACKAGE_NAME_ANDROID,
    // Its store takes a version only under a higher number than the one before.
    versionCode: settings.APP_VERSION.split('.').reduce((code, part) => code * 1000 + Number(part), 0),
    googleServicesFile: process.env.GOOGLE_SERVICES_ANDROID ?? './config/firebase/google-services.json',
    adaptiveIcon: {
      foregroundImage: './assets/images/adaptiveForeground.png',
      monochromeImage: './assets/images/adaptiveMonochrome.png',
      backgroundColor: violet,
    },
    permissions: ['INTERNET', 'POST_NOTIFICATIONS', 'CAMERA', 'VIBRATE'],
    // Libraries or Expo's template ask for these; the app has no use for them.
    blockedPermissions: [
      'RECORD_AUDIO',
      'SYSTEM_ALERT_WINDOW',
      'com.google.android.gms.permission.AD_ID',
      ...['ATTRIBUTION', 'AD_ID', 'CUSTOM_AUDIENCE', 'TOPICS'].map((name) => `ACCESS_ADSERVICES_${name}`),
    ],
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        data: [{ scheme: 'https', host: settings.SELF_DOMAIN }],
        category: ['BROWSABLE', 'DEFAULT'],
      },
    ],
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/images/favicon.png', lang: 'en' },
  // What several screens share comes with the first of them, and not with the first page.
  experiments: { chunking: { mode: 'granular' }, reactCompiler: true },
  plugins: [
    ...(isForSimulators ? ['./plugins/ios-simulators.js'] : []), // the first one runs last
    ['expo-build-properties', { ios: { useFrameworks: 'static' } }],
    [
      'expo-splash-screen',
      { image: './assets/images/splash.png', imageWidth: 62, backgroundColor: '#612CA3' },
    ],
    // Sets up icons and rights only: package.json keeps its native module out of the app.
    [
      'expo-notifications',
      {
        icon: './assets/images/notificationIcon.png',
        color: violet,
        mode: settings.APP_ENV === 'sbx' ? 'development' : 'production',
        enableBackgroundRemoteNotifications: true,
      },
    ],
    [
      'expo-media-library',
      {
        granularPermissions: ['photo', 'video'],
      },
    ],
    ['react-native-permissions', { iosPermissions: ['Camera', 'PhotoLibrary', 'AppTrackingTransparency'] }],
    ['expo-secure-store', { faceIDPermission: false, configureAndroidBackup: false }],
    './plugins/android-backups.js',
    './plugins/android-priority.js',
    './plugins/android-intents.js',
    'expo-apple-authentication',
    // Both languages are written from left to right, also on a phone whose own isn't.
    ['expo-localization', { supportsRTL: false }],
    'expo-web-browser',
    [
      'expo-font',
      { ios: { fonts: faces.map(([name]) => fontFile(name)) }, android: { fonts: androidFonts } },
    ],
    'expo-image',
    ['expo-video', { supportsBackgroundPlayback: false, supportsPictureInPicture: false }],
    // reCAPTCHA needs static frameworks, with which Firebase can't come as Swift packages.
    ['@react-native-firebase/app', { ios: { disableSPM: true } }],
    './plugins/firebase-configure.js',
    './plugins/licences.js',
    './plugins/android-desugaring.js',
    ['expo-camera', { recordAudioAndroid: false, microphonePermission: false }],
    [
      './plugins/visible-apps.js',
      { packages: [settings.APP_CHAT_PACKAGE_NAME_ANDROID], schemes: askedSchemes },
    ],
    ['./plugins/android-shared-user.js', { id: settings.APP_SHARED_USER_ANDROID }],
    '@react-native-firebase/messaging',
    ['./plugins/google-sign-in.js', { isWanted: Boolean(settings.ORVE_GOOGLE_CLIENT_ID) }],
    [
      'react-native-fbsdk-next',
      {
        appID: settings.FACEBOOK_APP_ID || '0',
        clientToken: settings.FACEBOOK_CLIENT_TOKEN || 'unset',
        displayName: settings.APP_NAME,
        scheme: `fb${settings.FACEBOOK_APP_ID || '0'}`,
        isAutoInitEnabled: false,
        autoLogAppEventsEnabled: false,
        advertiserIDCollectionEnabled: false,
      },
    ],
    // SENTRY_ORG and SENTRY_PROJECT name them to the builds that send their source maps.
    [
      '@sentry/react-native',
      { organization: '', project: '', disableAutoUpload: !process.env.SENTRY_AUTH_TOKEN },
    ],
  ],
  // What is left empty says nothing.
  extra: Object.fromEntries(Object.entries(settings).filter(([, value]) => value)),
};

export default config;
