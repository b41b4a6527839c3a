/** A six-digit hex colour with an opacity in per cent, for example "#0000001A". */
export function getHexOpacity(color: string, percent = 10): string {
  const alpha = Math.round((percent * 255) / 100);
  return color + alpha.toString(16).toUpperCase().padStart(2, '0');
}
