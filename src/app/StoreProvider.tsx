import { type ReactNode, useEffect, useState } from 'react';
import { Provider } from 'react-redux';
import { DeviceService } from '../core/DeviceService';
import { Injector } from '../core/Injector';
import { DeepLinkService } from '../navigation/DeepLinkService';
import { store } from './store';

/** Gives every screen the store, and the store the device's news and links. */
export function StoreProvider({ children }: { children: ReactNode }) {
  // Not in an effect: the first screen lays itself out by the sizes that the service reports.
  useState(() => Injector.getInstance().inject(DeviceService, new DeviceService(store.dispatch)));
  useEffect(() => Injector.get(DeepLinkService).setStore(store), []);
  return <Provider store={store}>{children}</Provider>;
}
