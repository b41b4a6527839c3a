import type { AppDispatch } from '../store/types';

/** Tells the store what happens to the device: its sizes, and moves between foreground and background. */
export class DeviceService {
  constructor(protected readonly dispatch: AppDispatch) {}

  static _getName(): string {
    return 'deviceService';
  }
}
