import manifest from '../../package.json';

/** What this application is built from, for support staff. */
export const PackageManifest = {
  ...manifest,
  /** The package's own; it is never published. Releases are told apart by `VersionInfo`. */
  version: '0.0.1',
};
