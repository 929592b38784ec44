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

const encode = (contract: Contract, method: string, args: unknown[]) =>
  contract.interface.encodeFunctionData(method, args);

/** Writes what the member's account has to do for a payment with a message. It sends nothing. */
export class PaymentService {
  private readonly emitterAddress: string;

  constructor({ tokenMessageEmitterAddress }: { tokenMessageEmitterAddress: string }) {
    this.emitterAddress = tokenMessageEmitterAddress;
  }

  async transferERC20Message({ amount, to = '', token, msg }: TransferERC20MessageParams) {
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
