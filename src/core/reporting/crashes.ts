import { deviceModel, systemVersion } from '../../platform/device';
import { logError, onError } from '../logging';
import { asRecord, asText } from '../outsideData';

/** Reports an exception that nobody has caught. */
export function jsExceptionHandler(exception: unknown): void {
  const { message, stack } = asRecord(exception);
  const text = asText(message);
  if (text) onError('jsException', text, stack);
}

/** Reports a crash outside the script, if the application lives long enough to send it. */
export function nativeExceptionHandler(description: string): void {
  logError('native exception', { model: deviceModel, systemVersion, description });
}
