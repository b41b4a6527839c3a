// The package's Android part is written for build tools that no longer exist; without it the service is reported as missing there.
module.exports = { dependencies: { 'mindbox-sdk': { platforms: { android: null } } } };
