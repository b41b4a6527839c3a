import type { FastifyInstance } from 'fastify';
import type { DemoRestaurant } from './data/restaurants';

const escapes: Readonly<Record<string, string>> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };

export const escapeHtml = (value: string): string =>
  value.replace(/[&<>"]/g, (sign) => escapes[sign] ?? sign);

/** `body` is markup: texts in it must be escaped already. */
export function page(language: string, title: string, body: string): string {
  return `<!doctype html>
<html lang="${language === 'UA' ? 'uk' : 'ru'}">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escapeHtml(title)}</title>
<style>
body { margin: 0 auto; max-width: 40rem; padding: 1.5rem; font: 1rem/1.6 system-ui, sans-serif; color: #2b2b2b; }
h1 { font-size: 1.5rem; line-height: 1.25; }
h2 { font-size: 1.1rem; margin-top: 2rem; }
button { font: inherit; padding: 0.7rem 1.4rem; border: 0; border-radius: 1.5rem; background: #d81f2c; color: #fff; }
</style>
</head>
<body>
<h1>${escapeHtml(title)}</h1>
${body}
</body>
</html>`;
}

/** Pages of the restaurant's site that the application shows or returns to. */
export function addPages(app: FastifyInstance, restaurant: DemoRestaurant): void {
  const paragraph = (text: string) => `<p>${escapeHtml(text)}</p>`;
  for (const path of ['/mobile-privacy', '/mobile-rules', '/mobile-personaldata']) {
    app.get(path, (_request, reply) =>
      reply.type('text/html; charset=utf-8').send(page(restaurant.language, restaurant.Name, paragraph('…'))),
    );
  }
}
