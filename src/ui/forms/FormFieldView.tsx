import { type ComponentType, memo } from 'react';
import type { FieldHandle, FieldPosition, FieldProps, FormField } from './FormField';
import { FormInput } from './FormInput';

/** What the fields of a form ask of it. */
export interface FormActions
  extends Pick<
    FieldProps,
    'onValueChange' | 'onResetValue' | 'onAutoSelect' | 'onRequiredChange' | 'onFocus' | 'onBlur'
  > {
  keepHandle: (name: string, handle: FieldHandle | null) => void;
  keepPosition: (name: string, position: FieldPosition) => void;
  focusField: (name: string) => void;
}

interface FormFieldViewProps {
  field: FormField;
  /** Among the fields of the form, from 0. */
  position: number;
  /** The field that this one depends on. */
  parent: FormField | null;
  actions: FormActions;
}

/** Draws a field, and again only when it or the one that it depends on has changed. */
export const FormFieldView = memo(function FormFieldView({
  field: { component, dependOn: _dependOn, nextInput, returnKeyType = 'done', ...field },
  position,
  parent,
  actions: { keepHandle, keepPosition, focusField, ...actions },
}: FormFieldViewProps) {
  const Field: ComponentType<FieldProps> = component ?? FormInput;
  return (
    <Field
      {...field}
      {...actions}
      index={position}
      dependOn={parent}
      returnKeyType={returnKeyType}
      onRef={(handle) => keepHandle(field.name, handle)}
      onInputLayout={(layout) => keepPosition(field.name, layout)}
      onSubmitEditing={nextInput ? () => focusField(nextInput) : undefined}
    />
  );
});
