/// <reference types="expo/types/metro-require" />
import { fonts } from '../../client/fonts';

/** Tells the page where the client's fonts are; it loads those that a text asks for. A family is called like its file. */
export function addClientFonts(): void {
  const files = require.context('../../client/fonts', false, /\.(ttf|otf)$/);
  for (const file of files.keys()) {
    const family = file.slice('./'.length, -'.ttf'.length);
    // A browser that takes the bold cut for a regular one makes it bolder still.
    const weight = family === fonts.fontBoldAndroid ? 'bold' : 'normal';
    document.fonts.add(new FontFace(family, `url("${files<string>(file)}")`, { display: 'swap', weight }));
  }
}
