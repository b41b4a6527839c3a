import { alert } from '../../platform/alert';
import {
  getPosition,
  offersSettings,
  openSystemSettings,
  requestLocationPermission,
} from '../../platform/location';
import { Theme } from '../../theme/Theme';
import type { MapPoint } from '../types';

/** In ms. Who asks again within this time hasn't moved. */
const FRESH = 20_000;

/** Where the guest is. Keep one for as long as its last answer may serve again. */
export class GeolocationService {
  private lastLocation: MapPoint | null = null;
  private lastLocationTime = 0;

  constructor(
    private readonly onLocation: (location: MapPoint) => void,
    private readonly onError: (failure: unknown) => void,
  ) {}

  /**
   * Finds the position for one of the callbacks; neither is called without the guest's permission.
   * @param explain the guest has pressed a button, and is to be told why nothing happens
   */
  async getLocation(explain = false): Promise<void> {
    let location: MapPoint;
    try {
      if (!(await this.hasLocationPermission(explain))) return;
      location = await this.findLocation();
    } catch (failure) {
      this.onError(failure);
      return;
    }
    this.onLocation(location);
  }

  /** Asks the guest if that wasn't decided yet. */
  async hasLocationPermission(explain = false): Promise<boolean> {
    const isGranted = await requestLocationPermission();
    if (!isGranted && explain) this.explainRefusal();
    return isGranted;
  }

  async openSetting(): Promise<void> {
    try {
      await openSystemSettings();
    } catch {
      const { basic, warnings } = Theme.dictionary;
      alert(basic.error, warnings.failedOpenSettings);
    }
  }

  private async findLocation(): Promise<MapPoint> {
    if (this.lastLocation && Date.now() - this.lastLocationTime < FRESH) return this.lastLocation;
    this.lastLocation = await getPosition();
    this.lastLocationTime = Date.now();
    return this.lastLocation;
  }

  private explainRefusal(): void {
    const { warnings } = Theme.dictionary;
    const buttons = [
      { text: warnings.turnOnGeolocationOKButton, onPress: () => this.openSetting() },
      { text: warnings.turnOnGeolocationCancelButton, style: 'cancel' as const },
    ];
    const { turnOnGeolocation, turnOnGeolocationDescription } = warnings;
    alert(turnOnGeolocation, turnOnGeolocationDescription, offersSettings ? buttons : undefined);
  }
}
