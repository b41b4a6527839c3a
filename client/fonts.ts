/**
 * Family names of the fonts whose files lie in `client/fonts/`. Android and browsers call a family like its file, without
 * the ending; iOS by the name inside the file. `fontIOS` and `fontAndroid` stand in for the others where those are absent,
 * and the platform's own font for them.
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
