import { TextEncoder } from 'node:util';
import mockAsyncStorage from '@react-native-async-storage/async-storage/jest/async-storage-mock';

jest.mock('@react-native-async-storage/async-storage', () => mockAsyncStorage);

jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));

// The browser's test environment lacks it.
globalThis.TextEncoder ??= TextEncoder;
