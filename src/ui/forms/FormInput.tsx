import { type Ref, useImperativeHandle, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, TextInput, type TextInputProps, type TextStyle } from 'react-native';
import { keepCaret } from '../../platform/caret';
import { Pressable } from '../../platform/Pressable';
import { useWindowSize } from '../../platform/screenSize';
import { Theme } from '../../theme/Theme';
import { browserInput, growingInput } from '../text/browserInput';
import { cleanEmail } from './AppValidator';
import { FieldBox, type FieldLook } from './FieldBox';
import type { FieldHandle, FieldProps, SelectOptions } from './FormField';
import { SearchMark } from './SearchMark';
import { SelectField } from './SelectField';

export interface FormInputProps
  extends FieldLook,
    Pick<
      TextInputProps,
      | 'autoFocus'
      | 'keyboardType'
      | 'maxLength'
      | 'multiline'
      | 'numberOfLines'
      | 'returnKeyType'
      | 'onSubmitEditing'
    > {
  name: string;
  value?: string | null;
  /** Shown while the field is empty and has the focus. */
  placeholder?: string;
  /** The value is picked from `values`, by `id`. */
  select?: boolean;
  id?: FieldProps['id'];
  values?: SelectOptions;
  onValueChange?: (name: string, text: string) => void;
  onFocus?: (name: string, options?: SelectOptions) => void;
  onBlur?: () => void;
  onRef?: Ref<FieldHandle>;
  /** Looks like a search. */
  search?: boolean;
  inputStyle?: StyleProp<TextStyle>;
}

/** A field of a form, typed or picked. */
export function FormInput(props: FormInputProps) {
  return props.select ? <SelectField {...props} /> : <TypedField {...props} />;
}

function TypedField({
  name,
  value,
  placeholder,
  onValueChange,
  onFocus,
  onBlur,
  onRef,
  search,
  inputStyle,
  autoFocus,
  keyboardType,
  maxLength,
  multiline,
  numberOfLines = 1,
  returnKeyType,
  onSubmitEditing,
  ...look
}: FormInputProps) {
  const input = useRef<TextInput>(null);
  const focus = () => input.current?.focus();
  useImperativeHandle(onRef, () => ({ focus: () => input.current?.focus() }), []);
  const text = value ?? '';
  const [isFocused, setIsFocused] = useState(false);
  const quarterOfWindow = useWindowSize().height / 4;
  const { editable = true, label, prefix, success } = look;

  const field = (
    <TextInput
      ref={input}
      value={text}
      onChangeText={(typed) => {
        keepCaret(input, typed, text);
        onValueChange?.(name, keyboardType === 'email-address' ? cleanEmail(typed) : typed);
      }}
      onFocus={() => {
        setIsFocused(true);
        onFocus?.(name);
      }}
      onBlur={() => {
        setIsFocused(false);
        onBlur?.();
      }}
      accessibilityLabel={label}
      editable={editable}
      tabIndex={editable ? undefined : -1}
      autoFocus={autoFocus}
      keyboardType={keyboardType}
      maxLength={maxLength}
      multiline={multiline}
      numberOfLines={numberOfLines}
      returnKeyType={returnKeyType}
      onSubmitEditing={onSubmitEditing}
      // The form leads to the next field by itself; without this the keyboard would go down between the two.
      submitBehavior={multiline ? 'newline' : onSubmitEditing ? 'submit' : 'blurAndSubmit'}
      placeholder={isFocused ? placeholder : undefined}
      placeholderTextColor={fonts.placeholder.color}
      autoCorrect={false}
      autoComplete="off"
      keyboardAppearance={lightTheme ? 'light' : 'dark'}
      selectionColor={uiColors.button}
      style={[
        styles.input,
        { maxHeight: quarterOfWindow },
        multiline && { minHeight: numberOfLines * LINE_HEIGHT + 4, textAlignVertical: 'top' },
        multiline && growingInput,
        prefix !== undefined && styles.afterPrefix,
        !editable && styles.locked,
        success && styles.beforeMark,
        inputStyle,
      ]}
    />
  );
  return (
    <FieldBox
      {...look}
      isActive={isFocused && editable}
      isLabelUp={isFocused || text !== '' || prefix !== undefined}
      surface={(box) => (
        // Takes presses beside the text. It is no control of its own, to keyboards and screen readers neither.
        <Pressable accessible={false} tabIndex={-1} disabled={!editable} onPress={focus}>
          {box}
        </Pressable>
      )}
    >
      {search ? <SearchMark isShown={isFocused}>{field}</SearchMark> : field}
    </FieldBox>
  );
}

const { fonts, lightTheme, sizes, uiColors } = Theme;

const LINE_HEIGHT = 20;

const styles = StyleSheet.create({
  input: { ...fonts.title, flex: 1, padding: 0, paddingBottom: 4, ...browserInput },
  afterPrefix: { marginLeft: 4 },
  locked: { color: fonts.caption.color },
  beforeMark: { paddingRight: 2 * sizes.padding },
});
