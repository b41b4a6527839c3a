import type { ComponentType } from 'react';
import type { KeyboardTypeOptions, StyleProp, TextInputProps, TextStyle } from 'react-native';

/**
 * What may be picked, by key. Keys that are whole numbers come first and in their order, as in any record; the
 * others keep the order in which they were added. A picked key is a text.
 */
export type SelectOptions = Readonly<Record<string, string>>;

/** Describes one field of a form, for the screen that fills it in and for the rows that show it. */
export interface FormField {
  readonly name: string;
  /** Fields are shown and checked by it, lowest first. */
  readonly index: number;
  readonly label?: string;
  /** Of a select field: the text of the choice. */
  readonly value?: string | null;
  /** Of a select field: the key of the choice. 0 is one. */
  readonly id?: string | number | null;
  readonly placeholder?: string;
  readonly required?: boolean;
  /** Picked from a list instead of typed. */
  readonly select?: boolean;
  /** The list, unless the field's component has one of its own. */
  readonly values?: SelectOptions;
  /** The list is too short to be searched. */
  readonly hideSearch?: boolean;
  /** Draws an entry of the list in place of its label. */
  readonly selectItemComponent?: ComponentType<SelectItemProps>;
  /** The field that this one's component needs to know. */
  readonly dependOn?: string;
  /** Stands in place of `FormInput`. */
  readonly component?: ComponentType<FieldProps>;
  readonly keyboardType?: KeyboardTypeOptions;
  readonly maxLength?: number;
  readonly multiline?: boolean;
  readonly numberOfLines?: number;
  readonly returnKeyType?: 'next' | 'done';
  /** Where the return key leads. */
  readonly nextInput?: string | null;
  readonly autoFocus?: boolean;
  readonly editable?: boolean;
  /** Says what is wrong with the value; null when nothing is. */
  readonly validator?: (value: string | null | undefined) => string | null;

  // Only for rows

  /** Shown while nothing is picked. */
  readonly unselectedValue?: string;
  /** The value lacks its country code. */
  readonly isPhone?: boolean;
  /** The row ends in a button, or in an arrow when the button has no text. */
  readonly button?: boolean;
  readonly buttonText?: string;
  /** The row can't be pressed. */
  readonly buttonDisabled?: boolean;
}

/** The fields by their names. */
export type Form = Readonly<Record<string, FormField>>;

export interface SelectItemProps {
  /** The entry's key. */
  item: string;
  data: SelectOptions;
  style: StyleProp<TextStyle>;
}

export interface SelectValue {
  id: string | number | null | undefined;
  value: string | undefined;
}

/** What was filled in, by field: a choice as its key and text, anything else as it was typed. */
export type FormValues = Readonly<Record<string, string | null | undefined | SelectValue>>;

/** What a form is opened with. */
export interface FormScreenParams {
  form: Form;
  /** Called once, with a form that has passed all checks. */
  saveForm?(values: FormValues): void;
  /** In place of the usual word. */
  saveButtonText?: string;
}

declare module '../../navigation/routeParams' {
  interface ScreenParams {
    Form: FormScreenParams;
  }
}

export interface FieldHandle {
  /** Opens the list of a select field. */
  focus: () => void;
  /** Its list has closed. */
  regainFocus?: () => void;
  /** The guest saves the form: the last chance to report a value. */
  settle?: () => void;
}

/** In whole points, within the scrolled fields. */
export interface FieldPosition {
  top: number;
  bottom: number;
  height: number;
}

/** What the form gives to the component of a field. */
export interface FieldProps extends Omit<FormField, 'component' | 'dependOn' | 'nextInput'> {
  /** The field that this one depends on. Another object means that it has changed. */
  dependOn: FormField | null;
  onRef: (handle: FieldHandle | null) => void;
  onInputLayout: (position: FieldPosition) => void;
  /** A text leaves the field's `id` alone; a record, or null, sets both. */
  onValueChange: (name: string, value: string | Partial<SelectValue> | null) => void;
  onResetValue: (name: string) => void;
  /** Picks an entry without asking the guest. */
  onAutoSelect: (name: string, id: string, label: string) => void;
  /** Whether the form can't be saved without the field. */
  onRequiredChange: (name: string, isRequired: boolean) => void;
  /** For a select field with what there is to pick, which opens the list. */
  onFocus: (name: string, options?: SelectOptions) => void;
  onBlur: () => void;
  onSubmitEditing: TextInputProps['onSubmitEditing'];
}
