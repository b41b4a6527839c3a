import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import type { ScreenProps } from '../../navigation/routeParams';
import { Theme } from '../../theme/Theme';
import { ApplicationScreen, type ApplicationScreenProps } from '../../ui/screens/ApplicationScreen';
import { OrderInfoV2 } from './OrderInfoV2';

interface OrderDetailsProps extends ApplicationScreenProps {
  route: ScreenProps<'OrderDetailsScreen'>['route'];
}

/** An order that the guest has come back to. */
export class OrderDetailsScreen extends ApplicationScreen<OrderDetailsProps> {
  override renderScreen(): ReactNode {
    return (
      <ScrollView bounces={false} showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <SafeAreaView edges={['top']} />
        <OrderInfoV2 orderId={this.getScreenOptions().orderId} showStatus />
      </ScrollView>
    );
  }
}

const { sizes } = Theme;

const styles = StyleSheet.create({
  // The header's round button lies over the screen.
  content: {
    paddingHorizontal: sizes.padding,
    paddingTop: 4 * sizes.padding,
    paddingBottom: 2 * sizes.padding,
  },
});
