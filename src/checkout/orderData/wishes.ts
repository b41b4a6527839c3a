/**
 * The comment with the guest's wishes before it, a line for each.
 * @param known all wishes that may stand there already, also those that the guest has thought better of
 */
export function commentWith(comment: string, wishes: readonly string[], known: ReadonlySet<string>): string {
  const own = comment.split('\n').filter((line) => !known.has(line.trim()));
  return [...new Set(wishes), ...own].join('\n');
}
