import { connect } from 'react-redux';
import { fetchClientState } from '../../cart/clientState/thunks';
import { showBlockScreenLoaderSelector } from '../../store/selectors';
import type { RootState } from '../../store/types';
import { BaseWebViewScreen } from './BaseWebViewScreen';

export const pageInputs = (state: RootState) => ({
  source: state.webview.source,
  isNeedToPopToRootOnRestaurantChange: showBlockScreenLoaderSelector(state),
});

export const removeWebviewSource = () => ({ type: 'WEBVIEW_REMOVE_SOURCE' }) as const;

/** A page of the restaurant's site. */
export const WebViewScreen = connect(pageInputs, {
  removeWebviewSource,
  fetchClientState: () => fetchClientState(),
})(BaseWebViewScreen);
