import { mapsLibrary } from '../../../../client/maps';
import { LONGEST_WAIT } from '../../../core/server/answerInTime';
import { queryText } from '../../../core/server/encoding';
import { attributeValue, markupText, scriptValue } from '../../../platform/pageText';
import { Theme } from '../../../theme/Theme';
import mapTools, { type MapTools } from './mapTools.page';

interface MapDocument<Settings> {
  apiKey: string;
  /** What the library is asked for beside the key and the language. */
  libraryOptions?: object;
  /** How the page is scaled, in the words of a viewport. */
  scale: string;
  /** Runs when the element "map" is there, and `ymaps` if the library could be had. */
  run: (tools: MapTools, settings: Settings) => void;
  settings: Settings;
}

/** A page that is all map. */
export function mapDocument<Settings>(page: MapDocument<Settings>): string {
  const { apiKey, libraryOptions, scale, run, settings } = page;
  const library = `${mapsLibrary}?${queryText({ apikey: apiKey, lang: 'ru_RU', ...libraryOptions })}`;
  return `<!doctype html>
<html>
<head>
<meta http-equiv="Content-Type" content="text/html; charset=utf-8">
<meta name="viewport" content=${attributeValue(`width=device-width, ${scale}`)}>
<title>${markupText(Theme.dictionary.address.map)}</title>
<style>html, body, #map { width: 100%; height: 100%; margin: 0; padding: 0; }</style>
<script src=${attributeValue(library)}></script>
</head>
<body>
<div id="map"></div>
<script>(${run})((${mapTools})(${LONGEST_WAIT}), ${scriptValue(settings)})</script>
</body>
</html>`;
}
