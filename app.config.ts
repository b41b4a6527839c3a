import type { ExpoConfig } from 'expo/config';

const config: ExpoConfig = {
  name: 'Zelvo',
  slug: 'zelvo',
  version: '602.6.0',
  platforms: ['ios', 'android', 'web'],
  web: { bundler: 'metro', output: 'single' },
  android: { package: 'app.zelvo.demo' },
  ios: { bundleIdentifier: 'app.zelvo.demo' },
};
export default config;
