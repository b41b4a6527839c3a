import type { FastifyInstance, FastifyReply } from 'fastify';
import { accept } from './calls/order';
import { inLanguage, type Language, type Text } from './data/languages';
import { type DemoRestaurant, restaurants } from './data/restaurants';
import type { Demo } from './demo';
import { legalPages } from './legalTexts';
import { escapeMarkup } from './markup';
import { type PlacedOrder, totalsOf } from './orders';

/** `body` is markup: texts in it must be escaped already. */
const page = (language: Language, title: string, body: string): string => `<!doctype html>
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
button { margin: 1.5rem 0.5rem 0 0; padding: 0.7rem 1.4rem; border: 0; border-radius: 1.5rem; font: inherit; cursor: pointer; }
button[value="pay"] { background: #1d7a46; color: #fff; }
</style>
</head>
<body>
<h1>${escapeMarkup(title)}</h1>
${body}
</body>
</html>`;

const send = (reply: FastifyReply, markup: string) => reply.type('text/html; charset=utf-8').send(markup);

function bankPage({ restaurant, state }: PlacedOrder): string {
  const say = (text: Text) => escapeMarkup(inLanguage(restaurant.language, text));
  const sum = totalsOf({ state }).toPay;
  return page(
    restaurant.language,
    inLanguage(restaurant.language, ['Учебный банк', 'Навчальний банк']),
    `<p>${escapeMarkup(restaurant.Name)}</p>
<p>${say([`К оплате ${sum} ₽`, `До сплати ${sum} ₴`])}</p>
<form method="post">
<button name="answer" value="pay">${say(['Оплатить', 'Сплатити'])}</button>
<button name="answer" value="decline">${say(['Отказать', 'Відмовити'])}</button>
</form>`,
  );
}

/** Pages of the restaurant's site that the application shows, and the bank that online payments go to. */
export function addPages(app: FastifyInstance, demo: Demo, restaurant: DemoRestaurant): void {
  const { language, Name } = restaurant;
  const say = (text: Text) => inLanguage(language, text);

  for (const [path, { title, sections }] of Object.entries(legalPages)) {
    const body = sections
      .map(({ heading, text }) => [say(heading), say(text).replaceAll('$name', () => Name)].map(escapeMarkup))
      .map(([heading, text]) => `<h2>${heading}</h2>\n<p>${text}</p>`)
      .join('\n');
    app.get(path, (_request, reply) => send(reply, page(language, say(title), body)));
  }

  app.get('/bank/:id', (request, reply) => {
    const order = demo.orders.find((request.params as { id: string }).id);
    return order ? send(reply, bankPage(order)) : reply.callNotFound();
  });
  app.post('/bank/:id', (request, reply) => {
    const order = demo.orders.find((request.params as { id: string }).id);
    if (!order) return reply.callNotFound();
    if ((request.body as { answer?: string } | undefined)?.answer !== 'pay') {
      order.declined = true;
      return send(reply, page(language, say(['Оплата не прошла', 'Оплата не пройшла']), ''));
    }
    accept(demo, order);
    // The client's host: a browser lets the application see where its frame is only at its own address.
    const port = demo.ports.get(restaurants[0]?.ID ?? '');
    return reply.redirect(
      `${request.protocol}://${request.hostname}:${port}/order/complete/${order.id}`,
      303,
    );
  });
  app.get('/order/complete/*', (_request, reply) =>
    send(reply, page(language, say(['Заказ оплачен', 'Замовлення сплачено']), '')),
  );
}
