import * as Application from 'expo-application';
import { Platform } from 'react-native';
import { requestText } from './requestText';
import { withTimeLimit } from './timeLimit';

export interface StoreVersion {
  /** The store holds a newer version than this one. */
  isNeeded: boolean;
  /** The application's page in the store; empty when there is none or it can't be found out. */
  storeUrl: string;
}

/** The start waits for the store's answer no longer than this, in ms. */
const ANSWER_LIMIT = 5000;

/**
 * Asks the App Store of a country (two letters) for the published version.
 * Google Play answers no such question: there an update is never called for.
 */
export async function lookUpStoreVersion(country: string): Promise<StoreVersion> {
  if (Platform.OS !== 'ios') return { isNeeded: false, storeUrl: '' };
  const published = await withTimeLimit(askAppStore(country), ANSWER_LIMIT, 'The App Store has not answered');
  return {
    isNeeded: isNewer(published?.version ?? '', Application.nativeApplicationVersion ?? ''),
    storeUrl: published?.trackViewUrl ?? '',
  };
}

interface PublishedApplication {
  version?: string;
  trackViewUrl?: string;
}

async function askAppStore(country: string): Promise<PublishedApplication | undefined> {
  const query = new URLSearchParams({ bundleId: Application.applicationId ?? '', country });
  const { status, text } = await requestText('GET', `https://itunes.apple.com/lookup?${query}`);
  if (status !== 200) throw new Error(`The App Store has answered with status ${status}`);
  const answer: { results?: PublishedApplication[] } = JSON.parse(text);
  return answer.results?.[0];
}

/** Compares versions such as "602.6.1" number by number; a missing number counts as 0. */
function isNewer(version: string, than: string): boolean {
  const numbers = version.split('.').map(Number);
  const others = than.split('.').map(Number);
  for (let place = 0; place < Math.max(numbers.length, others.length); place++) {
    const difference = (numbers[place] || 0) - (others[place] || 0);
    if (difference !== 0) return difference > 0;
  }
  return false;
}
