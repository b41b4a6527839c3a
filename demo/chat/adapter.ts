/**
 * What the demo's page brings to the application: a chat service that talks to the demo's operators. It runs in the
 * browser as it stands here.
 */
export const adapter = `(() => {
  const POLL = 700;
  const listeners = new Map();
  let account;
  // Each session is another visitor's.
  let visitor;
  let seen = 0;
  let timer;

  const call = async (path, body = {}) => {
    const answer = await fetch('/chat/' + path, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ ...body, account, visitor }),
      signal: AbortSignal.timeout(20000),
    });
    if (!answer.ok) throw new Error('The chat answers with ' + answer.status);
    return answer.json();
  };
  const tell = (name, data) => {
    for (const listener of listeners.get(name) ?? []) listener(data);
  };
  const poll = async () => {
    const asked = visitor;
    const after = seen;
    try {
      const events = await call('events', { after });
      // Another question may have brought them already.
      if (asked !== visitor || after !== seen) return;
      seen += events.length;
      for (const { name, data } of events) tell(name, data);
    } catch {
      // The next question may be answered.
    }
    if (asked !== visitor) return;
    clearTimeout(timer);
    timer = setTimeout(poll, POLL);
  };

  window.chatService = {
    async openSession({ accountName }) {
      account = accountName;
      const opened = Math.random().toString(36).slice(2);
      visitor = opened;
      const session = await call('session');
      if (visitor !== opened) return;
      seen = session.seen;
      poll();
    },
    resumeSession: () => call('resume').then(() => undefined),
    getLastMessages: () => call('messages'),
    sendMessage: (text) => call('send', { text }).then(({ id }) => (poll(), id)),
    markRead: () => call('read').then(() => undefined),
    subscribe(name, listener) {
      const others = listeners.get(name) ?? new Set();
      listeners.set(name, others.add(listener));
      return () => others.delete(listener);
    },
  };
})();`;
