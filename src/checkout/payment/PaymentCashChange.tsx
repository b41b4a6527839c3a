import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, type ScrollView, StyleSheet, Text, TextInput, View } from 'react-native';
import { globals } from '../../core/globals';
import { useNativeDriver } from '../../platform/animation';
import { keepCaret } from '../../platform/caret';
import { Pressable } from '../../platform/Pressable';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { Theme } from '../../theme/Theme';
import { textButtonStyles } from '../../ui/buttons/TextButton';
import { browserInput } from '../../ui/text/browserInput';
import { CardView } from '../../ui/widgets/CardView';
import { Icon } from '../../ui/widgets/Icon';
import { onChangeChange } from '../orderData/actions';
import { reportBeforeOrder } from '../orderData/changes';
import { paymentCashChangeSelector } from '../orderData/selectors';

/** In ms. */
const APPEARING = 500;
const GOING = 300;

const MOST_DIGITS = 5;

interface PaymentCashChangeProps {
  /** The view whose content the card stands in: it scrolls to the card when that has come. */
  scrollRef: RefObject<ScrollView | null>;
  /** The restaurant doesn't take the order without it. */
  isRequired: boolean;
  isInputInvalid: boolean;
  /** The guest pays in cash. */
  needChange: boolean;
}

/** The note that the courier must bring change for. */
export function PaymentCashChange({
  scrollRef,
  isRequired,
  isInputInvalid,
  needChange,
}: PaymentCashChangeProps) {
  const dispatch = useAppDispatch();
  const stored = useAppSelector(paymentCashChangeSelector);
  const [lastStored, setLastStored] = useState(stored);
  const [text, setText] = useState(stored);
  /** The answer to an earlier note mustn't take away what the guest is typing now. */
  const [isTyping, setIsTyping] = useState(false);
  if (lastStored !== stored) {
    setLastStored(stored);
    if (!isTyping) setText(stored);
  }
  const report = () => {
    setIsTyping(false);
    // Also the one that was there before: another may be on its way to the server.
    if (isTyping || text !== stored) dispatch(onChangeChange(text));
  };
  const reportLast = useEffectEvent(() => needChange && report());
  useEffect(() => reportBeforeOrder(() => reportLast()), []);

  const top = useRef(0);
  const [presence] = useState(() => new Animated.Value(0));
  const [isHere, setIsHere] = useState(needChange);
  useEffect(() => {
    if (needChange) setIsHere(true);
    const animation = Animated.timing(presence, {
      toValue: needChange ? 1 : 0,
      duration: needChange ? APPEARING : GOING,
      useNativeDriver,
    });
    animation.start(({ finished }) => {
      if (!finished) return;
      if (needChange) scrollRef.current?.scrollTo({ y: top.current - sizes.padding });
      else setIsHere(false);
    });
    return () => animation.stop();
  }, [needChange, presence, scrollRef]);

  const input = useRef<TextInput>(null);
  if (!needChange && !isHere) return null;

  const edit = (typed: string) => {
    keepCaret(input, typed, text);
    setIsTyping(true);
    const digits = typed.replace(/\D/g, '');
    // A longer sum isn't taken: cut, it would be another one.
    if (digits.length <= MOST_DIGITS) setText(digits === '0' ? '' : digits);
  };
  const pulse = presence.interpolate({ inputRange: [0, 0.6, 1], outputRange: [0.97, 1.02, 1] });
  const { basic, input: inputTexts, payments } = Theme.dictionary;
  return (
    <View
      onLayout={({ nativeEvent }) => {
        top.current = nativeEvent.layout.y;
      }}
    >
      <CardView style={{ opacity: presence, transform: [{ scale: pulse }] }}>
        <Pressable
          accessible={false}
          tabIndex={-1}
          onPress={() => input.current?.focus()}
          style={styles.card}
        >
          {isRequired && (
            <View style={styles.row}>
              {!stored && <Icon name="alert-circle-outline" size={14} color={colors.error} />}
              <Text style={[fonts.caption, (isInputInvalid || !stored) && styles.error]}>
                {inputTexts.requiredField}
              </Text>
            </View>
          )}
          <View style={styles.row}>
            <Text style={fonts.title}>{payments.needChange}</Text>
            <TextInput
              ref={input}
              value={text}
              onChangeText={edit}
              onBlur={report}
              accessibilityLabel={payments.needChange}
              keyboardType="number-pad"
              returnKeyType="done"
              placeholder={isRequired ? undefined : '0'}
              placeholderTextColor={fonts.placeholder.color}
              style={styles.input}
            />
            {!isInputInvalid && <Text style={fonts.title}>{globals.currency.main.sign}</Text>}
            <Text style={[textButtonStyles.underlined, styles.alter]}>{basic.alter.toUpperCase()}</Text>
          </View>
        </Pressable>
      </CardView>
    </View>
  );
}

const { colors, fonts, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  card: { gap: sizes.smallPadding, padding: sizes.padding },
  row: { flexDirection: 'row', alignItems: 'center', gap: sizes.smallPadding },
  error: { color: colors.error },
  input: {
    ...fonts.title,
    width: 54,
    paddingVertical: sizes.smallPadding,
    textAlign: 'right',
    borderBottomWidth: 1,
    borderColor: uiColors.divider,
    ...browserInput,
  },
  alter: { marginLeft: 'auto' },
});
