/*
 * Shows the halls of the restaurant in the store as a scrolling column of cards. The connected
 * component takes `Halls` from the restaurant's info and passes them down as a prop. The screen's
 * frame comes from the base class, and only the content is given here.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { connect } from 'react-redux';
import { restaurantInfoSelector } from '../../store/selectors';
import type { RootState } from '../../store/types';
import { Theme } from '../../theme/Theme';
import { ApplicationScreen, type ApplicationScreenProps } from '../../ui/screens/ApplicationScreen';
import type { RestaurantHall } from '../types';
import { HallCard } from './HallCard';

interface Props extends ApplicationScreenProps {
  halls?: readonly RestaurantHall[];
}

class OurRestaurants extends ApplicationScreen<Props> {
  /**
   * Without halls the scroll view is empty. A hall with an empty ID is keyed by its position, so
   * that several such halls don't share one key.
   */
  override renderScreen(): ReactNode {
    return (
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        {this.props.halls?.map((hall, index) => (
          <HallCard key={hall.ID || index} hall={hall} index={index} />
        ))}
      </ScrollView>
    );
  }
}

/** The restaurant's premises. */
export const OurRestaurantsScreen = connect((state: RootState) => ({
  halls: restaurantInfoSelector(state).Halls,
}))(OurRestaurants);

const styles = StyleSheet.create({ content: { paddingVertical: Theme.sizes.padding } });
