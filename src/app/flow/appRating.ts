import { AppConfigService } from '../../core/AppConfigService';
import { appRateActions, CacheService } from '../../core/CacheService';
import { logError } from '../../core/logging';
import { alert } from '../../platform/alert';
import { appName } from '../../platform/device';
import { openLink } from '../../platform/links';
import { Theme } from '../../theme/Theme';

/** Asks a guest whose order has arrived to rate the application, until the answer is yes or no. */
export async function askForRating(): Promise<void> {
  const cache = CacheService.getInstance();
  const storeLink = await AppConfigService.getInstance().getStoreLink();
  if (!storeLink) return;
  const answer = await cache.getAppRateInfo();
  if (answer && answer.action !== appRateActions.REMEMBER_ME_LATER) return;

  const { title, description, rateButton, rememberLateButton, noThanksButton } = Theme.dictionary.appRating;
  const rate = () => {
    openLink(storeLink).catch((error) => logError('open store link error', error));
    cache.cacheAppRateInfo(appRateActions.RATE_APP);
  };
  alert(
    title,
    description.replace('<APP_NAME>', () => appName),
    [
      { text: rateButton, onPress: rate },
      {
        text: rememberLateButton,
        onPress: () => cache.cacheAppRateInfo(appRateActions.REMEMBER_ME_LATER),
      },
      {
        text: noThanksButton,
        onPress: () => cache.cacheAppRateInfo(appRateActions.NO_THANKS),
        style: 'cancel',
      },
    ],
  );
}
