import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import codes from 'qrcode';
import { isRecord, text } from './call';
import { accept } from './calls/order';
import { inLanguage, type Text } from './data/languages';
import { type DemoRestaurant, restaurants } from './data/restaurants';
import type { Demo } from './demo';
import { escapeMarkup } from './markup';
import { isCartKept, type PlacedOrder, paymentEnd, statusOf, totalsOf } from './orders';
import { page, sendPage } from './page';

/** What happens to a payment; the card's number decides. */
const cards: Readonly<
  Record<string, { outcome: 'paid' | 'late' | 'refused' | 'stays' | 'silence'; note: Text }>
> = {
  '4000 0000 0000 0001': {
    outcome: 'paid',
    note: ['оплачено, назад в магазин', 'сплачено, назад до магазину'],
  },
  '4000 0000 0000 0002': { outcome: 'refused', note: ['банк откажет', 'банк відмовить'] },
  '4000 0000 0000 0003': {
    outcome: 'stays',
    note: ['оплачено, но банк не вернёт в магазин', 'сплачено, але банк не поверне до магазину'],
  },
  '4000 0000 0000 0004': { outcome: 'silence', note: ['банк не ответит', 'банк не відповість'] },
  '4000 0000 0000 0005': {
    outcome: 'late',
    note: [
      'оплачено, но ресторан узнает об этом через полминуты',
      'сплачено, але ресторан дізнається про це за пів хвилини',
    ],
  },
};

/** In ms, from a payment to the restaurant's having the money. */
const LATE = 30_000;

/** The same where a restaurant waits for the money before it empties the cart, and when it hears of the payment. */
const MONEY = { heard: 1000, there: 3000 };

const digitsOf = (number: string): string => number.replace(/\D/g, '');

/** Goes through the application in a form, which must not change it. */
const DESCRIPTION = 'Замовлення: a$&b, "<борщ>"';

/** The bank's form, as it gives it to shops. One of its fields has the name of what sends a form. */
export const bankForm = (address: string): string => `<form id="Send" method="post" action="${address}">
<input type="hidden" name="description" value="${escapeMarkup(DESCRIPTION)}">
<input type="hidden" name="submit" value="1">
</form>`;

/** A bank to practise with. It keeps no card's number. */
export function addBank(app: FastifyInstance, demo: Demo, restaurant: DemoRestaurant): void {
  const say = (words: Text) => inLanguage(restaurant.language, words);
  const sayMarkup = (words: Text) => escapeMarkup(say(words));
  const bankPage = (title: Text, body: string) => page(restaurant.language, say(title), body);

  /** The client's host: a browser lets the application see where its frame is only at its own address. */
  const shopAddress = (request: FastifyRequest, order: PlacedOrder) =>
    `${request.protocol}://${request.hostname}:${demo.ports.get(restaurants[0]?.ID ?? '')}/order/complete/${order.id}`;
  const wayBack = (request: FastifyRequest, order: PlacedOrder) =>
    `<p><a href="${escapeMarkup(shopAddress(request, order))}">${sayMarkup(['Вернуться в магазин', 'Повернутися до магазину'])}</a></p>`;

  const sumOf = (order: PlacedOrder) => {
    const { toPay } = totalsOf(order);
    return `<p>${escapeMarkup(restaurant.Name)}</p>
<p>${sayMarkup([`К оплате ${toPay} ₽`, `До сплати ${toPay} ₴`])}</p>`;
  };

  const onPaid = (order: PlacedOrder) => {
    if (!isCartKept(order)) return accept(demo, order);
    order.payment = undefined;
    setTimeout(() => Object.assign(order, { payment: 'on its way' }), MONEY.heard).unref();
    setTimeout(() => accept(demo, order), MONEY.there).unref();
  };

  const cardPage = (request: FastifyRequest, order: PlacedOrder, error?: Text) =>
    bankPage(
      ['Учебный банк', 'Навчальний банк'],
      `${sumOf(order)}
${error ? `<p class="error" role="alert">${sayMarkup(error)}</p>${wayBack(request, order)}` : ''}
<form method="post" action="/bank/${order.id}">
<label>${sayMarkup(['Номер карты', 'Номер картки'])}
<input name="number" inputmode="numeric" autocomplete="cc-number" maxlength="19" required></label>
<div class="row">
<label>${sayMarkup(['Месяц', 'Місяць'])}
<input name="month" inputmode="numeric" autocomplete="cc-exp-month" maxlength="2" required></label>
<label>${sayMarkup(['Год', 'Рік'])}
<input name="year" inputmode="numeric" autocomplete="cc-exp-year" maxlength="4" required></label>
<label>${sayMarkup(['Код', 'Код'])}
<input name="code" type="password" inputmode="numeric" autocomplete="cc-csc" maxlength="3" required></label>
</div>
<button>${sayMarkup(['Оплатить', 'Сплатити'])}</button>
</form>
<dl>
${Object.entries(cards)
  .map(([number, { note }]) => `<dt>${number}</dt><dd>${sayMarkup(note)}</dd>`)
  .join('\n')}
</dl>`,
    );

  const paidPage = () =>
    bankPage(
      ['Оплата прошла', 'Оплата пройшла'],
      `<p>${sayMarkup(['Можно вернуться в приложение', 'Можна повернутися до застосунку'])}</p>`,
    );

  const quickPage = async (request: FastifyRequest, order: PlacedOrder) => {
    const phone = `/bank/${order.id}/phone`;
    const banks = ['100000000111', '100000000004'].map(
      (id, index) =>
        `<p><a href="bank${id}://pay?order=${order.id}">${sayMarkup([`Приложение банка ${index + 1}`, `Застосунок банку ${index + 1}`])}</a></p>`,
    );
    return bankPage(
      ['Быстрый платёж', 'Швидкий платіж'],
      `${sumOf(order)}
<div class="code">${await codes.toString(`${request.protocol}://${request.host}${phone}`, { type: 'svg' })}</div>
<p>${sayMarkup(['Наведите на код камеру другого телефона', 'Наведіть на код камеру іншого телефона'])}</p>
<form method="post" action="${phone}">
<button>${sayMarkup(['Оплатить как с другого телефона', 'Сплатити як з іншого телефона'])}</button>
</form>
${banks.join('\n')}`,
    );
  };

  /** Shows the page of an order that can still be paid, and says of any other why it can't. */
  const addPage = (
    method: 'GET' | 'POST',
    path: string,
    answer: (request: FastifyRequest, reply: FastifyReply, order: PlacedOrder) => unknown,
  ) =>
    app.route({
      method,
      url: `/bank/:id${path}`,
      handler: (request, reply) => {
        const order = demo.orders.find((request.params as { id: string }).id);
        if (!order) return reply.callNotFound();
        const isPaid = order.accepted !== undefined || order.payment === 'on its way';
        const isOver = order.cancelled !== undefined || paymentEnd(order) <= demo.now();
        if (!isPaid && !isOver) return answer(request, reply, order);
        const title: Text = isPaid
          ? ['Заказ уже оплачен', 'Замовлення вже сплачено']
          : ['Заказ отменён', 'Замовлення скасовано'];
        return sendPage(reply, bankPage(title, wayBack(request, order)));
      },
    });

  addPage('GET', '', (request, reply, order) => sendPage(reply, cardPage(request, order)));
  addPage('POST', '', (request, reply, order) => {
    const { number, description } = isRecord(request.body) ? request.body : {};
    if (number === undefined) {
      if (description === DESCRIPTION) return sendPage(reply, cardPage(request, order));
      return sendPage(
        reply.code(400),
        bankPage(['Форма искажена', 'Форму спотворено'], wayBack(request, order)),
      );
    }
    const card = Object.keys(cards).find((known) => digitsOf(known) === digitsOf(text(number)));
    switch (card && cards[card]?.outcome) {
      case 'paid':
        onPaid(order);
        return reply.redirect(shopAddress(request, order), 303);
      case 'late':
        order.payment = 'on its way';
        setTimeout(() => accept(demo, order), LATE).unref();
        return reply.redirect(shopAddress(request, order), 303);
      case 'stays':
        onPaid(order);
        return sendPage(reply, paidPage());
      case 'silence':
        return reply.hijack();
      case 'refused':
        order.payment = 'refused';
        return sendPage(
          reply,
          cardPage(request, order, [
            'Банк отказал. Попробуйте другую карту',
            'Банк відмовив. Спробуйте іншу картку',
          ]),
        );
      default:
        return sendPage(
          reply,
          cardPage(request, order, [
            'Такой карты нет. Возьмите одну из перечисленных',
            'Такої картки немає. Візьміть одну з перелічених',
          ]),
        );
    }
  });

  addPage('GET', '/quick', async (request, reply, order) => sendPage(reply, await quickPage(request, order)));
  addPage('GET', '/phone', (_request, reply, order) =>
    sendPage(
      reply,
      bankPage(
        ['Быстрый платёж', 'Швидкий платіж'],
        `${sumOf(order)}<form method="post"><button>${sayMarkup(['Оплатить', 'Сплатити'])}</button></form>`,
      ),
    ),
  );
  addPage('POST', '/phone', (_request, reply, order) => {
    onPaid(order);
    return sendPage(reply, paidPage());
  });

  app.get('/order/complete/:id', (request, reply) => {
    const order = demo.orders.find((request.params as { id: string }).id);
    if (!order) return reply.callNotFound();
    const { language } = order.restaurant;
    const title: Text =
      order.accepted === undefined
        ? statusOf(order, demo.now()).title
        : ['Заказ оплачен', 'Замовлення сплачено'];
    return sendPage(reply, page(language, inLanguage(language, title), ''));
  });
}
