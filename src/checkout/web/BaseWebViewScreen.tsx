import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { logWarn } from '../../core/logging';
import { messageOf } from '../../core/outsideData';
import { RouteNames } from '../../navigation/routeNames';
import { systemName } from '../../platform/device';
import { openLink } from '../../platform/links';
import { type PageEvent, WebView, type WebViewSource } from '../../platform/webView';
import { Theme } from '../../theme/Theme';
import { ApplicationScreen, type ApplicationScreenProps } from '../../ui/screens/ApplicationScreen';
import { ErrorScreen } from '../../ui/widgets/ErrorScreen';
import { Loader } from '../../ui/widgets/Loader';
import { isCompletionPage, readIntent, schemeOf } from './pageAddresses';

/** Signing in with another company's account leads out of the page for good. */
const ACCOUNT_SIGN_IN = 'https://passport.yandex.ru';

/** In ms. */
const delays = { overlay: 250, fullLoader: 3000, handOff: 10, longestLoad: 15_000 } as const;

interface PageOptions {
  link?: string;
  isOnlinePayment?: boolean;
  /** Gives each page the application's looks. */
  appColors?: boolean;
  orderId?: string;
  /** A bank's markup. */
  paymentForm?: string;
}

export interface WebViewScreenProps extends ApplicationScreenProps {
  route: { readonly name: string; readonly params?: PageOptions };
  fetchClientState?: () => void;
}

interface WebViewScreenState {
  /** Until the first page is there. */
  loading: boolean;
  /** The guest has paid: the shop's page is on its way. */
  showOverlay: boolean;
  /** A document of ours has been there for long enough to do its work. */
  timePassed: boolean;
  isFailed: boolean;
  /** Each has a view of its own. */
  attempt: number;
  /** The guest is just back from his bank's application. */
  isReturning?: boolean;
}

/** Shows a page, or a document of ours, and hands links of other applications to the system. */
export class BaseWebViewScreen<
  Props extends WebViewScreenProps = WebViewScreenProps,
> extends ApplicationScreen<Props, WebViewScreenState> {
  override state: WebViewScreenState = {
    loading: true,
    showOverlay: false,
    timePassed: false,
    isFailed: false,
    attempt: 0,
  };

  /** The shop's page ends the payment. */
  protected onlinePayment = this.getScreenOptions().isOnlinePayment ?? false;
  protected paymentSuccess = false;
  private loadLimit?: ReturnType<typeof setTimeout>;
  private loadedPages = 0;

  // What other pages do differently

  getSource(): WebViewSource {
    return { uri: this.getScreenOptions().link ?? '' };
  }

  getOriginWhiteList(): string[] {
    return ['https://*', 'http://*'];
  }

  /** Addresses that begin like this neither load nor open anything. */
  getBlockUrls(): string[] {
    return [ACCOUNT_SIGN_IN];
  }

  onIntentSuccess(): void {}
  onIntentError(_error: unknown): void {}

  /** The guest has paid, or says so: the order's own screen asks the server. */
  onComplete(): void {
    const { orderId = '' } = this.getScreenOptions();
    const navigation = this.getNavigationService();
    navigation.navigate(RouteNames.PAYMENT_SCREEN);
    navigation.navigate(RouteNames.ORDER_COMPLETE, { orderId });
  }

  // The life

  override screenDidMount(): void {
    this.limitLoad();
  }

  override screenWillUnmount(): void {
    clearTimeout(this.loadLimit);
    if (this.getScreenOptions().isOnlinePayment && !this.paymentSuccess) this.props.fetchClientState?.();
  }

  private limitLoad(): void {
    clearTimeout(this.loadLimit);
    this.loadLimit = setTimeout(this.onPageLoadError, delays.longestLoad);
  }

  // What the page does

  private readonly isClientSiteUrl = (url = ''): boolean => this.onlinePayment && isCompletionPage(url);

  private readonly onShouldStartLoadWithRequest = ({ url }: { url: string }): boolean => {
    if (this.getBlockUrls().some((start) => url.startsWith(start))) return false;
    if (/^(about|http)/i.test(url)) return true;
    setTimeout(() => this.onIntent(systemName === 'android' ? readIntent(url) : url), delays.handOff);
    return false;
  };

  private async onIntent(url: string): Promise<void> {
    try {
      await openLink(url);
      this.onIntentSuccess();
    } catch (error) {
      const scheme = schemeOf(url);
      logWarn('webview open deepLink failed', {
        url: scheme,
        error: messageOf(error).replaceAll(url, () => scheme),
      });
      this.onIntentError(error);
    }
  }

  private readonly onNavigationStateChange = ({ url }: PageEvent): void => {
    if (!this.isClientSiteUrl(url) || this.state.showOverlay) return;
    this.setState({ showOverlay: true });
    this.limitLoad();
  };

  private readonly onPageLoadSuccess = ({ url }: PageEvent): void => {
    this.loadedPages += 1;
    // A document of ours only leads on to a page, which may still not come.
    if (this.loadedPages > 1 || !this.isOwnDocument()) clearTimeout(this.loadLimit);
    // A browser doesn't tell the address of a page on another host, such as the shop's may be.
    if (this.isClientSiteUrl(url) || (this.state.showOverlay && !url)) {
      this.complete();
      return;
    }
    setTimeout(() => this.setState({ loading: false, isFailed: false }), delays.overlay);
    setTimeout(() => this.setState({ timePassed: true }), delays.fullLoader);
  };

  private readonly onPageLoadError = (): void => {
    clearTimeout(this.loadLimit);
    // The payment is over, whether or not the shop's page comes.
    if (this.state.showOverlay) this.complete();
    else this.setState({ isFailed: true });
  };

  protected complete(): void {
    if (this.paymentSuccess) return;
    this.paymentSuccess = true;
    this.onComplete();
  }

  private readonly loadAgain = (): void => {
    this.loadedPages = 0;
    this.setState(({ attempt }) => ({ attempt: attempt + 1, loading: true, isFailed: false }));
    this.limitLoad();
  };

  // The looks

  override renderScreen(): ReactNode {
    const source = this.getSource();
    const { attempt } = this.state;
    return (
      <SafeAreaView edges={['top']} style={styles.screen}>
        {source && (
          <WebView
            key={attempt}
            source={source}
            title={this.onlinePayment ? Theme.dictionary.payments.paymentOnlineScreenTitle : undefined}
            originWhitelist={this.getOriginWhiteList()}
            onShouldStartLoadWithRequest={this.onShouldStartLoadWithRequest}
            injectedJavaScript={this.getScreenOptions().appColors ? this.getPageScript() : undefined}
            onLoad={this.onPageLoadSuccess}
            // Some banks' pages post a form into a new window, and the system would only get the address.
            setSupportMultipleWindows={!this.onlinePayment}
            onError={this.onPageLoadError}
            onEnded={this.onPageLoadError}
            onNavigationStateChange={this.onNavigationStateChange}
            onHttpError={({ statusCode }) =>
              console.warn(`WebView received error status code: ${statusCode}`)
            }
          />
        )}
        {this.showLoader()}
        {this.renderProgress()}
      </SafeAreaView>
    );
  }

  private isOwnDocument(): boolean {
    return 'html' in this.getSource();
  }

  private getPageScript(): string {
    return `${this.getAppConfig().injectWebViewAppColor(sizes.padding)}\ntrue;`;
  }

  /** Over documents of ours, which only lead on to a page. */
  showLoader(): ReactNode {
    if (!this.isOwnDocument() || this.state.timePassed) return null;
    return (
      <View style={[styles.cover, { backgroundColor: colors.background }]}>
        <Loader />
      </View>
    );
  }

  private renderProgress(): ReactNode {
    const { loading, showOverlay, isFailed } = this.state;
    if (!loading && !showOverlay && !isFailed) return null;
    const { basic, updating, warnings } = Theme.dictionary;
    return (
      <View style={[styles.cover, { backgroundColor: uiColors.card }]}>
        {isFailed ? (
          <ErrorScreen
            message={warnings.networkRequestError}
            buttonText={basic.onceMore}
            onButtonPress={this.loadAgain}
          />
        ) : (
          <>
            <Text style={styles.loading}>{updating.loading}</Text>
            <Loader size="small" style={styles.loader} />
          </>
        )}
      </View>
    );
  }
}

const { colors, fonts, sizes, uiColors } = Theme;

const styles = StyleSheet.create({
  // The header's round button lies over the screen.
  screen: { flex: 1, paddingTop: 3 * sizes.padding, backgroundColor: colors.background },
  cover: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
  loading: { ...fonts.description, opacity: 0.7, textAlign: 'center' },
  loader: { flex: 0, marginTop: sizes.padding },
});
