import { useEffect, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { getCurrentRestaurantDomain } from '../../core/server/request';
import { onBackPress } from '../../platform/backButton';
import { coverBeside } from '../../platform/focus';
import { useKeyboardHeight } from '../../platform/useKeyboardHeight';
import { useAppDispatch, useAppSelector } from '../../store/hooks';
import { showErrorMessage } from '../../theme/flashMessages';
import { Theme } from '../../theme/Theme';
import { Loader } from '../../ui/widgets/Loader';
import { hideRecaptcha } from './actions';
import { LOAD_FAILED } from './captchaDocument';
import { GoogleReCaptcha } from './GoogleReCaptcha';
import { RecaptchaV3 } from './RecaptchaV3';
import { RecaptchaYandex, SubscribeEventTypes } from './RecaptchaYandex';
import { RECAPTCHA_VERSION } from './recaptchaParams';
import { isCaptchaShownSelector } from './selectors';
import { onReceiveToken } from './thunks';
import { RecaptchaType } from './types';

/**
 * Lets the guest pass the captcha that a request waits for, and repeats the request. Drawn last in a screen's content,
 * beside all that it covers, and only while the screen has the focus: each one that is drawn would repeat it.
 */
export function Recpatcha() {
  const dispatch = useAppDispatch();
  const keyboardHeight = useKeyboardHeight();
  const isShown = useAppSelector(isCaptchaShownSelector);
  const attempt = useAppSelector(({ recaptcha }) => recaptcha.recaptchaAttempt);

  // A request is its screen's own: no other may pick it up, now or when the server asks for the captcha once more.
  useLayoutEffect(() => {
    dispatch(hideRecaptcha());
    return () => {
      dispatch(hideRecaptcha());
    };
  }, [dispatch]);

  return isShown && <Layer attempt={attempt} keyboardHeight={keyboardHeight} />;
}

interface LayerProps {
  attempt: number;
  keyboardHeight: number;
}

/** Lies over the screen. The way out is the screen's header. */
function Layer({ attempt, keyboardHeight }: LayerProps) {
  const layer = useRef<View>(null);
  useLayoutEffect(() => coverBeside(layer.current), []);
  useEffect(() => onBackPress(() => true), []);

  const { captchaCheck } = Theme.dictionary.auth;
  return (
    <View
      ref={layer}
      role="dialog"
      // Not modal for a browser, where that would also take the header from screen readers.
      accessibilityViewIsModal
      aria-label={captchaCheck}
      style={[styles.layer, { paddingBottom: keyboardHeight }]}
    >
      <View style={styles.free}>
        <View accessible accessibilityLabel={captchaCheck} style={StyleSheet.absoluteFill}>
          <Loader />
        </View>
        <Page key={attempt} />
      </View>
    </View>
  );
}

const { error, hidden, visible } = SubscribeEventTypes;
const failures = ['error', error, LOAD_FAILED];
const refusals = ['cancel', 'expired'];

/** The page of the restaurant's captcha. It has one answer: a token, or a word for what went wrong. */
function Page() {
  const dispatch = useAppDispatch();
  const recaptcha = useAppSelector((state) => state.recaptcha);
  const hasAnswered = useRef(false);

  const listen =
    (isV3: boolean) =>
    ({ data }: { data: string }) => {
      if (hasAnswered.current || data === '' || data === visible || data === hidden) return;
      hasAnswered.current = true;
      const hasFailed = failures.includes(data);
      if (hasFailed) showErrorMessage(Theme.dictionary.warnings.networkRequestError);
      if (hasFailed || refusals.includes(data)) dispatch(hideRecaptcha());
      else dispatch(onReceiveToken(data, isV3));
    };

  const url = getCurrentRestaurantDomain();
  const { captchaType, forceRecaptchaV2, showRecaptchaV3 } = recaptcha;
  if (captchaType === RecaptchaType.google && showRecaptchaV3 && !forceRecaptchaV2) {
    const siteKey = recaptcha.recaptchaV3SiteKey ?? '';
    return <RecaptchaV3 siteKey={siteKey} url={url} onMessage={listen(RECAPTCHA_VERSION.V3)} />;
  }
  const common = { url, languageCode: Theme.activeLanguage, onMessage: listen(RECAPTCHA_VERSION.V2) };
  return captchaType === RecaptchaType.google ? (
    <GoogleReCaptcha siteKey={recaptcha.recaptchaV2SiteKey ?? ''} {...common} />
  ) : (
    <RecaptchaYandex siteKey={recaptcha.yandexCaptchaClientKey ?? ''} {...common} />
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, elevation: 2, zIndex: 2, backgroundColor: 'rgba(0, 0, 0, 0.4)' },
  free: { flex: 1 },
});
