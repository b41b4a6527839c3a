/**
 * The order's comment with the guest's wishes before it, each once and on a line of its own.
 * @param written the wishes that an earlier try has put there; those given up since are taken out
 */
export function commentWithWishes(
  comment: string,
  wishes: readonly string[],
  written: readonly string[],
): string {
  if (wishes.length + written.length === 0) return comment;
  const own = comment.split('\n').filter((line) => !wishes.includes(line) && !written.includes(line));
  return [...new Set(wishes), ...own].join('\n').trim();
}
