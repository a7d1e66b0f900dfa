import type { Case } from './cases';

/** What a handler is given. Header names are in lower case; a JSON body arrives parsed, any other as text. */
export type ServiceRequest<Body = Record<string, unknown>> = {
  method: string;
  path: string;
  params: Record<string, string>;
  query: Record<string, string>;
  /** The query as it was sent, without its "?". */
  search: string;
  headers: Record<string, string | undefined>;
  cookies: Record<string, string>;
  body: Body;
  /** Whether the page or the test asked for this awkward case here. */
  hasCase(name: string): boolean;
  /** The awkward cases asked for here, in their order and with their values. */
  cases: Case[];
  /** Notes that the request is not what a right app would send. The answer stays the ordinary one. */
  complain(text: string): void;
};

/** A handler's answer when it is more than a JSON body with status 200. */
export class Reply {
  constructor(
    readonly body: unknown,
    readonly status = 200,
    readonly headers: Record<string, string> = {},
    /** How long the service takes for it, in milliseconds; tests without a server do not wait. */
    readonly delay = 0,
  ) {}
}

export const later = (body: unknown, delay = 1000) => new Reply(body, 200, {}, delay);

export const page = (html: string) => new Reply(html, 200, { 'content-type': 'text/html; charset=utf-8' });
export const plainText = (text: string) =>
  new Reply(text, 200, { 'content-type': 'text/plain; charset=utf-8' });

/** What the services remember between requests: named maps, and running numbers. */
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
 * Answers a path. ":name" stands for one part of the path, a "*" at the end for the rest; capitals make no
 * difference. What a handler returns is the JSON body, or a `Reply`.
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
  for (const { method: wanted, pattern, names, handler } of routes) {
    const match = wanted === method && pattern.exec(path);
    if (match) {
      const params = names.map((name, index) => [name, decodeURIComponent(match[index + 1] ?? '')]);
      return { handler, params: Object.fromEntries(params) as Record<string, string> };
    }
  }
  return undefined;
}

/** Whether the path belongs to a service family, known or unknown to it, and so not to the app's own files. */
export const isServicePath = (path: string) =>
  roots.has(path.split('/')[1]?.toLowerCase() ?? '') || /^\/[\w-]*api(v\d+)?\//i.test(path);
