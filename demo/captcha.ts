import { randomUUID } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import { type Ask, Refusal, text } from './call';
import { inLanguage } from './data/languages';
import type { DemoRestaurant } from './data/restaurants';
import type { Demo } from './demo';

/** The fields that a token travels in, by the kind of captcha that it comes from. */
const fields = {
  invisible: 'g-recaptcha-response-v3',
  checkbox: 'g-recaptcha-response',
  widget: 'y-smart-captcha-response',
} as const;
type Kind = keyof typeof fields;

/** Tokens of guests who passed the demo's captcha, each good for one call. */
export class Captcha {
  private readonly kinds = new Map<string, string>();

  issue(kind: string): string {
    const token = randomUUID();
    this.kinds.set(token, kind);
    return token;
  }

  use(token: string, kind: Kind): boolean {
    return this.kinds.get(token) === kind && this.kinds.delete(token);
  }
}

export const captchaTypeOf = ({ language }: DemoRestaurant) => (language === 'RU' ? 'google' : 'yandex');

/**
 * Protected calls carry what the guest got for passing the restaurant's captcha.
 * @param namesVersion the call also tells in its address whether it was the invisible one
 */
export function checkCaptcha({ body, demo, query, restaurant }: Ask, namesVersion = true): void {
  const kinds: Kind[] = captchaTypeOf(restaurant) === 'google' ? ['invisible', 'checkbox'] : ['widget'];
  const kind = kinds.find((name) => text(body[fields[name]]) !== '');
  const isNamed = !namesVersion || query.captchaV3 === String(kind === 'invisible');
  if (kind && isNamed && demo.captcha.use(text(body[fields[kind]]), kind)) return;
  const why = inLanguage(restaurant.language, [
    'Подтвердите, что Вы не робот',
    'Підтвердіть, що Ви не робот',
  ]);
  throw new Refusal(14, why);
}

/** Keys that make the application show a captcha; any would do here. */
export const captchaKeys = {
  ReCaptchaV3SiteKey: 'demo-invisible',
  ReCaptchaV2SiteKey: 'demo-checkbox',
  YandexCaptchaClientKey: 'demo-widget',
} as const;

/**
 * Stands in for the scripts of the captcha services, with the operations that our captcha pages use. The visible
 * kinds show buttons: one passes, the others play the ways in which a captcha can end otherwise.
 */
const library = `(() => {
  const { origin, searchParams } = new URL(document.currentScript.src);
  const token = (kind) =>
    fetch(origin + '/captcha/token?kind=' + kind).then((answer) => answer.json()).then((body) => body.token);

  const style = document.createElement('style');
  style.textContent = \`
    .demo-captcha { box-sizing: border-box; width: 300px; max-width: 100%; margin: auto; padding: 16px; border-radius: 8px; background: #fff; }
    .demo-captcha button { display: block; width: 100%; padding: 10px; border: 0; border-radius: 6px; background: none; color: #555; font: 14px sans-serif; cursor: pointer; }
    .demo-captcha button:first-child { margin-bottom: 8px; padding: 16px; border: 1px solid #bbb; background: #f9f9f9; color: #000; font-size: 16px; }\`;
  document.head.append(style);

  const show = (element, outcomes) => {
    const card = document.createElement('div');
    card.className = 'demo-captcha';
    for (const [title, act] of outcomes) {
      const button = document.createElement('button');
      button.textContent = title;
      button.onclick = act;
      card.append(button);
    }
    element.replaceChildren(card);
  };
  const call = (name, ...values) => window[name] && window[name](...values);

  const fillCheckboxes = () => {
    for (const element of document.querySelectorAll('.g-recaptcha')) {
      show(element, [
        ['Я не робот', () => token('checkbox').then((value) => call(element.dataset.callback, value))],
        ['Время вышло', () => call(element.dataset.expiredCallback)],
        ['Ошибка', () => call(element.dataset.errorCallback)],
      ]);
    }
  };
  window.grecaptcha = { ready: (then) => setTimeout(then), execute: () => token('invisible') };

  const listeners = {};
  const tell = (event, value) => (listeners[event] || []).forEach((listener) => listener(value));
  const pass = () => token('widget').then((value) => tell('success', value));
  window.smartCaptcha = {
    render: (container) => {
      const element = typeof container === 'string' ? document.getElementById(container) : container;
      const ask = () =>
        show(element, [
          ['Я не робот', pass],
          ['Сначала задание', challenge],
          ['Нет связи', () => tell('network-error')],
        ]);
      const challenge = () => {
        const end = () => {
          tell('challenge-hidden');
          ask();
        };
        show(element, [
          ['Решено', () => { end(); pass(); }],
          ['Закрыть задание', end],
        ]);
        tell('challenge-visible');
      };
      ask();
      return 0;
    },
    subscribe: (_widget, event, listener) => {
      (listeners[event] = listeners[event] || []).push(listener);
      return () => {};
    },
  };

  const start = () => {
    fillCheckboxes();
    call(searchParams.get('onload'));
  };
  if (document.readyState === 'loading') document.addEventListener('DOMContentLoaded', start);
  else start();
})();
`;

export function addCaptcha(app: FastifyInstance, demo: Demo): void {
  app.get('/captcha/script.js', (_request, reply) =>
    reply.type('text/javascript; charset=utf-8').send(library),
  );
  app.get('/captcha/token', ({ query }) => ({
    token: demo.captcha.issue((query as { kind?: string }).kind ?? ''),
  }));
}
