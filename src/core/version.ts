import { VersionInfo } from '../../client/settings';

const FIRST_BUILD = 0.01;

/** The version as a number, to compare with those that the server names: 60206.01. */
export const getCurrentVersion = (): number =>
  VersionInfo.sourceVersion + (VersionInfo.versionBuild ?? FIRST_BUILD);

/** The version as people read it: 602.06, and 602.06(2) for its second build. */
export function getCurrentVersionString(): string {
  const source = String(VersionInfo.sourceVersion);
  const build = Math.round((VersionInfo.versionBuild ?? FIRST_BUILD) * 100);
  return `${source.slice(0, 3)}.${source.slice(3)}${build > 1 ? `(${build})` : ''}`;
}
