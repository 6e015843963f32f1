type Fields = Record<string, string | number | boolean>;

/** On a slow line an answer takes its time, twice when a resting connection turns out to be closed. */
const TIMEOUT = 30_000;

const encode = (fields: Fields) =>
  new URLSearchParams(Object.entries(fields).map(([name, value]) => [name, String(value)])).toString();

async function json<T>(url: string, init?: RequestInit): Promise<T> {
  // The player waits for it, while pictures may come later.
  const reply = await fetch(url, { ...init, priority: 'high', signal: AbortSignal.timeout(TIMEOUT) });
  if (!reply.ok) throw new Error(`${url}: ${reply.status}`);
  return reply.json();
}

/** Calls of the auxiliary services; all of them answer JSON. */
export class Http {
  static get<T = unknown>(url: string, fields: Fields = {}) {
    const query = encode(fields);
    return json<T>(query ? `${url}${url.includes('?') ? '&' : '?'}${query}` : url);
  }

  static post<T = unknown>(url: string, fields: Fields = {}) {
    return json<T>(url, {
      method: 'POST',
      headers: { 'content-type': 'application/x-www-form-urlencoded' },
      body: encode(fields),
    });
  }
}
