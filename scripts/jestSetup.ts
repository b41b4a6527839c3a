import { TextEncoder } from 'node:util';
import mockAsyncStorage from '@react-native-async-storage/async-storage/jest/async-storage-mock';
import { connectLanguage } from '../src/core/language';
import { language } from '../src/theme/language';

jest.mock('@react-native-async-storage/async-storage', () => mockAsyncStorage);

jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));

// The browser's test environment lacks it.
globalThis.TextEncoder ??= TextEncoder;

connectLanguage(language);
