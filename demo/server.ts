import path from 'node:path';
import compress from '@fastify/compress';
import cors from '@fastify/cors';
import files from '@fastify/static';
import fastify, { type FastifyInstance, type FastifyRequest } from 'fastify';
import { answerCalls, sendAnswer } from './answering';
import { addBank } from './bank';
import { addBot } from './bot';
import { isRecord } from './call';
import { addCaptcha } from './captcha';
import { addChat, sendChatPage } from './chat/routes';
import { addControl } from './control';
import { type DemoRestaurant, restaurants } from './data/restaurants';
import { Demo, type Latency } from './demo';
import { addMaps } from './maps/service';
import { addMedia, uploads } from './media';
import { isCall, isControl, observe, splitUrl } from './observing';
import { addPages } from './pages';

export interface DemoOptions {
  /** 0 takes any free port. */
  port?: number;
  /** Port of the second restaurant's host; the next one when absent. */
  secondPort?: number;
  /** Folder of the browser version, served beside the calls. */
  webRoot?: string;
  log?: (text: string) => void;
  /** Milliseconds that each call takes, or between which it takes them. */
  latency?: number | Latency;
  /** Guests pick their addresses on the map; otherwise they type them with the streets' names at hand. */
  maps?: boolean;
  /** The application begins with stories, which whoever has seen them sees no more. */
  stories?: boolean;
}

export interface DemoServer {
  /** Address of the client's host, which is the first restaurant's too. */
  readonly url: string;
  /** One address a restaurant. */
  readonly urls: readonly string[];
  readonly demo: Demo;
  close(): Promise<void>;
}

/** A page of one restaurant talks to the other's host too. The controls are for tests alone: no page may use them. */
const corsOptions = () => (request: FastifyRequest, callback: (error: null, options: object) => void) => {
  const isOpen = !isControl(request.url);
  callback(null, isOpen ? { origin: '*', methods: ['GET', 'POST', 'PATCH', 'DELETE'] } : { origin: false });
};

/** Addresses inside the application are all its one page; what is missing otherwise is said so. */
function answerTheRest(app: FastifyInstance, demo: Demo, webRoot?: string): void {
  app.setNotFoundHandler((request, reply) => {
    const [pathname] = splitUrl(request.url);
    const isOurs = isCall(pathname) || isControl(pathname);
    const isPage = request.method === 'GET' && !isOurs && path.extname(pathname) === '';
    if (isPage && webRoot) return sendChatPage(reply, webRoot);
    if (isCall(pathname)) demo.log(`Unknown call: ${request.method} ${pathname}`);
    const error = { code: 404, message: `Nothing here: ${pathname}` };
    return sendAnswer(request, reply.code(error.code), undefined, error);
  });

  app.setErrorHandler((failure, request, reply) => {
    const code = isRecord(failure) && typeof failure.statusCode === 'number' ? failure.statusCode : 500;
    const message = failure instanceof Error ? failure.message : String(failure);
    if (code >= 500) demo.log(`${request.method} ${request.url} failed: ${message}`);
    return sendAnswer(request, reply.code(code), undefined, { code, message });
  });
}

/** In bytes. Any web page can write to the chat, whose texts stay in memory. */
const LARGEST_BODY = 100_000;

/** Any web page can also ask for a code to a "phone" that clears the developer's terminal. */
const printable = (line: string) => line.replace(/\p{Cc}/gu, ' ');

async function makeHost(demo: Demo, restaurant: DemoRestaurant, webRoot?: string): Promise<FastifyInstance> {
  // A hanging call is meant to stay open, but must not keep a closing server.
  const app = fastify({ forceCloseConnections: true, bodyLimit: LARGEST_BODY });
  await app.register(cors, corsOptions);
  // The menu is a tenth as long, which counts on a phone's line.
  await app.register(compress, { encodings: ['gzip'] });
  await app.register(files, {
    root: webRoot ? path.resolve(webRoot) : uploads,
    serve: webRoot !== undefined,
    preCompressed: true,
  });
  observe(app, demo);
  answerCalls(app, demo, restaurant);
  addControl(app, demo);
  addPages(app, restaurant);
  addBank(app, demo, restaurant);
  addCaptcha(app, demo);
  addBot(app, demo, restaurant);
  addMedia(app, restaurant);
  addMaps(app);
  addChat(app, demo);
  answerTheRest(app, demo, webRoot);
  if (webRoot) app.get('/', (_request, reply) => sendChatPage(reply, webRoot));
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
  const times = typeof latency === 'number' ? { least: latency, most: latency } : latency;
  const demo = new Demo((line) => log(printable(line)), times, !!options.maps, !!options.stories);
  const hosts: FastifyInstance[] = [];
  let next = port;
  for (const [index, restaurant] of restaurants.entries()) {
    const host = await makeHost(demo, restaurant, webRoot);
    const taken = await listen(host, (index === 1 && secondPort) || next, log);
    next = port && taken + 1;
    demo.ports.set(restaurant.ID, taken);
    hosts.push(host);
  }
  const urls = [...demo.ports.values()].map((taken) => `http://localhost:${taken}`);
  return {
    url: urls[0] ?? '',
    urls,
    demo,
    close: async () => {
      await Promise.all(hosts.map((host) => host.close()));
    },
  };
}
