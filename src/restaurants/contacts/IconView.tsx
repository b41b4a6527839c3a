/*
 * Lays out an icon beside a title and the content under it, which is either plain lines or phone
 * numbers. The `phone` flag makes that choice and fixes the type of `description` with it. Plain
 * text goes through `Lines` to `TextLines`, while numbers go through `Phones` to `PhoneText`,
 * which decides whether they can be pressed.
 */
import { type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import { Theme } from '../../theme/Theme';
import { StaticImage } from '../../ui/widgets/StaticImage';
import { PhoneText } from './PhoneText';
import { TextLines } from './TextLines';

export interface PhoneEntry {
  number: string;
  comment?: string;
}

/**
 * `iconSize` replaces the default style of 24 by 24 as a whole, and without `iconColor` the icon
 * takes the primary colour.
 */
interface IconViewFrame {
  source: ImageSourcePropType;
  iconColor?: string;
  iconSize?: { width: number; height: number };
  /** Puts the icon at the middle of the text instead of its top. */
  iconCenter?: boolean;
  title: string;
}

/**
 * With `phone` left out or false, the description is text; with `phone: true` it must be a list of
 * entries, and it can't be omitted.
 */
export type IconViewProps = IconViewFrame &
  (
    | { phone?: false; description?: string | readonly string[] }
    | { phone: true; description: readonly PhoneEntry[] }
  );

/** An icon with a title and the lines under it. */
export function IconView(props: IconViewProps) {
  // `phone` and `description` stay on `props`, so that checking `props.phone` below narrows the
  // type of `props.description`.
  const { source, iconColor, iconSize, iconCenter, title } = props;
  return (
    <View style={[styles.row, iconCenter && styles.centred]}>
      <StaticImage source={source} color={iconColor ?? colors.primary} style={iconSize ?? styles.icon} />
      <View style={styles.text}>
        <Text style={styles.title}>{title}</Text>
        {props.phone ? <Phones entries={props.description} /> : <Lines description={props.description} />}
      </View>
    </View>
  );
}

/**
 * `[description].flat()` makes one list of a single string or of many. Blank lines are dropped
 * after trimming, so `['a', '  ', ' b']` shows as `a` and `b`.
 */
function Lines({ description = [] }: { description?: string | readonly string[] }) {
  const lines = [description].flat().map((line) => line.trim());
  return <TextLines lines={lines.filter(Boolean)} style={styles.line} />;
}

/**
 * A comment that merely repeats the number is left out. The key joins number and comment, so one
 * number may come twice with different comments.
 */
function Phones({ entries }: { entries: readonly PhoneEntry[] }) {
  return entries.map(({ number, comment }) => (
    <View key={`${number}${comment}`} style={styles.phone}>
      {comment && comment !== number && <Text style={fonts.caption}>{comment}</Text>}
      <PhoneText phone={number.trim()} style={styles.number} />
    </View>
  ));
}

const { colors, fonts, sizes } = Theme;

/**
 * Kept apart from the sheet because both the plain lines and the phone numbers build on it.
 */
const line = { ...fonts.description, color: fonts.title.color };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', width: '100%', paddingBottom: sizes.padding },
  centred: { alignItems: 'center' },
  icon: { width: 24, height: 24 },
  text: { flexShrink: 1, marginLeft: sizes.padding },
  title: { ...fonts.description, color: fonts.caption.color },
  line: { ...line, marginTop: 4, paddingRight: 70 },
  phone: { marginTop: 4, paddingRight: 70 },
  number: line,
});
