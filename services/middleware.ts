import type { IncomingMessage, ServerResponse } from 'node:http';
import { answer, servicePath } from './answer';
import { picture } from './picture';
import { isServicePath, Reply, type ServiceState } from './router';

async function readBody(request: IncomingMessage): Promise<unknown> {
  const pieces: Buffer[] = [];
  for await (const piece of request) pieces.push(piece as Buffer);
  const text = Buffer.concat(pieces).toString();
  try {
    return text ? JSON.parse(text) : undefined;
  } catch {
    return text;
  }
}

/** URLs of the agency's servers. In responses they are replaced by the address of these services. */
const agencyOrigins = /https:\/\/[\w.-]+\.example/g;

const isPicture = (path: string) =>
  /\.(png|jpe?g|gif|svg|webp|ico)$/i.test(path) && !path.startsWith('/assets/');

/**
 * Returns the page's cookies: the requested cases, the language and country as on the site, and an id of this page
 * load, so that a case that applies once does so once per load. They are set here because the page would have to delay
 * its first render to set them itself.
 */
function pageCookies(url: string): string[] {
  const params = new URL(url, 'http://page').searchParams;
  const cookies = {
    case: params.get('case') ?? '',
    visit: `${Date.now()}-${Math.random()}`,
    culture: params.get('culture') ?? 'en-US',
    site: params.get('portal')?.toUpperCase() ?? 'US',
  };
  return Object.entries(cookies).map(([name, value]) => `${name}=${encodeURIComponent(value)}; path=/`);
}

/**
 * Returns the URL of the page that is being loaded. A development server responds to the page request itself, so there
 * the request for its script reveals the URL.
 */
function loadedPage({ url = '/', headers }: IncomingMessage): string | undefined {
  if (headers.accept?.includes('text/html')) return url;
  return url.startsWith('/host/index.ts.bundle') ? headers.referer : undefined;
}

export async function serviceMiddleware(
  request: IncomingMessage,
  response: ServerResponse,
  next: () => void,
  state: ServiceState,
): Promise<void> {
  const { method = 'GET', url = '/' } = request;
  const path = servicePath(url);
  if (method === 'GET' && isPicture(path)) {
    response.writeHead(200, { 'content-type': 'image/svg+xml', 'cache-control': 'max-age=3600' });
    response.end(picture(path));
    return;
  }
  if (!isServicePath(path)) {
    const page = loadedPage(request);
    if (page) response.setHeader('set-cookie', pageCookies(page));
    return next();
  }

  const headers = request.headers as Record<string, string | undefined>;
  let reply: Awaited<ReturnType<typeof answer>>;
  try {
    reply = await answer({ method, url, headers, body: await readBody(request) }, state);
  } catch (error) {
    console.error(`services: ${method} ${path} failed:`, error);
    reply = new Reply({ Message: 'The stand-in service failed; its log tells why.' }, 500);
  }
  if (reply === 'silent') return;
  if (reply === 'noAnswer') {
    // Drops the connection in the middle of the response, since a browser repeats a request by itself if nothing has
    // arrived.
    response.writeHead(200, { 'content-type': 'application/json', 'content-length': 2 });
    response.write('{', () => request.socket.destroy());
    return;
  }
  if (reply.delay) await new Promise((done) => setTimeout(done, reply.delay));
  if (reply.status === 404) console.warn(`services: ${method} ${path} was not found`);
  const isText = 'content-type' in reply.headers;
  // Sends no status text, since the phone's HTTP client provides none. An app that reads it would work only in a
  // browser.
  response.writeHead(reply.status, '', {
    'content-type': 'application/json; charset=utf-8',
    'cache-control': 'no-store',
    ...reply.headers,
  });
  if (Buffer.isBuffer(reply.body)) {
    response.end(reply.body);
    return;
  }
  const text = isText ? String(reply.body) : JSON.stringify(reply.body ?? null);
  response.end(text.replace(agencyOrigins, `http://${request.headers.host}`));
}
