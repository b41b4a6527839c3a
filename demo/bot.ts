/*
 * Shows a guest his login code on a web page instead of sending it. A chat path with a random id
 * is made for a phone, the id and the phone stay in memory, and the route turns the id back into
 * the phone and asks for the code anew on each visit.
 */
import { randomUUID } from 'node:crypto';
import type { FastifyInstance } from 'fastify';
import { inLanguage, type Text } from './data/languages';
import type { DemoRestaurant } from './data/restaurants';
import type { Demo } from './demo';
import { escapeMarkup } from './markup';
import { page, sendPage } from './page';

/** Tells guests their login codes, each in a chat that only his own link opens. */
export class Bot {
  private readonly phones = new Map<string, string>();

  /** The path of a new chat. */
  chatWith(phone: string): string {
    // A second chat for the same phone gets its own id, and the earlier one keeps working until
    // `clear`.
    const id = randomUUID();
    this.phones.set(id, phone);
    return `/bot/${id}`;
  }

  phoneOf(id: string): string | undefined {
    return this.phones.get(id);
  }

  clear(): void {
    this.phones.clear();
  }
}

export function addBot(app: FastifyInstance, demo: Demo, restaurant: DemoRestaurant): void {
  const say = (text: Text) => inLanguage(restaurant.language, text);

  app.get('/bot/:id', (request, reply) => {
    const phone = demo.bot.phoneOf((request.params as { id: string }).id);
    // An id that was never given out, or was forgotten by `clear`, ends as an ordinary unknown
    // page.
    if (phone === undefined) return reply.callNotFound();
    const code = demo.guests.codeOf(phone);
    const words: Text = code
      ? [`Ваш код: ${code}`, `Ваш код: ${code}`]
      : ['Этот код уже использован', 'Цей код уже використано'];
    const title = say(['Бот ресторана', 'Бот ресторану']);
    return sendPage(reply, page(restaurant.language, title, `<p>${escapeMarkup(say(words))}</p>`));
  });
}
