// The chain's node and its bundler, as an app reaches them: JSON-RPC 2.0, one call or a list of them.
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';

import type { Failure } from '../chain/node.ts';
import { type Call, query, routes } from '../http.ts';

interface RemoteCall {
  id: number;
  method: string;
  params?: unknown[];
}

async function respond(c: Call, run: (method: string, params: unknown[]) => Promise<unknown>) {
  const answer = async ({ id, method, params = [] }: RemoteCall) => {
    try {
      return { jsonrpc: '2.0', id, result: await run(method, params) };
    } catch (error) {
      const { message, failure = { code: -32_603, message } } = error as Error & { failure?: Failure };
      return { jsonrpc: '2.0', id, error: failure };
    }
  };
  const calls = await c.req.json<RemoteCall | RemoteCall[]>();
  const answers = await (Array.isArray(calls) ? Promise.all(calls.map(answer)) : answer(calls));
  const isSend = !Array.isArray(calls) && calls.method === 'eth_sendUserOperation';
  if (isSend && c.env.chain.faults.loseAnswer) {
    if ('writeProcessing' in c.env.outgoing) c.env.outgoing.writeProcessing(); // or else Chromium sends a POST again
    c.env.outgoing.destroy();
    return RESPONSE_ALREADY_SENT;
  }
  return c.json(answers);
}

/** What a stranger may ask of the node; the rest would let a page change the chain. */
const isReading = (method: string) => /^(eth_(?!send|sign|accounts)|net_|web3_)/.test(method);

export const chain = routes();
chain.post('/node', async (c) => {
  const { rpc } = await c.env.chain.open();
  return respond(c, async (method, params) => {
    if (isReading(method)) return rpc(method, params);
    throw Object.assign(new Error(), { failure: { code: -32_601, message: `${method} is not offered` } });
  });
});
chain.post('/bundler', async (c) => respond(c, (await c.env.chain.open()).answer));
/** What the chain's coin costs: as many tokens as its gas is worth. */
chain.get('/api/v3/ticker/price', (c) => c.json({ symbol: query(c, 'symbol'), price: '2992.00' }));
