import path from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import cors from '@fastify/cors';
import files from '@fastify/static';
import fastify, { type FastifyInstance, type FastifyReply, type FastifyRequest } from 'fastify';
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
import { restaurantCalls } from './calls/restaurants';
import { startCalls } from './calls/start';
import { addCaptcha } from './captcha';
import { addControl } from './control';
import { type DemoRestaurant, restaurants } from './data/restaurants';
import { Demo } from './demo';
import type { JournalEntry } from './journal';
import { addPages } from './pages';
import { substitute } from './switches';

export interface DemoOptions {
  /** 0 takes any free port. */
  port?: number;
  /** Port of the second restaurant's host; the one after `port` when absent. */
  secondPort?: number;
  /** Folder of the browser version, served beside the calls. */
  webRoot?: string;
  log?: (text: string) => void;
  /** Milliseconds that each call takes. */
  latency?: number;
}

export interface DemoServer {
  /** Address of the client's host, which is the first restaurant's too. */
  readonly url: string;
  /** One address a restaurant. */
  readonly urls: readonly string[];
  readonly demo: Demo;
  close(): Promise<void>;
}

declare module 'fastify' {
  interface FastifyRequest {
    /** What the journal keeps of the request; only on calls. */
    entry?: JournalEntry;
  }
}

const calls: Calls = {
  ...startCalls,
  ...restaurantCalls,
  ...menuCalls,
  ...giftCalls,
  ...cartCalls,
  ...addressCalls,
  ...orderCalls,
  ...authCalls,
  ...cabinetCalls,
  ...contentCalls,
};

const uploads = path.join(__dirname, 'upload');

/** Everything under these belongs to the restaurant server; the rest is the browser version's. */
const isCall = (pathname: string): boolean => /^\/(api|ajax|cart|client)\//.test(pathname);

/** Pictures in answers name their host, so that they load wherever the answer is used. */
function withHost(origin: string) {
  return (_key: string, value: unknown): unknown =>
    isRecord(value) && typeof value.Path === 'string' && !value.Domain ? { ...value, Domain: origin } : value;
}

function sendEnvelope(reply: FastifyReply, origin: string, code: number, message: string, answer?: unknown) {
  return reply
    .type('application/json; charset=utf-8')
    .send(JSON.stringify({ error: { code, message }, answer }, withHost(origin)));
}

const originOf = (request: FastifyRequest): string => `${request.protocol}://${request.host}`;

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

/** The host of one restaurant. */
async function makeHost(demo: Demo, restaurant: DemoRestaurant, webRoot?: string): Promise<FastifyInstance> {
  // Open connections would keep a closing server waiting, and a hanging call is meant to stay open.
  const app = fastify({ forceCloseConnections: true });

  app.removeAllContentTypeParsers();
  app.addContentTypeParser('*', { parseAs: 'string' }, (request, body, done) => {
    const sent = String(body);
    if (request.entry) request.entry.body = sent;
    try {
      const isJson = request.headers['content-type']?.startsWith('application/json');
      done(null, isJson ? (sent === '' ? undefined : JSON.parse(sent)) : parseForm(sent));
    } catch {
      done(Object.assign(new Error('The body is no JSON'), { statusCode: 400 }));
    }
  });

  // The page's origin is another than the second restaurant's. The controls are for tests alone: no page may use them.
  await app.register(
    cors,
    () => (request: FastifyRequest, callback: (error: null, options: object) => void) => {
      const open = !request.url.startsWith('/demo/');
      callback(null, open ? { origin: '*', methods: ['GET', 'POST', 'PATCH', 'DELETE'] } : { origin: false });
    },
  );

  app.addHook('onRequest', async (request) => {
    const { pathname, search, searchParams } = new URL(request.url, 'http://demo');
    if (!isCall(pathname) || request.method === 'OPTIONS') return;
    request.entry = {
      time: Date.now(),
      method: request.method,
      host: request.host,
      path: pathname,
      query: search.slice(1),
      params: [...searchParams],
      body: '',
    };
    demo.journal.add(request.entry);
  });

  app.addHook('preHandler', async (request, reply) => {
    const { pathname } = new URL(request.url, 'http://demo');
    const isControl = pathname.startsWith('/demo/');
    const active = isControl ? undefined : demo.switches.take(request.method, pathname);
    await wait((active?.delay ?? 0) + (request.entry ? demo.latency : 0));
    if (!active) return;
    if (active.hang) {
      reply.hijack();
      return;
    }
    const instead = substitute(active);
    if (instead) return reply.code(instead.status).type('application/json; charset=utf-8').send(instead.body);
    if (active.status) reply.code(active.status);
  });

  for (const [name, call] of Object.entries(calls)) {
    const [method = 'GET', url = '/'] = name.split(' ');
    app.route({
      method,
      url,
      handler: async (request, reply) => {
        const named = request.entry?.params.find(([key]) => key === 'restaurantId')?.[1];
        if (named && named !== restaurant.ID && restaurants.some((other) => other.ID === named)) {
          reply.code(421);
          return sendEnvelope(reply, originOf(request), 421, 'This restaurant lives on another host');
        }
        try {
          const answer = await call(asked(demo, restaurant, request));
          return sendEnvelope(reply, originOf(request), 0, '', answer);
        } catch (error) {
          if (error instanceof Refusal) {
            return sendEnvelope(reply, originOf(request), error.code, error.message);
          }
          throw error;
        }
      },
    });
  }

  addControl(app, demo);
  addPages(app, demo, restaurant);
  addCaptcha(app, demo);

  await app.register(files, {
    root: webRoot ? path.resolve(webRoot) : uploads,
    serve: webRoot !== undefined,
  });
  // Pictures are asked for at the size of the screen; the demo sends them as they are.
  app.get('/upload/scale/:width/:height/:type/*', (request, reply) =>
    reply.sendFile((request.params as { '*': string })['*'], uploads, { maxAge: '1h' }),
  );
  app.get('/upload/*', (request, reply) =>
    reply.sendFile((request.params as { '*': string })['*'], uploads, { maxAge: '1h' }),
  );

  app.setNotFoundHandler((request, reply) => {
    const { pathname } = new URL(request.url, 'http://demo');
    const isPage = request.method === 'GET' && !isCall(pathname) && path.extname(pathname) === '';
    if (isPage && webRoot) return reply.sendFile('index.html');
    if (isCall(pathname)) demo.log(`Unknown call: ${request.method} ${pathname}`);
    return sendEnvelope(reply.code(404), originOf(request), 404, `Nothing here: ${pathname}`);
  });

  app.setErrorHandler((error, request, reply) => {
    const status = isRecord(error) && typeof error.statusCode === 'number' ? error.statusCode : 500;
    const message = error instanceof Error ? error.message : String(error);
    if (status >= 500) demo.log(`${request.method} ${request.url} failed: ${message}`);
    return sendEnvelope(reply.code(status), originOf(request), status, message);
  });

  return app;
}

/** Ports to try after a busy one, so that the address stays near the expected one. */
const NEIGHBOURS = 20;

async function listen(app: FastifyInstance, wanted: number, log: (text: string) => void): Promise<number> {
  for (let port = wanted; ; port = port === 0 || port >= wanted + NEIGHBOURS ? 0 : port + 1) {
    try {
      // All addresses: phones and other machines of the network try the demo too.
      await app.listen({ port, host: '0.0.0.0' });
      const address = app.server.address();
      const taken = typeof address === 'object' && address ? address.port : port;
      if (wanted !== 0 && taken !== wanted) log(`Port ${wanted} is busy, using ${taken}.`);
      return taken;
    } catch (error) {
      if (!isRecord(error) || error.code !== 'EADDRINUSE') throw error;
    }
  }
}

/** Starts the demo restaurants: one host each, all in this process. */
export async function startDemo(options: DemoOptions = {}): Promise<DemoServer> {
  const { port = 0, secondPort, webRoot, log = () => {}, latency = 20 } = options;
  const demo = new Demo(log, latency);
  const hosts: FastifyInstance[] = [];
  const urls: string[] = [];
  let next = port;
  for (const [index, restaurant] of restaurants.entries()) {
    const host = await makeHost(demo, restaurant, webRoot);
    const taken = await listen(host, (index === 1 && secondPort) || next, log);
    next = port && taken + 1;
    demo.ports.set(restaurant.ID, taken);
    hosts.push(host);
    urls.push(`http://localhost:${taken}`);
  }
  return {
    url: urls[0] ?? '',
    urls,
    demo,
    close: async () => {
      await Promise.all(hosts.map((host) => host.close()));
    },
  };
}
