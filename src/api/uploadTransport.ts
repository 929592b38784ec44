import axios from 'axios';

import type { Answer, Exchange } from './types';

const client = axios.create({
  transformResponse: (data: unknown) => data, // read where the headers are known
});

export async function upload(exchange: Exchange): Promise<Answer> {
  const { status, headers, data } = await client.request<unknown>(exchange);
  return { status, headers, data };
}
