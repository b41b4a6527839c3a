/*
 * Draws a one-line field whose label shrinks and moves up on focus or when there is text, and
 * which can carry a list of suggestions below it. The text belongs to the parent: it comes in as
 * `value` and goes out through `onChangeText`, while focus, label state and last measured position
 * are kept here. Two levels from `useLevel` turn that state into movement, one for the label and
 * one for the focus. A layout must have been measured against `rootRef` before `focus` has a
 * position to hand to `onFocus`.
 */
import { type Ref, type RefObject, useImperativeHandle, useRef, useState } from 'react';
import {
  Animated,
  type LayoutRectangle,
  type StyleProp,
  StyleSheet,
  Text,
  TextInput,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native';
import { Theme } from '../../theme/Theme';
import { getTimingAnimation, useLevel } from '../animations';
import { Icon } from '../widgets/Icon';
import { Loader } from '../widgets/Loader';
import { browserInput } from './browserInput';
import { type Suggestion, SuggestTextField } from './SuggestTextField';

/**
 * Shared by the row and the label's box, so a lowered label is centred on the text and stays there
 * when suggestions make the frame taller.
 */
const ROW_HEIGHT = 56;
/** What a prefix or the search icon takes from the text's row. */
const TEXT_SHIFT = 25;

const moveQuickly: typeof getTimingAnimation = (value, toValue, useNativeDriver) =>
  getTimingAnimation(value, toValue, useNativeDriver, { duration: 100 });

export interface TextFieldHandle {
  focus: () => void;
  blur: () => void;
}

export interface TextFieldProps
  extends Pick<
    TextInputProps,
    'inputMode' | 'keyboardType' | 'returnKeyType' | 'onSubmitEditing' | 'maxLength' | 'readOnly'
  > {
  /**
   * Works through whichever input ref is in use, the caller's `inputRef` or the field's own.
   */
  ref?: Ref<TextFieldHandle>;
  label?: string;
  /**
   * The field keeps no copy, so a parent that ignores `onChangeText` leaves the text as it was.
   */
  value?: string;
  onChangeText?: (text: string) => void;
  /**
   * Only adds the asterisk to the label; nothing is checked here.
   */
  required?: boolean;
  /** Colours the frame by the text's length, once the guest has been in the field. */
  minLength?: number;
  /**
   * Blocks touches on the whole frame, suggestions included, and takes the input out of the tab
   * order.
   */
  disabled?: boolean;
  /** Fixed text before the guest's own. */
  prefix?: string;
  rightIcon?: string;
  /** Turns the field into a search with a list below it. */
  suggests?: readonly Suggestion[];
  /** The suggestions are on their way. */
  loading?: boolean;
  /**
   * Without it the list isn't drawn, even when there are suggestions.
   */
  onSuggestPress?: (suggestion: Suggestion) => void;
  /** Shown while the field is empty and has the focus. */
  focusPlaceholder?: string;
  autofocus?: boolean;
  /** Tells where in the view of `rootRef` the field stands. */
  onFocus?: (y?: number, x?: number) => void;
  onBlur?: () => void;
  /**
   * Without it `onFocus` gets no coordinates, and `onLayout` gets a rectangle relative to the
   * direct parent.
   */
  rootRef?: RefObject<View | null>;
  onLayout?: (rectangle: LayoutRectangle) => void;
  inputRef?: RefObject<TextInput | null>;
  style?: StyleProp<ViewStyle>;
}

/** A field of one line, whose label makes room for the text. */
export function TextField({
  ref,
  label,
  value = '',
  onChangeText,
  required,
  minLength,
  disabled,
  prefix,
  rightIcon,
  suggests,
  loading,
  onSuggestPress,
  focusPlaceholder,
  autofocus,
  onFocus,
  onBlur,
  rootRef,
  onLayout,
  inputRef,
  style,
  ...inputProps
}: TextFieldProps) {
  const frame = useRef<View>(null);
  const ownInput = useRef<TextInput>(null);
  // The caller's ref wins, and `ownInput` then stays empty, so code here must go through `input`.
  const input = inputRef ?? ownInput;
  useImperativeHandle(ref, () => ({
    focus: () => input.current?.focus(),
    blur: () => input.current?.blur(),
  }));

  const [isFocused, setIsFocused] = useState(false);
  // Never goes back to false, so the frame keeps its length colour after the focus has left.
  const [wasFocused, setWasFocused] = useState(false);
  const lastLayout = useRef<LayoutRectangle>(undefined);

  /** Once up, the label comes down only when the guest leaves the field empty. */
  const [isLabelUp, setIsLabelUp] = useState(value !== '');
  // Setting state while drawing makes React draw again at once, before anything is shown. The
  // check of `isLabelUp` ends this after one round. It also raises the label when the parent fills
  // in a text without any focus.
  if (!isLabelUp && (isFocused || value !== '')) setIsLabelUp(true);
  // It changes a text's size, which the native driver can't.
  const labelProgress = useLevel(isLabelUp, moveQuickly);
  // Drives transforms only: the scale of the search icon and the sideways shift of the text.
  const focusProgress = useLevel(isFocused, moveQuickly, true);

  const focus = () => {
    setIsFocused(true);
    setWasFocused(true);
    onFocus?.(lastLayout.current?.y, lastLayout.current?.x);
  };
  const blur = () => {
    setIsFocused(false);
    onBlur?.();
    // `isFocused` has to fall in the same batch, or the check during drawing would raise the label
    // again. `value` is the one last drawn.
    if (!value) setIsLabelUp(false);
  };

  // The layout event gives a position within the direct parent, which says little in a nested
  // form. With a root the frame is measured against it instead, and the rounded result is kept for
  // the next focus.
  const reportLayout = (rectangle: LayoutRectangle) => {
    const root = rootRef?.current;
    if (!root) {
      onLayout?.(rectangle);
      return;
    }
    frame.current?.measureLayout(root, (x, y, width, height) => {
      lastLayout.current = {
        x: Math.round(x),
        y: Math.round(y),
        width: Math.round(width),
        height: Math.round(height),
      };
      onLayout?.(lastLayout.current);
    });
  };

  // Maps the label's progress to any range, so that text, label and font size move in step.
  // Halfway, the text is 3.5 points down and the label 6.5 up.
  const along = (from: number, to: number) =>
    labelProgress.interpolate({ inputRange: [0, 1], outputRange: [from, to] });
  const contentDown = { transform: [{ translateY: along(0, 7) }] };
  // The text makes room for what stands before it. A search goes from 0 to 25 with the focus. A
  // prefix with a text is visible without focus too, so its range is 25 to 25 and nothing moves;
  // with an empty value it goes from 0 to 25.
  const textShift =
    prefix === undefined && suggests === undefined
      ? 0
      : focusProgress.interpolate({
          inputRange: [0, 1],
          outputRange: [prefix !== undefined && value ? TEXT_SHIFT : 0, TEXT_SHIFT],
        });
  // With a `minLength` of 3, "ab" gives the error colour and "abc" the success colour. It comes
  // last in the frame's styles and so overrides the border of `disabled` and of `style`.
  const lengthColor = minLength !== undefined &&
    wasFocused && { borderColor: value.length >= minLength ? colors.success : colors.error };

  // The label is drawn after the input and lies over it, so it lets touches through; otherwise a
  // press on it would not reach the input.
  return (
    <View
      ref={frame}
      onLayout={(event) => reportLayout(event.nativeEvent.layout)}
      pointerEvents={disabled ? 'none' : 'auto'}
      style={[styles.frame, style, disabled && styles.disabled, lengthColor]}
    >
      <View style={styles.row}>
        <Animated.View style={[styles.content, contentDown]}>
          {suggests && (
            <Animated.View style={[styles.leading, { transform: [{ scale: focusProgress }] }]}>
              {loading ? (
                <Loader size={18} style={styles.searching} />
              ) : (
                <Icon name="ios-search" size={18} color={fonts.caption.color} />
              )}
            </Animated.View>
          )}
          {prefix !== undefined && (value || isFocused) && (
            <View style={styles.leading}>
              <Text style={fonts.title}>{prefix}</Text>
            </View>
          )}
          <Animated.View style={[styles.content, { transform: [{ translateX: textShift }] }]}>
            <TextInput
              {...inputProps}
              ref={input}
              value={value}
              onChangeText={onChangeText}
              onFocus={focus}
              onBlur={blur}
              accessibilityLabel={label}
              autoFocus={autofocus}
              editable={!disabled}
              tabIndex={disabled || inputProps.readOnly ? -1 : undefined}
              placeholder={isFocused ? focusPlaceholder : undefined}
              placeholderTextColor={fonts.placeholder.color}
              // A browser would lay a list of its own over the suggestions.
              autoComplete={suggests ? 'off' : undefined}
              autoCorrect={false}
              spellCheck={false}
              blurOnSubmit={false}
              keyboardAppearance={lightTheme ? 'light' : 'dark'}
              selectionColor={uiColors.button}
              cursorColor={uiColors.button}
              style={[styles.input, rightIcon !== undefined && styles.inputBeforeIcon]}
            />
          </Animated.View>
        </Animated.View>
        <Animated.View style={[styles.label, { transform: [{ translateY: along(0, -13) }] }]}>
          <Animated.Text
            numberOfLines={1}
            style={[fonts.caption, { fontSize: along(fonts.caption.fontSize, fonts.caption.fontSize - 3) }]}
          >
            {label}
            {required && <Text style={styles.required}>*</Text>}
            {isFocused &&
              minLength !== undefined &&
              minLength > 1 &&
              ` (${Theme.dictionary.address.minLength.replace('<COUNT>', String(minLength))})`}
          </Animated.Text>
        </Animated.View>
        {rightIcon !== undefined && (
          <View style={styles.rightIcon}>
            <Icon name={rightIcon} size={18} color={disabled ? fonts.caption.color : undefined} />
          </View>
        )}
      </View>
      <SuggestTextField suggests={suggests} onSuggestPress={onSuggestPress} />
    </View>
  );
}

/**
 * Read only when a field is drawn, after the module has run, so it may stand below the component.
 */
const { colors, fonts, lightTheme, radius, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  frame: {
    borderRadius: radius.card,
    backgroundColor: colors.background,
    borderWidth: 1,
    borderColor: colors.background,
    overflow: 'hidden',
  },
  disabled: { opacity: 0.37, borderColor: uiColors.divider },
  row: { height: ROW_HEIGHT },
  content: { ...StyleSheet.absoluteFill },
  input: { ...fonts.title, flex: 1, padding: sizes.padding, ...browserInput },
  inputBeforeIcon: { marginRight: TEXT_SHIFT },
  leading: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: sizes.padding,
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  searching: { flexGrow: 0, flexBasis: 'auto', transform: [{ scale: 0.7 }] },
  label: {
    position: 'absolute',
    top: 0,
    left: sizes.padding,
    right: sizes.padding,
    height: ROW_HEIGHT,
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  required: { color: colors.error, fontSize: 14 },
  rightIcon: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: sizes.padding,
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
