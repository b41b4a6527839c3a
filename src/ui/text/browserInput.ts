import { Platform } from 'react-native';
import { Theme } from '../../theme/Theme';

/** For text inputs: no frame of the browser's own, and the cursor in the client's colour. Phones' types don't know these. */
export const browserInput =
  Platform.OS === 'web'
    ? ({ outlineStyle: 'none', textOverflow: 'ellipsis', caretColor: Theme.uiColors.button } as object)
    : null;

/** In a browser too, a field of several lines grows with its text. */
export const growingInput = Platform.OS === 'web' ? ({ fieldSizing: 'content' } as object) : null;
