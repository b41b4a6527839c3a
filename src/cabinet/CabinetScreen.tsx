import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { connect } from 'react-redux';
import { RouteNames } from '../navigation/routeNames';
import type { ScreenProps } from '../navigation/routeParams';
import { referralDisabledSelector } from '../store/selectors';
import type { RootState } from '../store/types';
import { Theme } from '../theme/Theme';
import { keyboardDismissMode } from '../ui/forms/keyboardDismissal';
import { ApplicationScreen, type ApplicationScreenProps } from '../ui/screens/ApplicationScreen';
import { BirthdayPresents } from './birthday/BirthdayPresents';
import { CabinetFooter } from './CabinetFooter';
import { CabinetHeader } from './CabinetHeader';
import { CabinetNavigator } from './CabinetNavigator';
import { changeCabinetAppear } from './points/thunks';
import { CabinetReferralView } from './referral/ReferralView';
import { getReferralCode } from './referral/thunks';
import { isPointsLoadedSelector } from './selectors';

interface CabinetProps extends ApplicationScreenProps {
  isBalanceLoaded: boolean;
  hasReferralFailed: boolean;
  getReferralCode: () => void;
  changeCabinetAppear: (isVisible: boolean, isBalanceLoaded: boolean) => void;
}

class Cabinet extends ApplicationScreen<CabinetProps> {
  override isCloseAppBackPress = true;
  override rootBGColor = Theme.uiColors.card;

  override screenDidMount(): void {
    this.props.getReferralCode();
  }

  override screenDidAppear(): void {
    this.props.changeCabinetAppear(true, this.props.isBalanceLoaded);
    // Without an answer the code has no place here that could ask again.
    if (this.props.hasReferralFailed) this.props.getReferralCode();
  }

  override renderScreen(): ReactNode {
    return (
      <ScrollView
        showsVerticalScrollIndicator={false}
        keyboardDismissMode={keyboardDismissMode}
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
        contentContainerStyle={styles.content}
      >
        <CabinetHeader openProfile={() => this._navigationService.navigate(RouteNames.PROFILE_SCREEN)} />
        <CabinetNavigator navigationService={this._navigationService} />
        <BirthdayPresents />
        <CabinetReferralView customBackground={this.getAppConfig().backgroundColor} />
      </ScrollView>
    );
  }

  override renderScreenFooter(): ReactNode {
    return <CabinetFooter />;
  }
}

const inputs = (state: RootState) => ({
  isBalanceLoaded: isPointsLoadedSelector(state),
  hasReferralFailed: referralDisabledSelector(state) && state.referral.getError !== null,
});

const ConnectedCabinet = connect(inputs, { getReferralCode, changeCabinetAppear })(Cabinet);

/** What the restaurant knows of the guest and gives him, and the ways to the rest of it. */
export const CabinetScreen = (screen: ScreenProps<'Cabinet'>) => <ConnectedCabinet {...screen} />;

const { sizes } = Theme;

const styles = StyleSheet.create({
  content: { gap: sizes.padding, padding: sizes.padding, paddingBottom: 2 * sizes.padding },
});
