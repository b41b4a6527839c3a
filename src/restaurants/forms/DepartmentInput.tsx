import { useEffect, useEffectEvent } from 'react';
import { useAppSelector } from '../../store/hooks';
import { citiesInfoSelector } from '../../store/selectors';
import type { FieldProps } from '../../ui/forms/FormField';
import { FormInput } from '../../ui/forms/FormInput';
import { optionLabel } from '../../ui/forms/selectOptions';
import { cityDepartments, getDepartmentsForInput } from './inputOptions';

/**
 * Picks one of the departments of the city that the form has been given. There is nothing to see while there is
 * nothing to choose from: an only department is picked without asking, and a city without any needs none.
 */
export function DepartmentInput(field: FieldProps) {
  const { name, id, dependOn: city, onAutoSelect, onRequiredChange, onResetValue } = field;
  const cities = useAppSelector(citiesInfoSelector);
  const departments = cityDepartments(cities ?? {}, city?.id);
  const options = getDepartmentsForInput(departments);

  const followCity = useEffectEvent(() => {
    if (city?.id == null) return;
    onRequiredChange(name, departments.length > 0);
    const [only, another] = departments;
    if (only && !another) onAutoSelect(name, only.ID, only.Name);
    else if (id != null && optionLabel(options, id) === undefined) onResetValue(name);
  });
  // The form gives another object when the city has changed.
  useEffect(() => followCity(), [city]);

  if (departments.length < 2) return null;
  return <FormInput {...field} values={options} value={optionLabel(options, id)} />;
}
