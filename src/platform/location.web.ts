import type { Position } from './location';

/** In ms: how long to look for the position, and how old a known one may be. */
const SEARCH = { enableHighAccuracy: true, timeout: 15000, maximumAge: 10000 };

/** A browser asks the guest only when the position is read; the answer is kept and serves the next reading. */
export async function requestLocationPermission(): Promise<boolean> {
  const permission = await navigator.permissions?.query({ name: 'geolocation' });
  if (permission && permission.state !== 'prompt') return permission.state === 'granted';
  try {
    await getPosition();
    return true;
  } catch (error) {
    const { code, PERMISSION_DENIED } = error as GeolocationPositionError;
    if (code === PERMISSION_DENIED) return false;
    // To look again would take as long again.
    throw error;
  }
}

export function getPosition(): Promise<Position> {
  return new Promise((resolve, reject) => {
    navigator.geolocation.getCurrentPosition(
      ({ coords }) => resolve([coords.latitude, coords.longitude]),
      reject,
      SEARCH,
    );
  });
}

export const offersSettings = false;

export async function openSystemSettings(): Promise<void> {
  throw new Error('A page cannot open the settings');
}
