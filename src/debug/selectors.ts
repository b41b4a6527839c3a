import { AppIdentity } from '../../client/settings';
import { orderTypeSelector } from '../cart/clientState/selectors';
import { getOrderTypeString } from '../checkout/orderLabels';
import { globals } from '../core/globals';
import { ConfigurationProvider } from '../core/server/ConfigurationProvider';
import {
  v2deliveryTerminalIdSelector,
  v2inHallTerminalIdSelector,
  v2selfServiceTerminalIdSelector,
} from '../restaurants/selectors';
import type { RootState } from '../store/types';
import { maskText } from './masking';

export interface DebugDataItem {
  readonly title: string;
  readonly value?: string | null;
  /** Shown while there is no value. */
  readonly emptyValue?: string;
  /** Can't be copied. */
  readonly isSecret?: boolean;
}

export interface DebugDataSection {
  readonly label: string;
  readonly items: readonly DebugDataItem[];
}

export const debugModeEnabledSelector = (state: RootState): boolean => state.application.isDebugMode;

const NOT_CHOSEN = 'Не выбран';

/** What support staff ask for first. Some of it lies outside the store, and is read whenever the store changes. */
export function debugDataSelector(state: RootState): { data: readonly DebugDataSection[] } {
  const { protocol, domain, ssid } = ConfigurationProvider.getInstance().serverConfig;
  return {
    data: [
      {
        label: 'Базовая информация',
        items: [
          { title: 'Протокол', value: protocol },
          { title: 'Домен', value: domain },
          { title: 'SSID', value: maskText(ssid), isSecret: true },
          { title: 'ID приложения для конфига с сервера', value: AppIdentity.applicationId || 'Not found' },
          {
            title: 'Сессия пользователя',
            value: globals.api.session && maskText(globals.api.session),
            isSecret: true,
          },
          { title: 'Токен пуш-уведомлений', value: globals.debug.pushNotificationToken },
        ],
      },
      {
        label: 'Терминал',
        items: [
          { title: 'Тип заказа', value: getOrderTypeString(orderTypeSelector(state)) },
          {
            title: 'Терминал доставки',
            value: v2deliveryTerminalIdSelector(state),
            emptyValue: NOT_CHOSEN,
          },
          {
            title: 'Теминал самовывоза',
            value: v2selfServiceTerminalIdSelector(state),
            emptyValue: NOT_CHOSEN,
          },
          { title: 'Теминал в зале', value: v2inHallTerminalIdSelector(state), emptyValue: NOT_CHOSEN },
        ],
      },
    ],
  };
}
