/** Looks of the map. Everything that a guest reads has a light edge, so that it stands out from zones and streets. */
export const style = `
.ymaps { position: relative; width: 100%; height: 100%; overflow: hidden; overflow: clip; background: #f5f1e8; touch-action: none;
  user-select: none; -webkit-user-select: none; -webkit-tap-highlight-color: transparent; cursor: grab;
  font: 12px/1.3 system-ui, -apple-system, 'Segoe UI', Roboto, 'Noto Sans', sans-serif; color: #3b3a36; }
.ymaps.moving { cursor: grabbing; }
.ymaps > svg { position: absolute; left: 0; top: 0; width: 100%; height: 100%; overflow: visible; transform-origin: 0 0; will-change: transform; }
.ymaps .wood { fill: #d6e7c1; }
.ymaps .park { fill: #c5e2a6; }
.ymaps .trees { fill: url(#ymaps-trees); }
.ymaps .garden { fill: none; stroke: #7fb069; stroke-opacity: 0.55; stroke-width: 6; stroke-linecap: round; }
.ymaps.far .garden { display: none; }
.ymaps .lake { fill: #a8d4ec; stroke: #93c5e1; stroke-width: 1; vector-effect: non-scaling-stroke; }
.ymaps .river, .ymaps .bank, .ymaps .casing, .ymaps .road { fill: none; stroke-linejoin: round; stroke-linecap: round; }
.ymaps .bank { stroke: #93c5e1; }
.ymaps .river { stroke: #a8d4ec; }
.ymaps .square { fill: #efe4cf; }
.ymaps .casing { stroke: #d9cfbd; stroke-width: var(--casing); }
.ymaps .road { stroke: #fff; stroke-width: var(--road); }
.ymaps .casing.main { stroke: #e3bf6b; stroke-width: var(--main-casing); }
.ymaps .road.main { stroke: #ffe9ad; stroke-width: var(--main); }
.ymaps .house { fill: #e5d9c4; stroke: #c9b999; stroke-width: 0.7; vector-effect: non-scaling-stroke; }
.ymaps .zone { pointer-events: none; fill-rule: evenodd; vector-effect: non-scaling-stroke; stroke-linejoin: round;
  transition: fill-opacity 0.2s; }
.ymaps text { pointer-events: none; fill: #4a4740; paint-order: stroke; stroke: #fffffff0; stroke-width: 3px; stroke-linejoin: round;
  text-anchor: middle; dominant-baseline: central; }
.ymaps .number { font-size: 10px; fill: #7a6c52; stroke-width: 1.5px; stroke: #f3ead9; }
.ymaps .quarter { font-size: 12px; font-weight: 600; letter-spacing: 0.06em; fill: #6a6459; }
.ymaps .town { font-size: 15px; font-weight: 700; fill: #2f2d29; }
.ymaps .nature { fill: #4d7a35; font-style: italic; }
.ymaps .water { fill: #3c7ea3; font-style: italic; stroke: #ffffff90; }
.ymaps-mark { position: absolute; left: 0; top: 0; width: 0; height: 0; }
.ymaps-mark svg { position: absolute; left: -15px; top: -40px; filter: drop-shadow(0 2px 2px #0005); }
.ymaps-mark span { position: absolute; left: 16px; top: -38px; width: max-content; box-sizing: border-box; padding: 3px 8px;
  border-radius: 10px; background: #fffffff2; box-shadow: 0 1px 4px #0004; overflow: hidden; text-overflow: ellipsis; pointer-events: none; }
.ymaps-mark.draggable { cursor: move; }
.ymaps-balloon { position: absolute; left: 0; top: 0; width: 0; height: 0; }
.ymaps-balloon > div { position: absolute; bottom: 12px; left: 0; transform: translateX(-50%); box-sizing: border-box; width: max-content;
  max-width: 240px; padding: 10px 30px 10px 12px; border-radius: 10px; background: #fff; box-shadow: 0 2px 12px #0005; cursor: auto; font-size: 13px; }
.ymaps-balloon > div::after { content: ''; position: absolute; left: 50%; bottom: -6px; width: 12px; height: 12px; margin-left: -6px;
  background: #fff; transform: rotate(45deg); }
.ymaps-balloon b { display: block; }
.ymaps-balloon button { position: absolute; right: 0; top: 0; width: 32px; height: 32px; border: 0; background: none; font-size: 18px;
  color: #777; cursor: pointer; }
.ymaps-terms { position: absolute; right: 0; bottom: 0; padding: 2px 6px; background: #ffffffc0; color: #555; font-size: 10px; }
`;
