import { registerRootComponent } from 'expo';
import { LogBox } from 'react-native';
import { App } from './src/app/App';
import { ZelvoApplicationFlow } from './src/app/flow/ZelvoApplicationFlow';
import { GiftsIndicator } from './src/cart/gifts/GiftsIndicator';
import { GiftsRangeModal } from './src/cart/gifts/GiftsRangeModal';
import { GiftsSpacer } from './src/cart/gifts/GiftsSpacer';
import { CallMeBack } from './src/checkout/callback/CallMeBack';
import { AppConfigService } from './src/core/AppConfigService';
import { AppStateTaskManager } from './src/core/AppStateTaskManager';
import { globals } from './src/core/globals';
import { Injector } from './src/core/Injector';
import { connectLanguage } from './src/core/language';
import { FirebaseNotificationService } from './src/core/push/FirebaseNotificationService';
import { NotificationService } from './src/core/push/NotificationService';
import { AnalyticsService } from './src/core/reporting/AnalyticsService';
import { jsExceptionHandler, nativeExceptionHandler } from './src/core/reporting/crashes';
import { FirebaseAnalyticsService } from './src/core/reporting/FirebaseAnalyticsService';
import { Metrica } from './src/core/reporting/Metrica';
import { StoriesService } from './src/home/stories/StoriesService';
import { DeepLinkService, ZelvoDeepLinkService } from './src/navigation/DeepLinkService';
import { addClientFonts } from './src/platform/clientFonts';
import { onNativeCrash, onScriptException } from './src/platform/crash';
import { hasNotch } from './src/platform/device';
import { completeToolkit } from './src/platform/toolkit';
import { SumToFreeDeliveryMessage } from './src/restaurants/delivery/SumToFreeDeliveryMessage';
import { TerminalTimeManager } from './src/restaurants/timing/TerminalTimeManager';
import { ViewSettingsService, ZelvosettingsService } from './src/restaurants/viewSettings';
import { ApplicationFlow } from './src/store/application/ApplicationFlow';
import { language } from './src/theme/language';
import { featureViews } from './src/ui/screens/featureViews';
import { loadIconFonts } from './src/ui/widgets/iconSets';

// The start of a run, from top to bottom.

// Others may read a release build's console, and lines about an order hold the guest's name, phone and address.
if (!__DEV__) {
  const silent = () => undefined;
  Object.assign(console, { debug: silent, error: silent, info: silent, log: silent, warn: silent });
}

onScriptException(jsExceptionHandler);
onNativeCrash(nativeExceptionHandler);

connectLanguage(language);

const services = Injector.getInstance();
const analytics = new FirebaseAnalyticsService();
const metrica = new Metrica();
services.inject(NotificationService, new FirebaseNotificationService());
services.inject(AnalyticsService, analytics);
services.inject(ViewSettingsService, new ZelvosettingsService());
services.inject(DeepLinkService, new ZelvoDeepLinkService());
services.inject(TerminalTimeManager, new TerminalTimeManager());
services.inject(AppStateTaskManager, new AppStateTaskManager());
services.inject(Metrica, metrica);
services.inject(ApplicationFlow, new ZelvoApplicationFlow());

// The first configuration already brings the stories of the run.
AppConfigService.getInstance().validateStories = StoriesService.validate;

// The frames of all screens show these.
Object.assign(featureViews, {
  GiftsIndicator,
  GiftsRangeModal,
  GiftsSpacer,
  CallMeBack,
  SumToFreeDeliveryMessage,
} satisfies typeof featureViews);

analytics.onAppOpen();
globals.isIphoneX = hasNotch;
metrica.postEvent('AppStarted');

addClientFonts();
// Icons then don't pop in one by one. Without the fonts their places stay empty until they are drawn.
loadIconFonts().catch(() => undefined);
completeToolkit();
LogBox.ignoreAllLogs();
registerRootComponent(App);
