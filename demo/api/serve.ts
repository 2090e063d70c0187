import type { AnyCall, Call, Calls } from '#shell/lib/api/calls';
import { troubleWith } from './trouble.ts';

/** Thrown by a handler: the answer that tells the user why not. Code 401 asks for a new token. */
export class Refused extends Error {
  constructor(
    message: string,
    readonly code = 400,
  ) {
    super(message);
  }
}

/** A result with what stands beside it. */
export class Answered<Result = unknown> {
  constructor(
    readonly result: Result,
    readonly beside: { total?: number; message?: string } = {},
  ) {}
}

type Outcome<Result> = Result | Answered<Result>;

/** Written as a method, so that a list can hold handlers of all calls. */
interface Handling<Fields, World, Result> {
  handle(fields: Fields, world: World, request: Request): Outcome<Result> | Promise<Outcome<Result>>;
}
type AnyHandler<World> = Handling<object, World, unknown>['handle'];

/** What answers the calls of one module of a contract. */
export type Handlers<Module, World> = {
  [Name in keyof Module]: Module[Name] extends Call<infer _, infer Fields, infer Result>
    ? Handling<Fields, World, Result>['handle']
    : never;
};

/** How a family of servers is reached and writes its answers. */
export interface Manner {
  /** Path of the server that the call goes to, such as "/api/xy/". */
  root(call: AnyCall): string;
  done(answered: Answered, call: AnyCall): Response;
  refused(refusal: Refused, call: AnyCall): Response;
}

interface Route<World> {
  name: string;
  call: AnyCall;
  path: RegExp;
  handler: AnyHandler<World>;
}

type Server = (request: Request) => Promise<Response>;

/** Makes a server of a contract. A missing or wrong handler does not compile. */
export function serve<Contract extends Record<string, Calls>, World>(
  contract: Contract,
  world: () => World,
  handlers: { [Module in keyof Contract]: Handlers<Contract[Module], World> },
  manner: Manner,
): Server;
export function serve<World>(
  contract: Record<string, Calls>,
  world: () => World,
  handlers: Record<string, Record<string, AnyHandler<World>>>,
  manner: Manner,
): Server {
  const routes = Object.entries(contract)
    .flatMap(([module, calls]) =>
      Object.entries(calls).map(([name, call]): Route<World> & { fixed: number } => {
        const path = manner.root(call) + call.path.split('?')[0];
        const handler = handlers[module][name];
        return { name: `${module}.${name}`, call, handler, ...patternOf(path) };
      }),
    )
    .toSorted((a, b) => b.fixed - a.fixed);

  return async (request) => {
    const { pathname } = new URL(request.url);
    const route = routes.find(({ call, path }) => call.method === request.method && path.test(pathname));
    if (!route) return new Response(null, { status: 404 });

    const { refuse, code, late = 0, lost, offline } = troubleWith(route.name, request);
    if (late) await new Promise((resolve) => setTimeout(resolve, late));
    if (offline) return Response.error();
    if (refuse !== undefined) return manner.refused(new Refused(refuse, code), route.call);
    const response = await respond(route, world(), request, manner);
    return lost ? Response.error() : response;
  };
}

/** A pattern for a path; `fixed` counts the characters that stand in it, so that "video/list" beats "video/:id". */
function patternOf(path: string) {
  const parts = path.split(/:([a-z]\w*)/i);
  const text = parts.map((part, i) => (i % 2 ? `(?<${part}>[^/]+)` : part.replaceAll('.', '\\.')));
  return {
    path: new RegExp(`^${text.join('')}$`),
    fixed: parts.filter((_, i) => i % 2 === 0).join('').length,
  };
}

async function bodyOf(request: Request): Promise<object> {
  const type = request.headers.get('content-type') ?? '';
  if (type.includes('form-data')) return Object.fromEntries(await request.clone().formData());
  return JSON.parse((type.includes('json') && (await request.text())) || '{}');
}

async function respond<World>(
  { call, path, handler }: Route<World>,
  world: World,
  request: Request,
  manner: Manner,
): Promise<Response> {
  const { pathname, searchParams } = new URL(request.url);
  const inPath = Object.entries(path.exec(pathname)?.groups ?? {}).map(([name, text]) => [
    name,
    decodeURIComponent(text),
  ]);
  const fields = { ...(await bodyOf(request)), ...Object.fromEntries([...searchParams, ...inPath]) };
  try {
    const outcome = await handler(fields, world, request);
    return manner.done(outcome instanceof Answered ? outcome : new Answered(outcome), call);
  } catch (error) {
    if (error instanceof Refused) return manner.refused(error, call);
    throw error;
  }
}
