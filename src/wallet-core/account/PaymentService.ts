import type { Contract } from 'ethers';

import { addressOf, ERC20Contract, qavAccountInterface, TokenMessageEmitterContract } from './contracts';
import { normalizeAmountValue, resolveAddress } from './values';

export interface TransferERC20MessageParams {
  /** Decimal text in whole tokens. */
  amount: string;
  to: string | undefined;
  token: { address: string; decimals: number };
  /** Anybody can read it on the chain, for ever. */
  msg: string;
}

export interface PaymentServiceOptions {
  tokenMessageEmitterAddress: string;
  /** Tells in the console what is written, but neither amounts nor messages. */
  debug?: boolean;
}

const encode = (contract: Contract, method: string, args: unknown[]) =>
  contract.interface.encodeFunctionData(method, args);

/** Writes what the member's account has to do for a payment with a message. It sends nothing. */
export class PaymentService {
  private readonly emitterAddress: string;
  private readonly debug: boolean;

  constructor({ tokenMessageEmitterAddress, debug = false }: PaymentServiceOptions) {
    this.emitterAddress = tokenMessageEmitterAddress;
    this.debug = debug;
  }

  async transferERC20Message(params: TransferERC20MessageParams) {
    if (this.debug) console.debug('Transfer erc20 with message');
    try {
      return await this.encodeTransfer(params);
    } catch (failure) {
      if (this.debug) console.error('Transfer erc20 with message', failure);
      throw failure;
    }
  }

  private async encodeTransfer({ amount, to = '', token, msg }: TransferERC20MessageParams) {
    const [recipient, tokenAddress, emitterAddress, units] = await Promise.all([
      resolveAddress(to),
      resolveAddress(token.address),
      resolveAddress(this.emitterAddress),
      normalizeAmountValue(amount, token.decimals),
    ]);
    const [paid, emitter] = [ERC20Contract(tokenAddress), TokenMessageEmitterContract(emitterAddress)];
    const calldata = qavAccountInterface.encodeFunctionData('executeBatch', [
      [addressOf(paid), addressOf(emitter)],
      [0, 0],
      [
        // The emitter may take what this payment needs, and nothing more.
        encode(paid, 'approve', [emitterAddress, units]),
        encode(emitter, 'transferERC20', [tokenAddress, recipient, units, msg]),
      ],
    ]);
    return { calldata };
  }
}
