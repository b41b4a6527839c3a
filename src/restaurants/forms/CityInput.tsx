import { useEffect, useEffectEvent, useMemo } from 'react';
import { useAppSelector } from '../../store/hooks';
import { citiesInfoSelector } from '../../store/selectors';
import type { FieldProps } from '../../ui/forms/FormField';
import { FormInput } from '../../ui/forms/FormInput';
import { optionLabel } from '../../ui/forms/selectOptions';
import { getCitiesForInput } from './inputOptions';

/** Picks one of the restaurant's cities. An only city is picked without asking. */
export function CityInput(field: FieldProps) {
  const cities = useAppSelector(citiesInfoSelector);
  const options = useMemo(() => getCitiesForInput(cities ?? {}), [cities]);
  const [city, another] = Object.entries(options);
  const isOnlyCity = city !== undefined && another === undefined;

  const pickOnlyCity = useEffectEvent(() => {
    if (isOnlyCity) field.onAutoSelect(field.name, ...city);
  });
  useEffect(() => pickOnlyCity(), []);

  return (
    <FormInput
      {...field}
      values={options}
      value={optionLabel(options, field.id)}
      editable={!isOnlyCity}
      autoFocus={false}
    />
  );
}
