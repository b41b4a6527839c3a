/*
 * Registers a GET route for each legal page, in the restaurant's language. Sections become markup
 * once, at registration; a request only wraps them in the document.
 */
import type { FastifyInstance } from 'fastify';
import { inLanguage, type Text } from './data/languages';
import type { DemoRestaurant } from './data/restaurants';
import { legalPages } from './legalTexts';
import { escapeMarkup } from './markup';
import { page, sendPage } from './page';

/** Pages of the restaurant's site that the application shows. */
export function addPages(app: FastifyInstance, restaurant: DemoRestaurant): void {
  const { language, Name } = restaurant;
  const say = (text: Text) => inLanguage(language, text);

  for (const [path, { title, sections }] of Object.entries(legalPages)) {
    // A replacement function keeps dollar patterns in a name literal. Escaping comes after the
    // replacement, so it covers the name too.
    const body = sections
      .map(({ heading, text }) => [say(heading), say(text).replaceAll('$name', () => Name)].map(escapeMarkup))
      .map(([heading, text]) => `<h2>${heading}</h2>\n<p>${text}</p>`)
      .join('\n');
    app.get(path, (_request, reply) => sendPage(reply, page(language, say(title), body)));
  }
}
