import axios, { type AxiosError } from 'axios';

import { whileAwake } from '../platform/keepAwake';
import type { Answer, Exchange, ExchangeFailure } from './types';

const client = axios.create({
  transformResponse: (data: unknown) => data, // read where the headers are known
});

export async function upload(exchange: Exchange): Promise<Answer> {
  try {
    const { status, headers, data } = await whileAwake(() => client.request<unknown>(exchange));
    return { status, headers, data };
  } catch (error) {
    const { message, request, response } = error as AxiosError;
    // A phone keeps the status of an answer that broke off on its way: that was none.
    if (!response && request) throw { message, request: { status: 0 } } satisfies ExchangeFailure;
    throw error;
  }
}
