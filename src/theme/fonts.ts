import { Platform, type TextStyle } from 'react-native';
import type { FontFamilies } from '../../client/fonts';

type FontChoice = Pick<TextStyle, 'fontFamily' | 'fontWeight'>;

/** iOS takes a cut from its family by weight, other platforms name a family for each cut. */
export function fontChoices({
  fontIOS,
  fontAndroid,
  fontBoldAndroid = fontAndroid,
  fontLightAndroid = fontAndroid,
  secondFont = fontIOS,
  secondFontAndroid = fontAndroid,
}: FontFamilies) {
  const ios = Platform.OS === 'ios';
  const choose = (onIOS: FontChoice, elsewhere: FontChoice) => (ios ? onIOS : elsewhere);
  return {
    bold: choose(
      { fontFamily: fontIOS, fontWeight: 'bold' },
      { fontFamily: fontBoldAndroid, fontWeight: 'bold' },
    ),
    regular: choose({ fontFamily: fontIOS, fontWeight: 'normal' }, { fontFamily: fontAndroid }),
    light: choose({ fontFamily: fontIOS, fontWeight: '300' }, { fontFamily: fontLightAndroid }),
    second: choose({ fontFamily: secondFont }, { fontFamily: secondFontAndroid }),
  };
}
