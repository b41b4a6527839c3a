/*
 * Draws one guest's review: what it is about, its title and text, then a row with the date, the
 * author and a face for the mark, and last the restaurant's reply in a card if there is one. The
 * rating is first reduced to one of four marks, and that mark picks both the picture and its
 * spoken label, so the two agree. `memo` skips a redraw as long as `review` is the same object and
 * `showCity` hasn't changed.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getStringFromSeconds } from '../../theme/dateText';
import { Theme } from '../../theme/Theme';
import { CardView } from '../../ui/widgets/CardView';
import { StaticImage } from '../../ui/widgets/StaticImage';
import type { Review } from './types';

const faces = Theme.images.reviewRating;

/** A mark that has no face of its own is a bad one. */
const markOf = (rating: number) => (rating === 5 || rating === 4 || rating === 3 ? rating : 2);

interface ReviewViewProps {
  review: Review;
  /** The restaurant works in several. */
  showCity: boolean;
}

/** A guest's review, and what the restaurant says to it. */
export const ReviewView = memo(function ReviewView({ review, showCity }: ReviewViewProps) {
  const { Caption, CityName, Date: seconds, Name, OrganizationReply, Rating, SubjectName } = review;
  // A rating of 4 stays 4, while 0, 1 or 4.5 becomes 2, so the lookups below only meet the marks 2
  // to 5.
  const mark = markOf(Rating);
  return (
    <View style={styles.review}>
      <Text style={fonts.caption}>
        {showCity && CityName ? `${CityName}, ` : ''}
        {SubjectName}
      </Text>
      <Text style={styles.caption}>{Caption}</Text>
      <Text style={fonts.description}>{review.Text}</Text>
      <View style={styles.footer}>
        <Text style={[fonts.caption, styles.author]}>
          {getStringFromSeconds(seconds, 'dd/MM/yyyy')} {Name}
        </Text>
        <View accessible role="img" accessibilityLabel={Theme.dictionary.review[`rating${mark}`]}>
          <StaticImage source={faces[mark]} style={styles.face} />
        </View>
      </View>
      {!!OrganizationReply && (
        <CardView contentStyle={styles.reply}>
          <Text style={fonts.description}>{OrganizationReply}</Text>
        </CardView>
      )}
    </View>
  );
});

/**
 * The component above reads these only when it renders, after the module has loaded; `styles`
 * reads them at once and must stay below.
 */
const { fonts, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  review: {
    gap: sizes.smallPadding,
    paddingBottom: sizes.padding,
    borderBottomWidth: 1,
    borderColor: uiColors.divider,
  },
  caption: { ...fonts.title, fontWeight: 'bold' },
  footer: { flexDirection: 'row', alignItems: 'center', gap: sizes.padding },
  author: { flex: 1 },
  face: { width: 32, height: 32 },
  reply: { padding: sizes.padding },
});
