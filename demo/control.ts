/*
 * Lets tests steer a running demo over HTTP: read its journal, set switches, move the clock,
 * change the stock or the list of restaurants, and reset it. One hook guards all these routes
 * before their handlers run. Handlers pass the work to the demo's parts, and those that change
 * switches, stock or restaurants answer with the resulting list, so a test sees the effect at
 * once.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { isRecord } from './call';
import type { Demo } from './demo';
import { isAvailability } from './stock';
import type { Switch } from './switches';

/**
 * Any website that is open in the same browser could ask too: by this machine's address, or by a name of its own that
 * leads here.
 */
function isForeign({ headers, host, hostname }: FastifyRequest): boolean {
  // The hostname comes from the request, so a foreign name that resolves to this machine is still
  // told apart.
  const isOwnName = ['localhost', '127.0.0.1', '[::1]', '::1'].includes(hostname);
  // Clients outside a browser usually send no Origin and pass. A page's Origin must match the host
  // with its port: one from localhost:3001 is refused at localhost:3000.
  return !isOwnName || (headers.origin !== undefined && headers.origin !== `http://${host}`);
}

const isLoopback = (address: string): boolean => /^(::1|(::ffff:)?127(\.\d+){3})$/.test(address);

const isSwitch = (value: unknown): value is Switch => isRecord(value) && typeof value.path === 'string';

/** What tests in another process do with the demo. Only this machine may. */
export function addControl(app: FastifyInstance, demo: Demo): void {
  // Registering a plugin gives the hook a scope of its own. Added to the app directly, it would
  // also turn away guests of the shop.
  app.register(async (control) => {
    control.addHook('onRequest', async (request, reply) => {
      if (!isLoopback(request.socket.remoteAddress ?? '') || isForeign(request))
        return reply.code(403).send('Only from this machine');
    });

    control.get('/demo/requests', (request) => {
      const { path } = request.query as { path?: string };
      return demo.journal.list(path);
    });
    control.delete('/demo/requests', () => {
      demo.journal.clear();
      return {};
    });

    control.get('/demo/switches', () => demo.switches.list());
    control.post('/demo/switches', (request, reply) => {
      if (!isSwitch(request.body)) return reply.code(400).send('A switch needs a path');
      demo.switches.set(request.body);
      return reply.send(demo.switches.list());
    });
    control.delete('/demo/switches', (request) => {
      const { path } = request.query as { path?: string };
      demo.switches.clear(path);
      return demo.switches.list();
    });

    control.get('/demo/codes/:phone', (request) => {
      const { phone } = request.params as { phone: string };
      return { code: demo.guests.codeOf(phone) };
    });

    control.post('/demo/clock', (request, reply) => {
      // A body that isn't an object becomes NaN and is answered with 400, so the clock never gets
      // an offset it can't add.
      const offset = isRecord(request.body) ? Number(request.body.offset) : Number.NaN;
      if (!Number.isFinite(offset)) return reply.code(400).send('The clock needs an offset in milliseconds');
      // Replaces the former offset and doesn't add to it: sending 60000 twice leaves the clock one
      // minute ahead.
      demo.clockOffset = offset;
      return reply.send({ offset });
    });

    control.delete('/demo/restaurants/:id', (request) => {
      const { id } = request.params as { id: string };
      // Deleting only marks the restaurant as unlisted; posting the same id takes the mark away
      // again.
      demo.unlisted.add(id);
      return demo.listed();
    });
    control.post('/demo/restaurants/:id', (request) => {
      const { id } = request.params as { id: string };
      demo.unlisted.delete(id);
      return demo.listed();
    });

    control.get('/demo/stock', () => demo.stock.list());
    control.post('/demo/stock', (request, reply) => {
      // Without an object as body both values are undefined, which the check below answers with
      // 400 before the stock is touched.
      const { id, availability } = isRecord(request.body) ? request.body : {};
      if (typeof id !== 'string' || !isAvailability(availability)) {
        return reply.code(400).send('An id, and "on sale", "sold out", "hidden" or "gone"');
      }
      demo.stock.set(id, availability);
      return reply.send(demo.stock.list());
    });
    control.delete('/demo/stock', () => {
      demo.stock.clear();
      return demo.stock.list();
    });

    control.delete('/demo/carts/dishes/:id', (request) => {
      const { id } = request.params as { id: string };
      demo.sessions.takeOut(id);
      return {};
    });

    control.post('/demo/reset', () => {
      demo.reset();
      return {};
    });
  });
}
