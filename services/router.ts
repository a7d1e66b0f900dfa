import type { Case } from './cases';

/** The request that a handler receives. Header names are in lower case. JSON bodies are parsed, others are text. */
export type ServiceRequest<Body = Record<string, unknown>> = {
  method: string;
  path: string;
  params: Record<string, string>;
  query: Record<string, string>;
  /** The query as sent, without its "?". */
  search: string;
  headers: Record<string, string | undefined>;
  cookies: Record<string, string>;
  body: Body;
  /** True if the page or test has requested this case for the current path. */
  hasCase(name: string): boolean;
  /** Cases requested for the current path, in their order. */
  cases: Case[];
  /** Reports that a correct app would not send this request. The response stays the same. */
  complain(text: string): void;
};

/** Response of a handler that needs more than a JSON body with status 200. */
export class Reply {
  constructor(
    readonly body: unknown,
    readonly status = 200,
    readonly headers: Record<string, string> = {},
    /** Response time in ms. Tests that run without a server do not wait. */
    readonly delay = 0,
  ) {}
}

export const delayedReply = (body: unknown, delay = 1000) => new Reply(body, 200, {}, delay);

export const page = (html: string) => new Reply(html, 200, { 'content-type': 'text/html; charset=utf-8' });
export const plainText = (text: string) =>
  new Reply(text, 200, { 'content-type': 'text/plain; charset=utf-8' });

/** State that the services keep between requests: named maps and consecutive numbers. */
export class ServiceState {
  private readonly maps = new Map<string, Map<string, unknown>>();
  private lastNumber = 41_000;

  map<Value>(name: string): Map<string, Value> {
    let found = this.maps.get(name);
    if (!found) this.maps.set(name, (found = new Map()));
    return found as Map<string, Value>;
  }

  nextNumber(): number {
    return ++this.lastNumber;
  }
}

export type Handler<Body = Record<string, unknown>> = (
  request: ServiceRequest<Body>,
  state: ServiceState,
) => unknown;

type Route = { method: string; pattern: RegExp; names: string[]; handler: Handler };

const routes: Route[] = [];
const roots = new Set<string>();

/**
 * Registers a handler for a path. ":name" matches one segment, and "*" at the end matches the rest. Case is ignored.
 * The handler returns a JSON body or a `Reply`.
 */
export function route<Body = Record<string, unknown>>(
  method: 'GET' | 'POST' | 'PUT' | 'DELETE',
  path: string,
  handler: Handler<Body>,
): void {
  const names: string[] = [];
  const source = path
    .replace(/[.+()]/g, '\\$&')
    .replace(/:(\w+)/g, (_, name: string) => {
      names.push(name);
      return '([^/]*)';
    })
    .replace(/\*$/, '.*');
  roots.add(path.split('/')[1]!.toLowerCase());
  routes.push({ method, pattern: new RegExp(`^${source}/?$`, 'i'), names, handler: handler as Handler });
}

export function findRoute(method: string, path: string) {
  for (const { method: routeMethod, pattern, names, handler } of routes) {
    const match = routeMethod === method && pattern.exec(path);
    if (match) {
      const params = names.map((name, index) => [name, decodeURIComponent(match[index + 1] ?? '')]);
      return { handler, params: Object.fromEntries(params) as Record<string, string> };
    }
  }
  return undefined;
}

/** True if a path belongs to the services, even to an unknown call, and not to the app's own files. */
export const isServicePath = (path: string) =>
  roots.has(path.split('/')[1]?.toLowerCase() ?? '') || /^\/[\w-]*api(v\d+)?\//i.test(path);
