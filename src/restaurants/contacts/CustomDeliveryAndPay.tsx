/*
 * Shows the page that a restaurant describes in its settings: a table of working times, then three
 * blocks for conditions, variants and payment. The service hands over the whole description once,
 * and `WorkingTime` and `Block` only lay out their parts of it. A part without content takes no
 * place, so a partly filled description still gives a usable page.
 */
import { Fragment, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { AppConfigService } from '../../core/AppConfigService';
import { LegacyTheme } from '../../theme/LegacyTheme';
import { Theme } from '../../theme/Theme';
import { IconView } from './IconView';

/**
 * Taken from the service's method, so a change in the shape it returns shows up here as a type
 * error.
 */
type PageInfo = ReturnType<AppConfigService['getCustomDeliveryScreenInfo']>;

/** Delivery times, terms and ways to pay, as the restaurant has written them itself. */
export function CustomDeliveryAndPay() {
  // The initializer runs on mount only, so later renders keep the same description. Changed
  // settings show after the page is mounted anew.
  const [info] = useState(() => AppConfigService.getInstance().getCustomDeliveryScreenInfo());
  return (
    <View style={styles.page}>
      {info.workingTime && <WorkingTime rows={info.workingTime} />}
      <Block block={info.deliveryCondition} />
      <Block block={info.deliveryVariants} />
      <Block block={info.payment} />
    </View>
  );
}

/**
 * `sort` has two uses: it orders the rows and is the number printed in the coloured circle.
 */
function WorkingTime({ rows }: { rows: NonNullable<PageInfo['workingTime']> }) {
  // Sorting works in place, so it is done on a copy; the original array belongs to the state
  // above. Rows with `sort` 3, 1, 2 come out as 1, 2, 3, and equal ones keep their given order.
  const ordered = [...rows].sort((a, b) => a.sort - b.sort);
  // The divider goes before each row but the first, so three rows get two dividers and none hangs
  // at an edge.
  return (
    <View>
      <Text style={styles.title}>{Theme.dictionary.delivery.screen.title}</Text>
      {ordered.map(({ sort, color, title, value }, index) => (
        <Fragment key={`${sort}${title}`}>
          {index > 0 && <View style={styles.divider} />}
          <View style={styles.row}>
            <View style={[styles.circle, { backgroundColor: color }]}>
              <Text style={styles.number}>{sort}</Text>
            </View>
            <Text style={styles.label}>{title}</Text>
            <Text style={styles.value}>{value}</Text>
          </View>
        </Fragment>
      ))}
    </View>
  );
}

/**
 * Disappears only when both the title and the rows are missing; a title alone still shows. Row
 * titles serve as React keys, so they should differ within a block.
 */
function Block({ block: { title, data } }: { block: PageInfo['payment'] }) {
  if (!title && data.length === 0) return null;
  return (
    <View>
      <Text style={styles.title}>{title}</Text>
      {data.map((row) => (
        <IconView
          key={row.title}
          source={LegacyTheme.icons.delivery[row.icon]}
          title={row.title}
          description={row.description}
        />
      ))}
    </View>
  );
}

const { colors, fonts } = Theme;

/**
 * The circle's radius is half its side, 13 of 26, and has to follow when the size changes.
 */
const styles = StyleSheet.create({
  page: { padding: 15, gap: 30 },
  title: { ...fonts.bigTitle, marginBottom: 15 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 8 },
  divider: { height: 1, backgroundColor: colors.onBackground10 },
  circle: { width: 26, height: 26, borderRadius: 13, alignItems: 'center', justifyContent: 'center' },
  number: { ...fonts.description, fontWeight: 'bold', color: 'white' },
  label: { ...fonts.description, flex: 1 },
  value: { ...fonts.title, fontWeight: '500', fontSize: 15 },
});
