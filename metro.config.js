const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The settings of a build are written into the transformed code, so code kept from a build with others must not be used.
config.cacheVersion = JSON.stringify(
  Object.entries(process.env)
    .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
    .sort(),
);

config.transformer.getTransformOptions = async (_entries, { dev, platform }) => {
  // Xcode lists what begins like this among its own warnings.
  if (!dev && platform !== 'web' && !process.env.EXPO_PUBLIC_SERVER_DOMAIN) {
    console.warn('warning: .env names no EXPO_PUBLIC_SERVER_DOMAIN, without which phones find no server');
  }
  // In browsers a module runs when something of it is first used, rather than all of them before the first screen.
  return { transform: { experimentalImportSupport: true, inlineRequires: platform === 'web' } };
};

// Cyrillic letters as they are: escaped, each takes six bytes of the first script instead of two.
const { minifierConfig } = config.transformer;
config.transformer.minifierConfig = {
  ...minifierConfig,
  output: { ...minifierConfig.output, ascii_only: false },
};

module.exports = config;
