import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { parse as parseForm } from 'qs';
import { type Ask, type Calls, isRecord, Refusal } from './call';
import { addressCalls } from './calls/addresses';
import { authCalls } from './calls/auth';
import { cabinetCalls } from './calls/cabinet';
import { cartCalls } from './calls/cart';
import { contentCalls } from './calls/content';
import { giftCalls } from './calls/gifts';
import { menuCalls } from './calls/menu';
import { orderCalls } from './calls/order';
import { paymentCalls } from './calls/payment';
import { restaurantCalls } from './calls/restaurants';
import { startCalls } from './calls/start';
import { type DemoRestaurant, restaurants } from './data/restaurants';
import type { Demo } from './demo';
import { merged } from './switches';

const calls: Calls = {
  ...startCalls,
  ...restaurantCalls,
  ...menuCalls,
  ...cartCalls,
  ...giftCalls,
  ...addressCalls,
  ...orderCalls,
  ...paymentCalls,
  ...authCalls,
  ...cabinetCalls,
  ...contentCalls,
};

/** The request named a restaurant that lives on another host. */
const MISDIRECTED = 421;

/** Log records may hold the whole state of the application. */
const LARGEST_RECORD = 16 * 1024 * 1024;

/** The journal keeps no body with more letters. */
const LONGEST_KEPT = 100_000;

const originOf = (request: FastifyRequest): string => `${request.protocol}://${request.host}`;

/** Lists that come even when they are empty: no dish is complete without them. */
const NEEDED = ['ModifiersID', 'Options'];

const isEmpty = (name: string, value: unknown): boolean =>
  value === undefined || (Array.isArray(value) && value.length === 0 && !NEEDED.includes(name));

/**
 * A record as a server writes it that knows nothing of the application: its fields stand in an order of their own, one
 * of them is news to everybody, empty texts are left out, and what is empty otherwise is null. Fields begin with a capital
 * letter. The keys of a map don't, and keep their order, in which screens show its entries.
 */
function asStrangersWrite(record: Readonly<Record<string, unknown>>): Readonly<Record<string, unknown>> {
  const fields = Object.entries(record).reverse();
  if (!fields.some(([name]) => /^[A-Z]/.test(name))) return record;
  const said = fields.filter(([, value]) => value !== '');
  const values = said.map(([name, value]) => [name, isEmpty(name, value) ? null : value]);
  return { Revision: 'r7', ...Object.fromEntries(values) };
}

/** Sends an answer in the envelope that all calls share. Its pictures name their host, so that they load anywhere. */
export function sendAnswer(
  request: FastifyRequest,
  reply: FastifyReply,
  answer: unknown,
  error = { code: 0, message: '' },
) {
  const Domain = originOf(request);
  const written = (_key: string, value: unknown): unknown => {
    if (!isRecord(value)) return value;
    const isPicture = typeof value.Path === 'string' && !value.Domain;
    return asStrangersWrite(isPicture ? { ...value, Domain } : value);
  };
  return reply.type('application/json; charset=utf-8').send(JSON.stringify({ error, answer }, written));
}

function readBody(contentType: string | undefined, sent: string): unknown {
  if (sent === '') return undefined;
  return contentType?.startsWith('application/json') ? JSON.parse(sent) : parseForm(sent);
}

function asked(demo: Demo, restaurant: DemoRestaurant, request: FastifyRequest): Ask {
  const query = Object.fromEntries(request.entry?.params ?? []);
  return {
    demo,
    restaurant,
    session: demo.sessions.find(query.session),
    query,
    body: isRecord(request.body) ? request.body : {},
    hostname: request.hostname,
    origin: originOf(request),
  };
}

/** Lets a host answer the calls of one restaurant. */
export function answerCalls(app: FastifyInstance, demo: Demo, restaurant: DemoRestaurant): void {
  app.removeAllContentTypeParsers();
  app.addContentTypeParser('*', { parseAs: 'string' }, (request, body, done) => {
    const sent = String(body);
    if (request.entry) request.entry.body = sent.length > LONGEST_KEPT ? '' : sent;
    try {
      done(null, readBody(request.headers['content-type'], sent));
    } catch {
      done(Object.assign(new Error('The body is no JSON'), { statusCode: 400 }));
    }
  });

  const others = restaurants.filter((other) => other !== restaurant).map((other) => other.ID);
  for (const [name, call] of Object.entries(calls)) {
    const [method = 'GET', url = '/'] = name.split(' ');
    app.route({
      method,
      url,
      bodyLimit: url === '/api/log' ? LARGEST_RECORD : undefined,
      handler: async (request, reply) => {
        const ask = asked(demo, restaurant, request);
        if (others.includes(ask.query.restaurantId ?? '')) {
          reply.code(MISDIRECTED);
          const message = 'This restaurant lives on another host';
          return sendAnswer(request, reply, undefined, { code: MISDIRECTED, message });
        }
        try {
          const answer = await call(ask);
          return sendAnswer(request, reply, request.merge ? merged(answer, request.merge) : answer);
        } catch (error) {
          if (!(error instanceof Refusal)) throw error;
          return sendAnswer(request, reply, undefined, { code: error.code, message: error.message });
        }
      },
    });
  }
}
