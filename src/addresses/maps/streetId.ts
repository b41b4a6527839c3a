import { AppConfigService } from '../../core/AppConfigService';
import type { Street } from '../../restaurants/types';

/** The id of the street in the city's list, or nothing when it isn't there. */
export function findStreetId(name: string, streets: readonly Street[]): string | null {
  const find = AppConfigService.getInstance().disableStrictStreet ? findLoosely : findByName;
  return find(name, streets)?.data ?? null;
}

const findByName = (name: string, streets: readonly Street[]) =>
  streets.find(({ value }) => sameName(value) === sameName(name));

const sameName = (name: string) => name.toLowerCase().trim();

/** The shortest street whose words all stand somewhere in the name: "Садовая" for "Малая Садовая улица" too. */
function findLoosely(name: string, streets: readonly Street[]): Street | undefined {
  const squeezed = name.replaceAll(' ', '').toLowerCase();
  const isNamed = (street: string) =>
    street
      .toLowerCase()
      .replace('.', '')
      .split(' ')
      .every((word) => squeezed.includes(word));
  return [...streets]
    .sort((a, b) => a.value.length - b.value.length)
    .find(({ value }) => value && (value === name || isNamed(value)));
}
