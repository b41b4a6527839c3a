import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { connect } from 'react-redux';
import type { AppConfigService } from '../../core/AppConfigService';
import type { ScreenProps } from '../../navigation/routeParams';
import { Theme } from '../../theme/Theme';
import { DefaultButton } from '../../ui/buttons/DefaultButton';
import { StaticImage } from '../../ui/widgets/StaticImage';
import { openReviewPage } from '../main/openReviewPage';
import { BaseReviewScreen, type ReviewScreenProps, reviewActions, reviewInputs } from './BaseReviewScreen';

class Feedback extends BaseReviewScreen<ReviewScreenProps> {
  override renderReviews(): ReactNode {
    const { description, feedBackTtitle, reviewTitle } = Theme.dictionary.feedback;
    return (
      <ScrollView contentContainerStyle={styles.content}>
        <Text role="heading" style={fonts.bigTitle}>
          {feedBackTtitle}
        </Text>
        <Text style={fonts.description}>{description}</Text>
        <Text role="heading" style={fonts.sectionTitle}>
          {reviewTitle}
        </Text>
        {this.getAppConfig().feedbackReviews?.map((place) => (
          <Place key={`${place.title} ${place.address}`} {...place} />
        ))}
      </ScrollView>
    );
  }

  override renderButton(): ReactNode {
    return this.renderBottomButton(Theme.dictionary.feedback.new);
  }
}

type PlaceProps = NonNullable<AppConfigService['feedbackReviews']>[number];

/** A place of the restaurant's, and where else guests write about it. */
const Place = ({ title, address, linkToReviews }: PlaceProps) => (
  <View style={styles.place}>
    <View style={styles.address}>
      <StaticImage source={Theme.icons.contacts.address} color={colors.primary} style={styles.icon} />
      <View style={styles.texts}>
        <Text style={fonts.title}>{title}</Text>
        <Text style={fonts.caption}>{address}</Text>
      </View>
    </View>
    <View style={styles.buttons}>
      {[linkToReviews.google, linkToReviews.yandex].map(({ link, title: label }) => (
        <DefaultButton key={link} label={label} outline onPress={() => openReviewPage(link)} />
      ))}
    </View>
  </View>
);

const ConnectedFeedback = connect(reviewInputs, reviewActions)(Feedback);

/** Lets guests write to the restaurant, here or where others read it. */
export const FeedbackScreen = (screen: ScreenProps<'FeedbackScreen'>) => (
  <ConnectedFeedback {...screen} isFocused={useIsFocused()} />
);

const { colors, fonts, sizes } = Theme;

const styles = StyleSheet.create({
  content: { gap: sizes.padding, padding: sizes.padding },
  place: { gap: sizes.halfPadding },
  address: { flexDirection: 'row', gap: sizes.halfPadding },
  icon: { width: 24, height: 24 },
  texts: { flex: 1 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: sizes.halfPadding },
});
