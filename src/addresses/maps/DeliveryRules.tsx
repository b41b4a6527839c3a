/*
 * Draws a district's delivery prices from lines that are already worded. DeliveryRules drops the
 * lines without words and gives the rest to RulesList or to RulesTable, which gets the two cells
 * of each row from tableCells. Both mark the selected line in bold and use its text as the key, so
 * texts have to differ within a district.
 */
import { StyleSheet, Text, View } from 'react-native';
import { money } from '../../core/money';
import type { DeliveryRuleLine } from '../../restaurants/delivery/PriceService';
import { Theme } from '../../theme/Theme';
import { Divider } from '../../ui/forms/Divider';

interface DeliveryRulesProps {
  /** In the order of their sums. */
  priceRules?: readonly DeliveryRuleLine[];
  /** As a table, for a sheet of its own. */
  modal?: boolean;
}

/** What delivery costs in a district. The rule that holds for the cart is bold. */
export function DeliveryRules({ priceRules = [], modal = false }: DeliveryRulesProps) {
  // A rule that the next one replaces has no words.
  const lines = priceRules.filter(({ text }) => text);
  if (lines.length === 0) return null;
  return modal ? <RulesTable lines={lines} /> : <RulesList lines={lines} />;
}

/**
 * At least one line, each with words, because DeliveryRules returns early otherwise.
 */
interface LinesProps {
  lines: readonly DeliveryRuleLine[];
}

/**
 * Puts up to two summaries above the lines: rules from 500 for 150 and from 1500 for 0 give a
 * minimum of 500 and free delivery from 1500. Default rules get none. This relies on the lines
 * being in the order of their sums.
 */
function RulesList({ lines }: LinesProps) {
  const { minimumAmount, freeDeliveryAmount } = Theme.dictionary.order;
  const first = lines[0];
  // A single line is first and last at once, so one free rule from 500 gets both summaries.
  const last = lines.at(-1);
  return (
    <View>
      {first && !first.defaultRule && first.sumFrom > 0 && (
        <Text style={styles.text}>{`${minimumAmount} ${money(first.sumFrom)}`}</Text>
      )}
      {last && !last.defaultRule && last.deliveryPrice === 0 && (
        <Text style={styles.text}>{`${freeDeliveryAmount} ${money(last.sumFrom)}`}</Text>
      )}
      {lines.map(({ text, selected }) => (
        <Text key={text} style={[styles.text, selected && styles.selected]}>
          {text}
        </Text>
      ))}
    </View>
  );
}

const RulesTable = ({ lines }: LinesProps) =>
  lines.map((line) => {
    // Only lines with words are counted: of two rules from 0 the replaced one is gone, and the
    // other is drawn as the only one.
    const [condition, price] = tableCells(line, lines.length === 1);
    const style = [styles.text, line.selected && styles.selected];
    return (
      <View key={line.text}>
        <View style={styles.row}>
          <Text style={[style, styles.condition]}>{condition}</Text>
          <Text style={style}>{price}</Text>
        </View>
        {line.deliveryPrice !== 0 && <Divider />}
      </View>
    );
  });

/** From which sum on, and for how much. */
function tableCells(
  line: DeliveryRuleLine,
  isOnly: boolean,
): readonly [string | undefined, string | undefined] {
  const { whenOrderFrom, from, free } = Theme.dictionary.basic;
  const { text, sumFrom, deliveryPrice = 0, defaultRule } = line;
  // A default rule has a whole sentence and no condition. It has to be dealt with first: a missing
  // price counts as 0 below, and the sentence would give way to the words for free delivery.
  if (defaultRule) return ['', text];
  if (deliveryPrice === 0) return [`${whenOrderFrom} ${from} ${money(sumFrom)}`, free];
  // Among several rules the text is kept, since it also names the sum at which the rule ends. An
  // only rule has no such end, and its starting sum is enough.
  return [isOnly ? `${from} ${money(sumFrom)}` : text, money(deliveryPrice)];
}

const { fonts, sizes, uiColors } = Theme;

/**
 * The tests know the selected rule by its weight of 700.
 */
const styles = StyleSheet.create({
  text: { ...fonts.caption, color: uiColors.onCard },
  selected: { fontWeight: '700' },
  row: { flexDirection: 'row', justifyContent: 'space-between', paddingVertical: sizes.halfPadding },
  condition: { flexShrink: 1, marginRight: sizes.padding },
});
