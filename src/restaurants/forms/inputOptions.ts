import type { SelectOptions } from '../../ui/forms/FormField';
import type { CityInfo, Department } from '../types';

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

/** The departments that serve a city. Several districts may share one. */
export function cityDepartments(cities: Cities, cityId: string | number | null | undefined): Department[] {
  const city = cityId != null && Object.hasOwn(cities, cityId) ? cities[cityId] : undefined;
  const departments = new Map<string, Department>();
  for (const { Departments } of city?.districts ?? []) {
    for (const department of Departments) {
      if (department.Active && !departments.has(department.ID)) departments.set(department.ID, department);
    }
  }
  return [...departments.values()];
}
