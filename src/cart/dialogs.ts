import { RequestError } from '../core/server/http';
import { alert } from '../platform/alert';
import { showErrorMessage } from '../theme/flashMessages';
import { Theme } from '../theme/Theme';

/** A remark of the server about the cart. The guest can only take note of it. */
export function showRemark(message: string, onRead?: () => void): void {
  const { basic } = Theme.dictionary;
  alert(basic.alert, message, [{ text: basic.ok.toUpperCase(), onPress: onRead }]);
}

export function showCartError(message: string): void {
  const { basic } = Theme.dictionary;
  alert(basic.error, message, [{ text: basic.ok.toUpperCase() }]);
}

/**
 * Why a change has failed.
 * @param refusal for a server that has answered
 */
export function showChangeError(error: unknown, refusal = Theme.dictionary.cart.updateError): void {
  showErrorMessage(error instanceof RequestError ? Theme.dictionary.warnings.networkRequestError : refusal);
}

export function askAboutOffer(question: string, onYes: () => void, onNo: () => void): void {
  const { basic } = Theme.dictionary;
  alert(basic.alert, question, [
    { text: basic.ok.toUpperCase(), onPress: onYes },
    { text: basic.cancel.toUpperCase(), onPress: onNo, style: 'cancel' },
  ]);
}
