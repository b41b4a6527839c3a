import { type Ref, type RefObject, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, Text, TextInput, type TextInputProps, View } from 'react-native';
import { getHexOpacity } from '../../theme/opacity';
import { Theme } from '../../theme/Theme';
import { browserInput } from '../../ui/text/browserInput';
import type { TextFieldHandle } from '../../ui/text/TextField';
import { useLoginSizes } from './LoginLayout';

/** What the screen gives to the field that it is about. */
export interface LoginFieldProps {
  ref?: Ref<TextFieldHandle>;
  value: string;
  onChange: (text: string) => void;
  onSubmit: () => void;
}

interface FrameProps extends Omit<LoginFieldProps, 'onChange'>, Omit<TextInputProps, 'ref' | 'value'> {
  /** Stands before the guest's own text. */
  prefix?: string;
  inputRef?: RefObject<TextInput | null>;
}

/** The one field of a screen that signs a guest in, in large letters. */
export function LoginField({ ref, prefix, inputRef, onSubmit, style, ...settings }: FrameProps) {
  const ownInput = useRef<TextInput>(null);
  const input = inputRef ?? ownInput;
  useImperativeHandle(ref, () => ({
    focus: () => input.current?.focus(),
    blur: () => input.current?.blur(),
  }));
  const [isFocused, setIsFocused] = useState(false);
  const { fontSize } = useLoginSizes();
  return (
    <View style={[styles.frame, isFocused && styles.active]}>
      {prefix && <Text style={[styles.text, { fontSize }]}>{prefix}</Text>}
      <TextInput
        {...settings}
        ref={input}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        onSubmitEditing={onSubmit}
        submitBehavior="submit"
        placeholderTextColor={getHexOpacity(colors.onBackground, 20)}
        keyboardAppearance={lightTheme ? 'light' : 'dark'}
        selectionColor={uiColors.button}
        cursorColor={uiColors.button}
        style={[styles.text, styles.input, { fontSize }, style]}
      />
    </View>
  );
}

const { colors, fonts, lightTheme, radius, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: sizes.halfPadding,
    paddingHorizontal: sizes.padding,
    borderWidth: 1,
    borderColor: uiColors.divider,
    borderRadius: radius.card,
    backgroundColor: uiColors.card,
  },
  active: { borderColor: getHexOpacity(colors.onBackground, 35) },
  text: { ...fonts.title, color: uiColors.onCard },
  input: { flex: 1, minWidth: 0, paddingHorizontal: 0, paddingVertical: sizes.padding, ...browserInput },
});
