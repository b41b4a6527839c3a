import type { TextStyle } from 'react-native';
import { AppConfigService } from '../core/AppConfigService';

/** The restaurant's own colour for what lies on the cabinet's ground. Cards keep theirs. */
export function ownInk(): Pick<TextStyle, 'color'> | undefined {
  const { appTextColor } = AppConfigService.getInstance();
  return appTextColor ? { color: appTextColor } : undefined;
}
