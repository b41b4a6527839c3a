import { addressPart, attributeValue } from '../../platform/pageText';

/** In ms after the page has loaded. */
const SENDING = 1000;
const WAY_ON = 5000;

/**
 * A page that sends the bank's form. Without a form to send it leads on to the shop's page by itself.
 * @param form the bank's own markup
 */
export const bankFormPage = (form: string, orderId: string): string => `<!doctype html>
<html lang="ru">
<head><meta charset="utf-8"></head>
<body>
<p>Processing...</p>
<a id="wayOn" href=${attributeValue(`/order/complete/${addressPart(orderId)}`)}></a>
<div>${form}</div>
<script>
setTimeout(function () {
  var form = document.getElementById('Send');
  // A field named "submit" hides the form's own function.
  if (form) HTMLFormElement.prototype.submit.call(form);
  else setTimeout(function () { document.getElementById('wayOn').click(); }, ${WAY_ON - SENDING});
}, ${SENDING});
</script>
</body>
</html>`;
