import { FetchRequest, JsonRpcProvider } from 'ethers';

/** Asks a node of the chain. */
export function chainProvider(url: string, chainId: number) {
  const request = new FetchRequest(url);
  request.timeout = 10_000; // by itself it waits for five minutes
  // Without these a read may be 250 ms old, waits for others to join it, and first asks for the chain's number.
  return new JsonRpcProvider(request, chainId, { staticNetwork: true, cacheTimeout: -1, batchMaxCount: 1 });
}
