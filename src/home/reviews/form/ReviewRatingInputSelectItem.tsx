/*
 * Draws one choice of the rating list as a row, with the face and the text that belong to the same
 * key.
 */
import { type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import { Theme } from '../../../theme/Theme';
import type { SelectItemProps } from '../../../ui/forms/FormField';
import { StaticImage } from '../../../ui/widgets/StaticImage';

/**
 * `Object.entries` gives the keys as strings, as `item` is one: '5' finds its face, and an unknown
 * key gives no source.
 */
const faces = new Map<string, ImageSourcePropType>(Object.entries(Theme.images.reviewRating));

/** A mark in the list of marks. */
export function ReviewRatingInputSelectItem({ item, data }: SelectItemProps) {
  return (
    <View style={styles.row}>
      <StaticImage source={faces.get(item)} style={styles.face} />
      <Text style={Theme.fonts.title}>{data[item]}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', width: '100%' },
  face: { width: 27, height: 30, marginRight: Theme.sizes.padding / 2 },
});
