import { NativeModules, Platform } from 'react-native';

type ExceptionHandler = (exception: unknown) => void;

interface GlobalErrorUtils {
  setGlobalHandler(handler: ExceptionHandler): void;
}

/**
 * Takes over exceptions that nobody has caught: the application then goes on with the next event.
 * Release builds only; in development the toolkit's own error screen tells more.
 */
export function onScriptException(handler: ExceptionHandler): void {
  if (__DEV__) return;
  (globalThis as unknown as { ErrorUtils: GlobalErrorUtils }).ErrorUtils.setGlobalHandler(handler);
}

/** Reports crashes outside the script, in builds that carry a native module for it; the application isn't ended. */
export function onNativeCrash(handler: (description: string) => void): void {
  const crashModule = NativeModules.ReactNativeExceptionHandler;
  const runSystemHandler = false;
  const endApplication = false;
  if (Platform.OS === 'ios') crashModule?.setHandlerforNativeException(runSystemHandler, handler);
  else crashModule?.setHandlerforNativeException(runSystemHandler, endApplication, handler);
}
