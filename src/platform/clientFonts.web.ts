/// <reference types="expo/types/metro-require" />
import { fonts } from '../../client/fonts';

/** Tells the page where the client's fonts are; it loads those that a text asks for. A family is called like its file. */
export function addClientFonts(): void {
  const files = require.context('../../client/fonts', false, /\.(ttf|otf)$/);
  for (const file of files.keys()) {
    const family = file.slice('./'.length, -'.ttf'.length);
    const source = `url("${files<string>(file)}")`;
    document.fonts.add(new FontFace(family, source, { display: 'swap' }));
    // For bold texts in the regular family, whose letters the browser would only thicken.
    if (family === fonts.fontBoldAndroid && fonts.fontAndroid) {
      document.fonts.add(new FontFace(fonts.fontAndroid, source, { display: 'swap', weight: 'bold' }));
    }
  }
}
