import { randomUUID } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import type { Demo } from './demo';

/** Tokens of guests who passed the demo's captcha, each good for one call. */
export class Captcha {
  private readonly tokens = new Set<string>();

  issue(): string {
    const token = randomUUID();
    this.tokens.add(token);
    return token;
  }

  use(token: string): boolean {
    return this.tokens.delete(token);
  }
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
  const token = () => fetch(origin + '/captcha/token').then((answer) => answer.json()).then((body) => body.token);

  const show = (element, outcomes) => {
    for (const [title, act] of outcomes) {
      const button = document.createElement('button');
      button.textContent = title;
      button.style.cssText = 'display:block;width:100%;margin:8px 0;padding:12px;font:16px sans-serif';
      button.onclick = act;
      element.append(button);
    }
  };
  const call = (name, ...values) => window[name] && window[name](...values);

  const fillCheckboxes = () => {
    for (const element of document.querySelectorAll('.g-recaptcha')) {
      show(element, [
        ['Я не робот', () => token().then((value) => call(element.dataset.callback, value))],
        ['Время вышло', () => call(element.dataset.expiredCallback)],
        ['Ошибка', () => call(element.dataset.errorCallback)],
      ]);
    }
  };
  window.grecaptcha = { ready: (then) => setTimeout(then), execute: token };

  const listeners = {};
  const tell = (event, value) => (listeners[event] || []).forEach((listener) => listener(value));
  window.smartCaptcha = {
    render: (container) => {
      show(typeof container === 'string' ? document.getElementById(container) : container, [
        ['Я не робот', () => token().then((value) => tell('success', value))],
        ['Нет связи', () => tell('network-error')],
      ]);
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
  app.get('/captcha/token', () => ({ token: demo.captcha.issue() }));
}
