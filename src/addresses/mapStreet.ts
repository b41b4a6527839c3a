/** The names that the map knows of a place. */
interface PlaceNames {
  readonly streets: readonly string[];
  readonly districts: readonly string[];
  readonly localities: readonly string[];
}

/** What a delivery district wants left out of the street lines of its addresses. */
interface StreetLineOptions {
  readonly isClearLocalityInComponent: boolean;
  readonly isClearLocalityIfThereIsAStreet: boolean;
  readonly isClearDistrictIfThereIsAStreet: boolean;
  readonly isOnlyLastDistrict: boolean;
  readonly isClearStreetInComponent: boolean;
  /** The word for a street, which some names begin with. */
  readonly streetPrefix: string;
}

/** The server takes no longer line. */
const LONGEST = 60;

/** The street line of a place on the map, as the restaurant's server takes it. */
export function clearMapAddressStreet(
  { streets, districts, localities }: PlaceNames,
  options: StreetLineOptions,
): string {
  const hasStreet = streets.length > 0;
  const parts = streets.map((street) =>
    (options.isClearStreetInComponent ? street.replace(options.streetPrefix, '') : street).trim(),
  );
  if (!hasStreet || !options.isClearDistrictIfThereIsAStreet) {
    parts.push(...(options.isOnlyLastDistrict ? districts.slice(-1) : districts));
  }
  const isLocalityNamed = options.isClearLocalityIfThereIsAStreet
    ? !hasStreet
    : !options.isClearLocalityInComponent;
  if (isLocalityNamed) parts.push(...localities);

  const line = parts.filter(Boolean).join(', ');
  return line.length > LONGEST ? line.slice(0, LONGEST) : line.replace(/\s{2,}/g, ' ').trim();
}
