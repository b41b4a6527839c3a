/*
 * Turns the restaurant's lists into id-to-title records for select fields, and finds a street or
 * departments from what was picked. Each record is built from pairs, so of two entries with the
 * same id the later title stays. Cities are sorted by weight, while the other lists keep the order
 * they came in.
 */
import type { SelectOptions } from '../../ui/forms/FormField';
import type { CityInfo, DeliveryDistrict, Department, Street } from '../types';

type Cities = Readonly<Record<string, CityInfo>>;

/** The cities that a guest can pick, in the restaurant's order. */
export const getCitiesForInput = (cities: Cities): SelectOptions =>
  Object.fromEntries(
    Object.values(cities)
      .sort((a, b) => a.weight - b.weight)
      .map(({ id, title }) => [id, title]),
  );

export const getDepartmentsForInput = (departments: readonly Department[]): SelectOptions =>
  Object.fromEntries(departments.map(({ ID, Name }) => [ID, Name]));

/**
 * A district whose `Active` is false or absent can't be picked.
 */
export const getDistrictsForInput = (districts: readonly DeliveryDistrict[]): SelectOptions =>
  Object.fromEntries(districts.filter(({ Active }) => Active).map(({ ID, Title }) => [ID, Title]));

export const getStreetsForInput = (streets: readonly Street[]): SelectOptions =>
  Object.fromEntries(streets.map(({ data, value }) => [data, value]));

/** The id of the street that the guest has typed. */
export const getStreetId = (name?: string | null, streets?: readonly Street[]): string | undefined =>
  streets?.find(({ value }) => value.toLowerCase() === name?.toLowerCase())?.data;

/** The departments that serve a city. Several districts may share one. */
export function cityDepartments(cities: Cities, cityId: string | number | null | undefined): Department[] {
  // The own-key check keeps an inherited name from passing for a city; an unknown or absent id
  // ends in an empty list.
  const city = cityId != null && Object.hasOwn(cities, cityId) ? cities[cityId] : undefined;
  const departments = new Map<string, Department>();
  for (const { Departments } of city?.districts ?? []) {
    for (const department of Departments) {
      // The first active department with an ID wins, and the map keeps the order of first meeting.
      if (department.Active && !departments.has(department.ID)) departments.set(department.ID, department);
    }
  }
  return [...departments.values()];
}
