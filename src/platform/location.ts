import * as Location from 'expo-location';
import { Linking, Platform } from 'react-native';
import { isIOS } from './device';
import { withTimeLimit } from './timeLimit';

/** [latitude, longitude] */
export type Position = [number, number];

/** How long the device may look for its position, in ms. */
const SEARCH_LIMIT = 15000;

/** An earlier position is as good as a new one when it is no older than this, in ms, and this exact, in metres. */
const RECENT = { maxAge: 10000, requiredAccuracy: 50 };

/** Whether the exact position may be read; asks the guest if that wasn't decided yet. */
export async function requestLocationPermission(): Promise<boolean> {
  const answer = await Location.requestForegroundPermissionsAsync();
  return answer.granted && (Platform.OS !== 'android' || answer.android?.accuracy === 'fine');
}

/** Never asks for the permission by itself: without it, it fails. */
export async function getPosition(): Promise<Position> {
  const recent = await Location.getLastKnownPositionAsync(RECENT);
  const { coords } =
    recent ??
    (await withTimeLimit(
      Location.getCurrentPositionAsync({ accuracy: Location.Accuracy.High, mayShowUserSettingsDialog: true }),
      SEARCH_LIMIT,
      'The position was not found in time',
    ));
  return [coords.latitude, coords.longitude];
}

/** A guest who has refused the permission is offered the way to the settings. */
export const offersSettings = isIOS;

/** Opens this application's page of the system settings. */
export async function openSystemSettings(): Promise<void> {
  await Linking.openSettings();
}
