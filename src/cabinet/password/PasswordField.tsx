/*
 * Shows a text field for a password with an eye button beside it that uncovers the text. The text
 * belongs to the parent, which gets each change and the return key; kept here are just whether it
 * is hidden and whether the field has the focus. The field asks for the focus when it is mounted.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { LONGEST_PASSWORD } from '../../auth/passwordLength';
import { focusMovingField } from '../../platform/focus';
import { Theme } from '../../theme/Theme';
import { IconButton } from '../../ui/buttons/IconButton';
import { browserInput } from '../../ui/text/browserInput';

interface PasswordFieldProps
  extends Pick<TextInputProps, 'value' | 'onChangeText' | 'onSubmitEditing' | 'returnKeyType'> {
  /**
   * Isn't drawn here: it names the field for screen readers.
   */
  label: string;
}

/** Takes a new password, which the guest may look at. */
export function PasswordField({ label, ...input }: PasswordFieldProps) {
  // Belongs to the mounted field, so the next step starts hidden again even if the guest uncovered
  // this one.
  const [isHidden, setIsHidden] = useState(true);
  const [isFocused, setIsFocused] = useState(false);
  const field = useRef<TextInput>(null);
  // The ref is set before effects run, so the input is there. It is still sliding into place at
  // that moment.
  useEffect(() => focusMovingField(field.current), []);
  const { hidePassword, showPassword } = Theme.dictionary.cabinet;
  // The parent's props are spread first, so the settings below them win. blurOnSubmit is off to
  // keep the keyboard open after the return key: a refused password can be corrected at once. The
  // eye's icon and label name what a press will do, not the present state.
  return (
    <View style={[styles.box, isFocused && styles.focused]}>
      <TextInput
        {...input}
        ref={field}
        accessibilityLabel={label}
        secureTextEntry={isHidden}
        maxLength={LONGEST_PASSWORD}
        autoCapitalize="none"
        autoComplete="new-password"
        autoCorrect={false}
        spellCheck={false}
        blurOnSubmit={false}
        onFocus={() => setIsFocused(true)}
        onBlur={() => setIsFocused(false)}
        keyboardAppearance={lightTheme ? 'light' : 'dark'}
        selectionColor={uiColors.button}
        cursorColor={uiColors.button}
        style={styles.input}
      />
      <IconButton
        iconName={isHidden ? 'md-eye' : 'md-eye-off'}
        iconSize={24}
        iconColor={fonts.caption.color}
        scale={1}
        containerSize={44}
        accessibilityLabel={isHidden ? showPassword : hidePassword}
        onPress={() => setIsHidden(!isHidden)}
      />
    </View>
  );
}

const { fonts, lightTheme, radius, sizes, uiColors } = Theme;

/**
 * Focus changes the border's colour and not its width, so nothing shifts. minWidth lets the input
 * get narrower than a browser's default width, which would push the eye out of the box.
 */
const styles = StyleSheet.create({
  box: {
    width: 250,
    height: 50,
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderColor: uiColors.divider,
    borderRadius: radius.card,
    backgroundColor: uiColors.card,
  },
  focused: { borderColor: fonts.caption.color },
  input: {
    ...fonts.title,
    flex: 1,
    minWidth: 0,
    height: '100%',
    paddingLeft: sizes.padding,
    ...browserInput,
  },
});
