/*
 * Builds a complete HTML document as one string and sends it as a reply. The title is escaped
 * here, for the tab and for the heading, while the body goes in as it comes. Styles stand inline,
 * so a page needs no stylesheet request. The lang attribute takes a language code, not the demo's
 * own name, so UA becomes uk.
 */
import type { FastifyReply } from 'fastify';
import type { Language } from './data/languages';
import { escapeMarkup } from './markup';

/** `body` is markup: texts in it must be escaped already. */
export const page = (language: Language, title: string, body: string): string => `<!doctype html>
<html lang="${language === 'UA' ? 'uk' : 'ru'}">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escapeMarkup(title)}</title>
<style>
body { margin: 0 auto; max-width: 40rem; padding: 1.5rem; font: 1rem/1.6 system-ui, sans-serif; color: #2b2b2b; }
h1 { font-size: 1.5rem; line-height: 1.25; }
h2 { font-size: 1.1rem; margin: 2rem 0 0.25rem; }
p { margin: 0.25rem 0; }
a { color: #1d7a46; }
form { max-width: 24rem; }
label { display: block; margin-top: 0.75rem; }
input { display: block; box-sizing: border-box; width: 100%; padding: 0.6rem 0.8rem; border: 1px solid #8a8a8a; border-radius: 0.5rem; font: inherit; }
button { margin: 1.5rem 0.5rem 0 0; padding: 0.7rem 1.4rem; border: 0; border-radius: 1.5rem; background: #1d7a46; color: #fff; font: inherit; cursor: pointer; }
dl { display: grid; grid-template-columns: auto 1fr; gap: 0.25rem 1rem; margin: 2rem 0 0; font-size: 0.9rem; }
dt { white-space: nowrap; font-variant-numeric: tabular-nums; }
dd { margin: 0; }
.row { display: flex; gap: 0.75rem; }
.error { color: #b3261e; }
.code svg { display: block; width: 12rem; }
</style>
</head>
<body>
<h1>${escapeMarkup(title)}</h1>
${body}
</body>
</html>`;

/**
 * Fastify would send a bare string as plain text, and a browser would show the tags. Nothing is
 * escaped here.
 */
export const sendPage = (reply: FastifyReply, markup: string) =>
  reply.type('text/html; charset=utf-8').send(markup);
