import { createService } from '../../service/createService';

let service = createService();

/** Sends what the app fetches to a fresh local service in this process. */
export function useService(): void {
  service = createService();
  globalThis.fetch = (async (input: RequestInfo | URL, init?: RequestInit) => {
    const response = await service.handle(new Request(input as string, init));
    if (!response || response === 'drop') throw new TypeError('Network request failed');
    return response;
  }) as typeof fetch;
}
