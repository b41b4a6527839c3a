/*
 * Serves the chat over HTTP. The page gets a script tag for the adapter, which then posts to the
 * routes here with its account and visitor. Each route finds the room through one helper, and the
 * adapter learns of news by polling the events.
 */
import { readFile } from 'node:fs/promises';
import path from 'node:path';
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';
import { isRecord, text } from '../call';
import { restaurants } from '../data/restaurants';
import type { Demo } from '../demo';
import { adapter } from './adapter';

const ADAPTER = '/chat/adapter.js';

/** Each restaurant has operators of its own. */
export const chatAccountOf = (alias: string): string => `lisaveta-${alias}`;

/** The application's page with the demo's chat service in it. A client's build knows nothing of that. */
export async function sendChatPage(reply: FastifyReply, webRoot: string): Promise<FastifyReply> {
  // Read anew for each request, so a rebuilt page shows without a restart.
  const page = await readFile(path.join(webRoot, 'index.html'), 'utf8');
  const script = `<script src="${ADAPTER}"></script>`;
  // The replacement is a function because a plain string would have its $ patterns interpreted.
  return reply
    .header('Cache-Control', 'no-cache')
    .type('text/html; charset=utf-8')
    .send(page.replace('</head>', () => `${script}</head>`));
}

/** The operators' side of the chat. */
export function addChat(app: FastifyInstance, demo: Demo): void {
  app.get(ADAPTER, (_request, reply) => reply.type('text/javascript; charset=utf-8').send(adapter));

  // Opens the room if the visitor has none yet, whichever route comes first. An unknown account
  // ends in 404, as Fastify takes the status from the error's statusCode.
  const visit = ({ body }: FastifyRequest) => {
    const fields = isRecord(body) ? body : {};
    const account = text(fields.account);
    const language = restaurants.find(({ Alias }) => chatAccountOf(Alias) === account)?.language;
    if (!language) throw Object.assign(new Error('No such account'), { statusCode: 404 });
    return { fields, room: demo.chat.enter(account, text(fields.visitor), language) };
  };

  // A returning visitor starts after the events logged so far; the messages route supplies the
  // earlier conversation.
  app.post('/chat/session', (request) => ({ seen: visit(request).room.events.length }));
  app.post('/chat/resume', (request) => ({ isOpen: Boolean(visit(request)) }));
  app.post('/chat/messages', (request) => visit(request).room.messages);
  // With five events logged, after = 3 returns the last two. A value that isn't a number returns
  // the whole log.
  app.post('/chat/events', (request) => {
    const { fields, room } = visit(request);
    return room.events.slice(Number(fields.after) || 0);
  });
  app.post('/chat/send', (request) => {
    const { fields, room } = visit(request);
    return { id: room.receive(text(fields.text)).id };
  });
  app.post('/chat/read', (request) => {
    visit(request).room.count(0);
    return {};
  });
}
