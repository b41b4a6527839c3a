import type { Form, FormField, FormValues } from './FormField';

function withValue(field: FormField, value: FormValues[string]): FormField {
  if (value === null || value === undefined) return field;
  return typeof value === 'object' ? { ...field, ...value } : { ...field, value };
}

/** A form that begins with what has been filled in before. */
export const withValues = (form: Form, values: FormValues | null): Form =>
  values
    ? Object.fromEntries(Object.entries(form).map(([name, field]) => [name, withValue(field, values[name])]))
    : form;
