/** Packages that ship modern modules, which the test runner's script engine can't load as they are. */
const transformed = [
  '(jest-)?react-native',
  '@react-native',
  'expo',
  '@expo',
  '@react-navigation',
  'standard-navigation',
  'react-redux',
  'redux',
  'reselect',
  'date-fns',
  'htmlparser2',
  'dom',
  'entities',
  'point-in-polygon',
  '@appmetrica',
  'mindbox-sdk',
  '@noble',
  'content-disposition',
];

const shared = {
  transformIgnorePatterns: [`/node_modules/(?!(${transformed.join('|')}))`],
  testPathIgnorePatterns: ['/node_modules/', '/e2e/', '/dist/'],
  setupFilesAfterEnv: ['<rootDir>/scripts/jestSetup.ts'],
};

const phone = {
  ...shared,
  setupFilesAfterEnv: ['<rootDir>/scripts/jestPhone.ts', ...shared.setupFilesAfterEnv],
};

module.exports = {
  // In ms. On a fresh machine the first test of a file waits for the transform of all that it draws.
  testTimeout: 30_000,
  projects: [
    // `name.web.test.ts` runs with the browser's version of each module, everything else as on an iPhone.
    { ...phone, displayName: 'phone', preset: 'jest-expo', testMatch: ['**/!(*.web).test.ts?(x)'] },
    { ...shared, displayName: 'web', preset: 'jest-expo/web', testMatch: ['**/*.web.test.ts?(x)'] },
    // And as on Android too, where the whole application runs.
    { ...phone, displayName: 'android', preset: 'jest-expo/android', testMatch: ['**/*.phone.test.ts?(x)'] },
  ],
};
