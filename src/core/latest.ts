/** For questions of which the last one counts. Each call begins one, and gives what tells whether it still is the last. */
export function latest(): () => () => boolean {
  let begun = 0;
  return () => {
    begun += 1;
    const own = begun;
    return () => own === begun;
  };
}
