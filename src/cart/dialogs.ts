import { alert } from '../platform/alert';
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

export function askAboutOffer(question: string, onYes: () => void, onNo: () => void): void {
  const { basic } = Theme.dictionary;
  alert(basic.alert, question, [
    { text: basic.ok.toUpperCase(), onPress: onYes },
    { text: basic.cancel.toUpperCase(), onPress: onNo, style: 'cancel' },
  ]);
}
