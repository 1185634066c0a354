import type { Records } from '../records';
import type { Fault } from '../switches';

/** A REST request, with the fault that a test has set for it. */
export type Call = { request: Request; url: URL; records: Records; fault?: Fault };

export type Handler = (call: Call) => Promise<Response> | Response;

/** Handlers by method and path, such as "POST /api/graphql/". */
export type Routes = Record<string, Handler>;

export async function readForm(request: Request): Promise<Record<string, string | File>> {
  const form = (await request.formData()) as unknown as Iterable<[string, string | File]>;
  return Object.fromEntries(form);
}
