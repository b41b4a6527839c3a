import { createRef, type ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import {
  type AddressListHandle,
  DestinationAddressList,
} from '../../addresses/destination/DestinationAddressList';
import { Theme } from '../../theme/Theme';
import { ApplicationScreen, type ApplicationScreenProps } from '../../ui/screens/ApplicationScreen';

interface State {
  isScrollEnabled: boolean;
}

/** The guest looks after his saved addresses. */
export class CabinetAddressScreen extends ApplicationScreen<ApplicationScreenProps, State> {
  override rootBGColor = Theme.uiColors.card;
  override state: State = { isScrollEnabled: true };

  private readonly list = createRef<AddressListHandle>();

  private readonly setScrollEnabled = (isScrollEnabled: boolean) => this.setState({ isScrollEnabled });

  override renderScreen(): ReactNode {
    return (
      <ScrollView
        scrollEnabled={this.state.isScrollEnabled}
        onScrollBeginDrag={() => this.list.current?.closeRows()}
        style={styles.ground}
        contentContainerStyle={styles.content}
      >
        <DestinationAddressList
          ref={this.list}
          navigationService={this._navigationService}
          setScrollEnabled={this.setScrollEnabled}
        />
      </ScrollView>
    );
  }
}

const { sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  // A restaurant's own ground may swallow the texts.
  ground: { backgroundColor: uiColors.card },
  content: { paddingVertical: sizes.padding },
});
