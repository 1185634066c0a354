import { execute, identify } from './graphql';
import { createRecords, type RecordsOptions } from './records';
import { type Call, type Handler, type Routes, readForm } from './rest/routes';
import { createSignInRoutes } from './rest/signIn';
import { createTagReader } from './rest/tagReader';
import { createStorage, getFileUrl, signAddresses, storagePath } from './storage';
import { createSwitches } from './switches';

const refuse = (status: number, detail: string) => Response.json({ detail }, { status });

/** A stand-in for the backend. It answers GraphQL and REST requests from memory. */
export function createService(options: Pick<RecordsOptions, 'password'> = {}) {
  const createState = (records: RecordsOptions = {}) => ({
    records: createRecords({ ...options, ...records }),
    storage: createStorage(),
    switches: createSwitches(),
    readTag: createTagReader(),
  });
  let state = createState();

  const presign = async ({ request, url }: Call) => {
    if (typeof identify(state.records, request.headers) === 'number') return refuse(401, 'Invalid token.');
    const { fileName } = await request.json();
    const relativeKey = state.storage.createKey('files', String(fileName));
    return Response.json({
      url: url.origin + storagePath,
      fields: { key: relativeKey, policy: 'local' },
      getUrl: getFileUrl(relativeKey, url.origin),
      relativeKey,
    });
  };

  const presignPhoto = async ({ request, url }: Call) => {
    if (typeof identify(state.records, request.headers) === 'number') return refuse(401, 'Invalid token.');
    const { extension } = await request.json();
    const key = state.storage.createKey('photos', `photo.${extension}`);
    // The photo's address will be this `url`, a slash and the key.
    return Response.json({ url: url.origin + storagePath.slice(0, -1), fields: { key, policy: 'local' } });
  };

  const answerGraphql = async ({ request, url, fault }: Call) => {
    const context = identify(state.records, request.headers);
    if (context === 401) return refuse(401, 'Invalid token.');
    if (context === 403) return refuse(403, "You don't have permission to act for this user.");
    const answer = await execute(await request.json(), { ...context, origin: url.origin }, fault);
    const { signsAddresses, log } = state.switches;
    return Response.json(signsAddresses ? signAddresses(answer, url.origin, log.length) : answer);
  };

  const readTag = ({ request }: Call) => {
    if (typeof identify(state.records, request.headers) === 'number') return refuse(401, 'Invalid token.');
    return Response.json(state.readTag());
  };

  const storeFile = async ({ request }: Call) => state.storage.put(await readForm(request));

  const routes: Routes = {
    ...createSignInRoutes(),
    'POST /api/graphql/': answerGraphql,
    'POST /api/generate-file-upload-presigned-url/': presign,
    'POST /api/generate-presigned-work-order-image-post/': presignPhoto,
    'POST /api/equipment-tag-ocr/': readTag,
    [`POST ${storagePath}`]: storeFile,
    [`POST ${storagePath.slice(0, -1)}`]: storeFile,
    'POST /_service/reset': async ({ request }) => {
      const text = await request.text();
      state = createState(text ? JSON.parse(text) : {});
      return Response.json({ ok: true });
    },
    'POST /_service/faults': async ({ request }) => {
      state.switches.addFault(await request.json());
      return Response.json({ ok: true });
    },
    'POST /_service/minimum-version': async ({ request }) => {
      state.switches.minimumVersion = (await request.json()).version;
      return Response.json({ ok: true });
    },
    'POST /_service/signed-addresses': () => {
      state.switches.signsAddresses = true;
      return Response.json({ ok: true });
    },
    'GET /_service/log': () => Response.json(state.switches.log),
  };

  const findHandler = ({ method }: Request, { pathname }: URL): Handler | undefined => {
    if (method === 'GET' && pathname.startsWith(storagePath)) {
      return () => state.storage.get(decodeURIComponent(pathname.slice(storagePath.length)));
    }
    if (/^\/api\/versions\/(ios|android)_fm_app\/$/.test(pathname)) {
      return () => Response.json({ data: { minimumRequiredVersion: state.switches.minimumVersion } });
    }
    return routes[`${method} ${pathname}`];
  };

  return {
    /**
     * Answers a request. Returns undefined if the path isn't the service's, and "drop" to break off the
     * connection.
     */
    async handle(request: Request): Promise<Response | 'drop' | undefined> {
      const url = new URL(request.url);
      const { records } = state;
      const handler = findHandler(request, url);
      if (!handler || url.pathname.startsWith('/_service/')) return handler?.({ request, url, records });

      const { operationName = url.pathname, variables = {} } =
        handler === answerGraphql ? await request.clone().json() : {};
      const headers = Object.fromEntries(request.headers);
      state.switches.log.push({ operation: operationName, variables, headers });

      const fault = state.switches.takeFault(operationName);
      if (fault?.delayMs) await new Promise((resolve) => setTimeout(resolve, fault.delayMs));
      if (fault?.drop === true) return 'drop';
      if (fault?.status) return refuse(fault.status, 'A test asked for this.');
      const response = await handler({ request, url, records, fault });
      return fault?.drop ? 'drop' : response;
    },
  };
}
