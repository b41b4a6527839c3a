/*
 * Joins the base web view to the store; the screen that sends a bank's form takes the same inputs.
 */
import { connect } from 'react-redux';
import { fetchClientState } from '../../cart/clientState/thunks';
import { showBlockScreenLoaderSelector } from '../../store/selectors';
import type { RootState } from '../../store/types';
import { BaseWebViewScreen } from './BaseWebViewScreen';

export const pageInputs = (state: RootState) => ({
  isNeedToPopToRootOnRestaurantChange: showBlockScreenLoaderSelector(state),
});

/** A page of the restaurant's site. */
export const WebViewScreen = connect(pageInputs, {
  // Takes no arguments, so whatever a caller passes stops here.
  fetchClientState: () => fetchClientState(),
})(BaseWebViewScreen);
