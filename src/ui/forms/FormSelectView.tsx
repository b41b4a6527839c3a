import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { Animated, FlatList, StyleSheet, Text, View } from 'react-native';
import { useNativeDriver } from '../../platform/animation';
import { leadByArrows } from '../../platform/focus';
import { dismissKeyboard } from '../../platform/keyboard';
import { IsLeaving } from '../../platform/Pressable';
import { screenSize } from '../../platform/screenSize';
import { Theme } from '../../theme/Theme';
import { PressSurface } from '../buttons/PressSurface';
import { KeyboardSpacer } from '../text/KeyboardSpacer';
import { INPUT_HEIGHT } from './FieldBox';
import type { FormField, SelectOptions } from './FormField';
import { FormInput } from './FormInput';
import { keyboardDismissMode } from './keyboardDismissal';
import { findOptions, optionLabel } from './selectOptions';

/** In ms. The list is gone when both have passed since it was asked to close. */
export const CLOSE_SELECT_ANIMATION_DURATION = 200;
export const CLOSE_SELECT_ANIMATION_DELAY = 200;

const OPEN_TIME = 300;

export interface FormSelectHandle {
  closeSelect: () => void;
}

interface FormSelectViewProps {
  ref?: Ref<FormSelectHandle>;
  inputName: string;
  data: SelectOptions;
  label?: string;
  /** Where on the screen the field stands that the list rises from. */
  inputY?: number;
  hideSearch?: boolean;
  placeholder?: string;
  /** Draws an entry in place of its label. */
  selectInputComponent?: FormField['selectItemComponent'];
  /** Called when the list has closed after a pick. */
  onSelect: (name: string, key: string, label: string) => void;
  /** Called at the press. */
  onSelectItemPress: () => void;
}

/** Lies over a form and lets the guest pick what a field of it says. */
export function FormSelectView({
  ref,
  inputName,
  data,
  label,
  inputY,
  hideSearch,
  placeholder,
  selectInputComponent: SelectItem,
  onSelect,
  onSelectItemPress,
}: FormSelectViewProps) {
  const [search, setSearch] = useState('');
  const [picked, setPicked] = useState<string>();
  const [isLeaving, setIsLeaving] = useState(false);

  // 0 closed, 1 hides the form, 2 open.
  const [progress] = useState(() => new Animated.Value(0));
  const move = (toValue: number, duration: number, delay = 0) =>
    Animated.timing(progress, { toValue, duration, delay, useNativeDriver }).start();
  const closeSelect = () => {
    setIsLeaving(true);
    dismissKeyboard();
    move(0, CLOSE_SELECT_ANIMATION_DURATION, CLOSE_SELECT_ANIMATION_DELAY);
  };
  useImperativeHandle(ref, () => ({ closeSelect }));

  const options = useRef<View>(null);
  const whole = useRef<View>(null);
  const report = useRef<ReturnType<typeof setTimeout>>(undefined);
  const open = useEffectEvent(() => {
    move(2, OPEN_TIME);
    if (hideSearch) dismissKeyboard();
    const stopArrows = leadByArrows(hideSearch ? options.current : whole.current, Boolean(hideSearch));
    return () => {
      stopArrows();
      clearTimeout(report.current);
    };
  });
  useEffect(() => open(), []);

  const pick = (key: string) => {
    const text = optionLabel(data, key) ?? '';
    onSelectItemPress();
    setPicked(text);
    closeSelect();
    report.current = setTimeout(
      () => onSelect(inputName, key, text),
      CLOSE_SELECT_ANIMATION_DURATION + CLOSE_SELECT_ANIMATION_DELAY,
    );
  };

  const between = (closed: number, open: number) =>
    progress.interpolate({ inputRange: [0, 2], outputRange: [closed, open] });
  const opacity = progress.interpolate({ inputRange: [0, 1, 2], outputRange: [0, 1, 1] });

  return (
    <View ref={whole} style={styles.whole}>
      <IsLeaving value={isLeaving}>
        <Animated.View style={[styles.backdrop, { opacity }]} />
        <Animated.View
          style={[
            styles.search,
            { transform: [{ translateY: between(inputY || sizes.padding, sizes.padding) }] },
          ]}
        >
          <FormInput
            search
            boxStyle={styles.searchBox}
            autoFocus={!hideSearch}
            name={inputName}
            label={label}
            editable={!hideSearch}
            placeholder={Theme.dictionary.basic.search}
            value={picked ?? (hideSearch ? placeholder : search)}
            onValueChange={(_name, text) => setSearch(text)}
          />
        </Animated.View>
        <Animated.View
          ref={options}
          style={[
            styles.options,
            { transform: [{ translateY: between(screenSize().height, sizes.padding) }] },
          ]}
        >
          <FlatList
            data={findOptions(data, search)}
            keyExtractor={(key) => key}
            keyboardShouldPersistTaps="handled"
            keyboardDismissMode={keyboardDismissMode}
            contentContainerStyle={styles.list}
            ListEmptyComponent={<Text style={styles.noMatch}>{Theme.dictionary.forms.noMatchFound}</Text>}
            renderItem={({ item }) => (
              <PressSurface onPress={() => pick(item)} hitSlop={0} style={styles.option}>
                {SelectItem ? (
                  <SelectItem item={item} data={data} style={fonts.description} />
                ) : (
                  <Text style={fonts.description}>{optionLabel(data, item)}</Text>
                )}
              </PressSurface>
            )}
          />
          <KeyboardSpacer />
        </Animated.View>
      </IsLeaving>
    </View>
  );
}

const { colors, fonts, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  whole: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: uiColors.card },
  // Open, it stands lower by the padding, and then ends with the screen.
  options: { ...StyleSheet.absoluteFill, top: INPUT_HEIGHT, bottom: sizes.padding },
  list: { paddingTop: sizes.padding / 2, paddingBottom: sizes.padding },
  option: { padding: sizes.padding, paddingLeft: sizes.padding + 8 },
  noMatch: { ...fonts.description, margin: sizes.padding, textAlign: 'center' },
  searchBox: { backgroundColor: colors.background },
  // Stands before the options, so that the keyboard leads from it to them.
  search: { zIndex: 1, position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: uiColors.card },
});
