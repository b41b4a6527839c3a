/**
 * Names that the default icon family has given up, without their "ios-" or "md-". Screens and the server's
 * configuration still use them.
 */
const successors = new Map([
  ['clock', 'time'],
  ['contact', 'person-circle'],
  ['contacts', 'people'],
  ['done-all', 'checkmark-done'],
  ['fastforward', 'play-forward'],
  ['hand', 'hand-left'],
  ['heart-empty', 'heart-outline'],
  ['lock', 'lock-closed'],
  ['microphone', 'mic'],
  ['more', 'ellipsis-horizontal'],
  ['paper', 'newspaper'],
  ['photos', 'images'],
  ['pin', 'location'],
  ['qr-scanner', 'qr-code'],
  ['redo', 'arrow-redo'],
  ['reorder', 'reorder-three'],
  ['reverse-camera', 'camera-reverse'],
  ['rewind', 'play-back'],
  ['share-alt', 'arrow-redo'],
  ['stats', 'stats-chart'],
  ['swap', 'swap-horizontal'],
  ['switch', 'toggle'],
  ['undo', 'arrow-undo'],
  ['unlock', 'lock-open'],
]);

/** What the default family calls a glyph today. */
export function currentGlyphName(name: string): string {
  const [, style, base] = /^(ios|md)-(.+)$/.exec(name) ?? [];
  if (!base) return name;
  // The "ios" arrows had no shaft.
  if (style === 'ios' && /^arrow-(back|forward|up|down)$/.test(base)) return base.replace('arrow', 'chevron');
  return successors.get(base) ?? base.replace('arrow-round-', 'arrow-');
}
