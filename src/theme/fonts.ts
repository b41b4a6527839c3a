import { Platform, type TextStyle } from 'react-native';
import type { FontFamilies } from '../../client/fonts';

type FontChoice = Pick<TextStyle, 'fontFamily' | 'fontWeight'>;

/** iOS takes a cut from its family by weight, other platforms name a family for each cut. */
export function fontChoices(fonts: FontFamilies) {
  const ios = Platform.OS === 'ios';
  const choose = (onIOS: FontChoice, elsewhere: FontChoice) => (ios ? onIOS : elsewhere);
  return {
    bold: choose(
      { fontFamily: fonts.fontIOS, fontWeight: 'bold' },
      { fontFamily: fonts.fontBoldAndroid, fontWeight: 'bold' },
    ),
    regular: choose({ fontFamily: fonts.fontIOS, fontWeight: 'normal' }, { fontFamily: fonts.fontAndroid }),
    light: choose({ fontFamily: fonts.fontIOS, fontWeight: '300' }, { fontFamily: fonts.fontLightAndroid }),
    second: choose({ fontFamily: fonts.secondFont }, { fontFamily: fonts.secondFontAndroid }),
  };
}
