import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, Text, TextInput, type TextInputProps, View } from 'react-native';
import { keepCaret } from '../../platform/caret';
import { Pressable } from '../../platform/Pressable';
import { getHexOpacity } from '../../theme/opacity';
import { Theme } from '../../theme/Theme';
import { browserInput } from '../../ui/text/browserInput';
import { reportBeforeOrder } from '../orderData/changes';

/** In ms, after the last key. */
const REST = 300;

interface ChequeInputProps extends Pick<TextInputProps, 'keyboardType' | 'placeholder'> {
  /** As the server holds it. */
  value: string;
  label: string;
  /** Stands before the guest's own text. */
  prefix?: string;
  validator: (text: string) => boolean;
  /** What the guest sees of a text. `previous` is what he saw before he edited it. */
  mapToMask?: (text: string, previous: string) => string;
  /** Hears whole addresses only. A text that is none is reported as empty. */
  onChange: (text: string) => void;
}

const asItIs = (text: string) => text;

/** Where the receipt goes. */
export function ChequeInput({
  value,
  label,
  prefix,
  validator,
  mapToMask = asItIs,
  onChange,
  ...inputProps
}: ChequeInputProps) {
  const held = mapToMask(value, '');
  const [text, setText] = useState(held);
  const [lastHeld, setLastHeld] = useState(held);
  const [edits, setEdits] = useState(0);
  if (lastHeld !== held) {
    setLastHeld(held);
    // A field that the guest has emptied waits for another address.
    if (!text && edits === 0) setText(held);
  }

  const isValid = validator(text);
  const pending = useRef<ReturnType<typeof setTimeout>>(undefined);
  const report = useEffectEvent(() => {
    clearTimeout(pending.current);
    const address = isValid ? text : '';
    if (address !== held) onChange(address);
  });
  useEffect(() => {
    if (edits > 0) pending.current = setTimeout(() => report(), REST);
    return () => clearTimeout(pending.current);
  }, [edits]);
  // Also what the server has refused before.
  useEffect(() => reportBeforeOrder(() => report()), []);

  const input = useRef<TextInput>(null);
  const edit = (typed: string) => {
    keepCaret(input, typed, text);
    setText(mapToMask(typed, text));
    setEdits(edits + 1);
  };
  // An address that the server hasn't taken isn't good yet.
  const color = isValid && text === held ? colors.success : colors.error;
  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      onPress={() => input.current?.focus()}
      style={[styles.box, { borderColor: getHexOpacity(color, 50) }]}
    >
      <Text style={fonts.caption}>{`${label}*`}</Text>
      <View style={styles.row}>
        {prefix && <Text style={fonts.title}>{prefix}</Text>}
        <TextInput
          {...inputProps}
          ref={input}
          value={text}
          onChangeText={edit}
          onBlur={() => setEdits(edits + 1)}
          accessibilityLabel={label}
          placeholderTextColor={fonts.placeholder.color}
          autoCapitalize="none"
          autoCorrect={false}
          style={styles.input}
        />
      </View>
    </Pressable>
  );
}

const { colors, fonts, radius, sizes } = Theme;

const styles = StyleSheet.create({
  box: {
    gap: sizes.smallPadding,
    paddingVertical: sizes.halfPadding,
    paddingHorizontal: sizes.padding,
    borderWidth: 1,
    borderRadius: radius.card,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: sizes.smallPadding },
  input: { ...fonts.title, flex: 1, minWidth: 0, padding: 0, minHeight: 24, ...browserInput },
});
