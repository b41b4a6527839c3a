/**
 * Family names of the fonts that the build ships; phones take their files from the list in app.json. An absent one means
 * the platform's own font.
 */
export interface FontFamilies {
  /** iOS picks the cut of a family by weight; Android needs a family for each cut. */
  readonly fontIOS?: string;
  readonly fontAndroid?: string;
  readonly fontLightAndroid?: string;
  readonly fontBoldAndroid?: string;
  readonly secondFont?: string;
  readonly secondFontAndroid?: string;
}

/** This client speaks in the platform's own font: San Francisco, Roboto, or the browser's. */
export const fonts: FontFamilies = {};
