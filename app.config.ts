import { existsSync, readdirSync } from 'node:fs';
import { copyFile, mkdir } from 'node:fs/promises';
import { join } from 'node:path';
import type { ExpoConfig } from 'expo/config';
import {
  AndroidConfig,
  CodeGenerator,
  withAndroidManifest,
  withAndroidStyles,
  withDangerousMod,
  withMainActivity,
} from 'expo/config-plugins';
import client from './client/app.json';
import { version } from './package.json';

/** The push service's settings of this client. Without both files a phone build has no push messages and no analytics. */
const firebase = { android: './client/google-services.json', ios: './client/GoogleService-Info.plist' };
const hasFirebase = existsSync(firebase.android) && existsSync(firebase.ios);

/** Their licences may lie beside them. */
const fonts = (existsSync('./client/fonts') ? readdirSync('./client/fonts') : [])
  .filter((file) => /\.(ttf|otf)$/.test(file))
  .map((file) => `./client/fonts/${file}`);

const { build, splash, locationReason, ...app } = client;

const config: ExpoConfig = {
  ...app,
  version,
  platforms: ['ios', 'android', 'web'],
  orientation: 'default',
  web: { ...app.web, bundler: 'metro', output: 'single' },
  android: {
    ...app.android,
    versionCode: build,
    permissions: ['POST_NOTIFICATIONS'],
    // The template asks for the right to draw over other applications, which only developers' builds need.
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW'],
    // A backup would take the guest's session out of the phone.
    allowBackup: false,
    ...(hasFirebase && { googleServicesFile: firebase.android }),
  },
  ios: {
    ...app.ios,
    buildNumber: String(build),
    userInterfaceStyle: app.ios.userInterfaceStyle as 'light' | 'dark',
    supportsTablet: true,
    infoPlist: {
      // What iOS itself writes on a screen, such as "Paste" and "Done", is in one of these, and not in English.
      CFBundleDevelopmentRegion: client.web.lang,
      CFBundleLocalizations: ['ru', 'uk'],
      LSApplicationQueriesSchemes: ['itms-apps'],
      // Each screen chooses the letters that can be read on it.
      UIViewControllerBasedStatusBarAppearance: true,
      ...(hasFirebase && { UIBackgroundModes: ['remote-notification'] }),
    },
    ...(hasFirebase && {
      googleServicesFile: firebase.ios,
      entitlements: { 'aps-environment': 'production' },
    }),
  },
  plugins: [
    ['expo-splash-screen', splash],
    ['expo-font', { fonts }],
    [
      'expo-location',
      {
        locationWhenInUsePermission: locationReason,
        // Never asked for. Each would bring a purpose of its own, in English.
        locationAlwaysAndWhenInUsePermission: false,
        locationAlwaysPermission: false,
        motionUsagePermission: false,
      },
    ],
    [
      'expo-build-properties',
      {
        android: { manifestQueries: { intent: [{ action: 'VIEW', data: { scheme: 'market' } }] } },
        ios: { useFrameworks: 'static', forceStaticLinking: ['RNFBApp', 'RNFBAnalytics', 'RNFBMessaging'] },
      },
    ],
    ...(hasFirebase ? ['@react-native-firebase/app', '@react-native-firebase/messaging'] : []),
  ],
};

/** Android fills the shape of a notification's icon with one colour. Of the application's own it would make a disc. */
function withNotificationIcon(application: ExpoConfig): ExpoConfig {
  const withPicture = withDangerousMod(application, [
    'android',
    async (project) => {
      const folder = join(project.modRequest.platformProjectRoot, 'app/src/main/res/drawable-xxxhdpi');
      await mkdir(folder, { recursive: true });
      await copyFile('./client/images/app/notification.png', join(folder, 'notification_icon.png'));
      return project;
    },
  ]);
  return withAndroidManifest(withPicture, (project) => {
    const { addMetaDataItemToMainApplication, getMainApplicationOrThrow } = AndroidConfig.Manifest;
    addMetaDataItemToMainApplication(
      getMainApplicationOrThrow(project.modResults),
      'com.google.firebase.messaging.default_notification_icon',
      '@drawable/notification_icon',
      'resource',
    );
    return project;
  });
}

/**
 * From Android 15 on the system breaks lines by the ink of the letters, where the toolkit has measured their advance: in
 * some fonts a text's last word would have no room, and not be drawn.
 */
function withMeasuredLines(application: ExpoConfig): ExpoConfig {
  return withAndroidStyles(application, (project) => {
    const { assignStylesValue, getAppThemeGroup } = AndroidConfig.Styles;
    project.modResults = assignStylesValue(project.modResults, {
      add: true,
      parent: getAppThemeGroup(),
      name: 'android:useBoundsForWidth',
      value: 'false',
      targetApi: '35',
    });
    return project;
  });
}

/**
 * Android 12 and 13 hand the splash screen to an application that wants to fade it out by itself. It would stay over
 * everything when the guest has turned to another application meanwhile, so there the system removes it.
 */
function withSplashScreenEnd(application: ExpoConfig): ExpoConfig {
  return withMainActivity(application, (project) => {
    project.modResults.contents = CodeGenerator.mergeContents({
      src: project.modResults.contents,
      newSrc: '    if (Build.VERSION.SDK_INT in 31..33) splashScreen.clearOnExitAnimationListener()',
      tag: 'splash-screen-end',
      anchor: /super\.onCreate\(null\)/,
      offset: 1,
      comment: '    //',
    }).contents;
    return project;
  });
}

export default withSplashScreenEnd(withMeasuredLines(hasFirebase ? withNotificationIcon(config) : config));
