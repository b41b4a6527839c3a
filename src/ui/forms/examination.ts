import type { Form, FormField, FormValues } from './FormField';

export interface Complaint {
  field: FormField;
  /** What is wrong with the value; nothing when there is none. */
  message?: string;
}

/** The fields as the guest sees them. */
export const inOrder = (form: Form): FormField[] => Object.values(form).sort((a, b) => a.index - b.index);

/** The first field that keeps the form from being saved. */
export function findComplaint(form: Form): Complaint | undefined {
  for (const field of inOrder(form)) {
    if (field.required && !isFilled(field)) return { field };
    const message = field.required && field.select ? null : field.validator?.(checkedValue(field));
    if (message != null) return { field, message };
  }
  return undefined;
}

function isFilled({ select, id, editable, value }: FormField): boolean {
  if (!select) return Boolean(value?.trim());
  // The guest can't pick anything in a field that is locked; its text will do.
  return id != null || (editable === false && Boolean(value));
}

const checkedValue = ({ required, id, value }: FormField) => (!required && id ? String(id) : value);

export const collectValues = (form: Form): FormValues =>
  Object.fromEntries(
    Object.entries(form).map(([name, { select, id, value }]) => [
      name,
      select ? { id, value: value?.trim() } : value,
    ]),
  );
