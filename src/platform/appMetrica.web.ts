import type { AppMetricaService } from './appMetrica';
import { record } from './recorder';

export const appMetrica: AppMetricaService | undefined = {
  reportEvent: (name) => record('appMetrica', name),
  reportEventWithParams: (name, params) => record('appMetrica', name, params),
  setUserProfile: (profile) => record('appMetrica', 'setUserProfile', profile),
};
