/*
 * Holds the styles for the page laid out from configuration, built from the theme's fonts and
 * spacing. The entries `default`, `bold`, `italic` and `warning` are looked up by the style name
 * of a text element, so they must keep the names that the element reader accepts.
 */
import { StyleSheet } from 'react-native';
import { Theme } from '../../../theme/Theme';

/**
 * Used as a least height, not a fixed one, so that a row can grow with its text.
 */
const DELIVERY_CONTACTS_ROW_HEIGHT = 26;

/**
 * The dot's diameter; half of it, 10, is the radius that makes the square a circle.
 */
const DOT = 20;

const { fonts, sizes } = Theme;

/**
 * The common base of the default, bold and italic texts: the caption font in the description's
 * colour.
 */
const plainText = { ...fonts.caption, color: fonts.description.color };

/**
 * `firstSection` is applied on top of `section` and takes away only the top padding, as the page
 * already has its own.
 */
export const deliveryContactsStyle = StyleSheet.create({
  page: { padding: sizes.padding },
  pageError: { ...fonts.error, padding: sizes.padding },

  section: { ...fonts.bigTitle, paddingVertical: sizes.padding },
  firstSection: { paddingTop: 0 },

  default: plainText,
  bold: { ...plainText, fontWeight: 'bold' },
  italic: { ...plainText, fontWeight: 'normal', fontStyle: 'italic' },
  warning: fonts.error,

  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: sizes.padding,
    width: '100%',
    // Long texts take a second line.
    minHeight: DELIVERY_CONTACTS_ROW_HEIGHT,
    marginBottom: sizes.padding / 2,
  },
  rowStart: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  label: { ...fonts.description, fontWeight: 'bold', color: fonts.title.color, flexShrink: 1 },
  rowValue: { ...fonts.title, flexShrink: 1 },
  dot: { width: DOT, height: DOT, borderRadius: DOT / 2, marginRight: sizes.padding },

  columnRow: { flexDirection: 'row', alignItems: 'center', marginBottom: sizes.padding / 2 },
  column: { width: '100%', flexShrink: 1 },
  columnValue: { ...fonts.description, color: fonts.title.color, marginTop: 4 },
  icon: { marginRight: sizes.padding },
});
