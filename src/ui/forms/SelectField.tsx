import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { focusView } from '../../platform/focus';
import { Pressable } from '../../platform/Pressable';
import { Theme } from '../../theme/Theme';
import { Icon } from '../widgets/Icon';
import { FieldBox } from './FieldBox';
import type { FormInputProps } from './FormInput';
import { optionLabel } from './selectOptions';

/** A field that opens a list. */
export function SelectField({
  name,
  value,
  id,
  values,
  onFocus,
  onRef,
  autoFocus,
  inputStyle,
  ...look
}: FormInputProps) {
  const { editable = true, label } = look;
  const text = value || (values && optionLabel(values, id));
  const surface = useRef<View>(null);
  const open = () => {
    if (editable) onFocus?.(name, values);
  };
  useImperativeHandle(onRef, () => ({ focus: open, regainFocus: () => focusView(surface.current) }));
  const openAtFirst = useEffectEvent(() => {
    if (autoFocus) open();
  });
  useEffect(() => openAtFirst(), []);

  return (
    <FieldBox
      {...look}
      isLabelUp={Boolean(text) || look.prefix !== undefined}
      labelJumps
      surface={(box) => (
        <Pressable
          ref={surface}
          role="combobox"
          aria-expanded={false}
          accessibilityLabel={[label, text].filter(Boolean).join(': ')}
          disabled={!editable}
          onPress={open}
          style={styles.surface}
        >
          {box}
        </Pressable>
      )}
    >
      <Text numberOfLines={1} style={[styles.text, !editable && styles.locked, inputStyle]}>
        {text}
      </Text>
      {editable && (
        <View style={styles.arrow}>
          <Icon name="chevron-down" size="small" color={fonts.caption.color} />
        </View>
      )}
    </FieldBox>
  );
}

const { fonts, radius, uiColors } = Theme;

const styles = StyleSheet.create({
  // Seen while a keyboard has led the focus here.
  surface: { borderRadius: radius.card, outlineColor: uiColors.button },
  text: { ...fonts.title, flex: 1, paddingBottom: 4 },
  locked: { color: fonts.caption.color },
  /** Halfway up the box, and not only beside the text. */
  arrow: { position: 'absolute', right: 0, top: -15, bottom: 0, justifyContent: 'center' },
});
