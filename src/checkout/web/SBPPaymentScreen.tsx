import { connect } from 'react-redux';
import { BaseOnlinePaymentScreen, paymentActions } from './BaseOnlinePaymentScreen';

/** A quick payment: its link leads on to the guest's own bank. */
export const SBPPaymentScreen = connect(null, paymentActions)(BaseOnlinePaymentScreen);
