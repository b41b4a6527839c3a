import { setTimeout as wait } from 'node:timers/promises';
import type { FastifyInstance } from 'fastify';
import type { Demo } from './demo';
import type { JournalEntry } from './journal';
import { type Switch, substitute } from './switches';

declare module 'fastify' {
  interface FastifyRequest {
    /** What the journal keeps of a call or a question to the maps service; other requests have none. */
    entry?: JournalEntry;
    /** What a switch lays over the call's own answer. */
    merge?: Switch['merge'];
    /** The line drops in the middle of the answer. */
    isLost?: boolean;
  }
}

/** Everything under these belongs to the restaurant server; the rest is pages and files. */
export const isCall = (pathname: string): boolean => /^\/(api|ajax|cart|client)\//.test(pathname);

/** The maps service, which is no part of the restaurant's. */
const isMaps = (pathname: string): boolean => /^\/(2\.1|1\.x)\//.test(pathname);

export const isControl = (pathname: string): boolean => pathname.startsWith('/demo/');

export function splitUrl(url: string): [pathname: string, query: string] {
  const at = url.indexOf('?');
  return at < 0 ? [url, ''] : [url.slice(0, at), url.slice(at + 1)];
}

/** Writes calls down, takes their time and lets switches answer in their place. */
export function observe(app: FastifyInstance, demo: Demo): void {
  app.addHook('onRequest', async (request) => {
    const [path, query] = splitUrl(request.url);
    if (!(isCall(path) || isMaps(path)) || request.method === 'OPTIONS') return;
    request.entry = {
      time: Date.now(),
      method: request.method,
      host: request.host,
      path,
      query,
      params: [...new URLSearchParams(query)],
      body: '',
    };
    demo.journal.add(request.entry);
  });

  app.addHook('preHandler', async (request, reply) => {
    const [path] = splitUrl(request.url);
    const active = isControl(path) ? undefined : demo.switches.take(request.method, path);
    await wait((active?.delay ?? 0) + (request.entry ? demo.timeFor(path) : 0));
    if (!active) return;
    if (active.hang) {
      reply.hijack();
      return;
    }
    const instead = substitute(active);
    if (instead) return reply.code(instead.status).type('application/json; charset=utf-8').send(instead.body);
    if (active.status) reply.code(active.status);
    request.merge = active.merge;
    request.isLost = active.lost;
  });

  app.addHook('onSend', async (request, _reply, answer) => {
    if (!request.isLost) return;
    const { socket } = request.raw;
    const body = Buffer.from(String(answer));
    // A browser that has seen nothing of an answer sends the request again by itself, up to seven times.
    socket.write(`HTTP/1.1 200 OK\r\nContent-Length: ${body.length}\r\n\r\n`);
    socket.write(body.subarray(0, body.length / 2));
    socket.destroySoon();
  });
}
