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

/** The agency's hosts: an address in an answer leads back to these services. */
const ownHosts = /https:\/\/[\w.-]+\.example/g;

const isPicture = (path: string) =>
  /\.(png|jpe?g|gif|svg|webp|ico)$/i.test(path) && !path.startsWith('/assets/');

/**
 * Which awkward cases a page asks for, and by which load of it: a case that happens once happens once a load. The page
 * itself would have to wait for its cookies before it draws anything. Language and country are told by
 * cookies of the site.
 */
function pageCookies(url: string): string[] {
  const asked = new URL(url, 'http://page').searchParams;
  const cookies = {
    case: asked.get('case') ?? '',
    visit: `${Date.now()}-${Math.random()}`,
    culture: asked.get('culture') ?? 'en-US',
    site: asked.get('portal')?.toUpperCase() ?? 'US',
  };
  return Object.entries(cookies).map(([name, value]) => `${name}=${encodeURIComponent(value)}; path=/`);
}

/** The address of the page that is being loaded. A development server answers the page itself, so its script tells. */
function loadedPage({ url = '/', headers }: IncomingMessage): string | undefined {
  if (headers.accept?.includes('text/html')) return url;
  return url.startsWith('/host/index.ts.bundle') ? headers.referer : undefined;
}

/** Answers the requests that are meant for the agency's services, and leaves the others to the next server. */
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
    // The connection drops in the middle of the answer: a browser asks by itself again when nothing has come.
    response.writeHead(200, { 'content-type': 'application/json', 'content-length': 2 });
    response.write('{', () => request.socket.destroy());
    return;
  }
  if (reply.delay) await new Promise((done) => setTimeout(done, reply.delay));
  if (reply.status === 404) console.warn(`services: no answer to ${method} ${path}`);
  const isText = 'content-type' in reply.headers;
  // No word beside the status, as the phone's client gives none: an app that reads one would work in a browser only.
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
  response.end(text.replace(ownHosts, `http://${request.headers.host}`));
}
