import { noteArrival } from './arrivals';
import type { TextAnswer, TextRequest } from './requestText';

export async function requestText(
  method: string,
  url: string,
  request: TextRequest = {},
): Promise<TextAnswer> {
  // With its cache a browser lets a request wait, for up to 20 s, until the same one before it has its answer.
  const response = await fetch(url, { method, ...request, cache: 'no-store', credentials: 'omit' });
  return { status: response.status, statusText: response.statusText, text: await textOf(response) };
}

async function textOf({ body }: Response): Promise<string> {
  const reader = body?.getReader();
  const decoder = new TextDecoder();
  let text = '';
  for (;;) {
    const piece = await reader?.read();
    noteArrival();
    if (!piece?.value) return text + decoder.decode();
    text += decoder.decode(piece.value, { stream: true });
  }
}
