import { ZeroAddress } from 'ethers';

import { ERC20Contract, ERC721Contract, erc20Interface, view } from './contracts';
import { UserOperationPipeline } from './UserOperationPipeline';
import { formatUnits, normalizeAmountValue, resolveAddress } from './values';

interface Answer {
  success: boolean;
  returnData: string;
}

/** From a balance and its decimals. Nothing, where a contract answers with something else. */
export function readBalance(answers: Answer[]) {
  try {
    const [balance, decimals] = answers.map(({ returnData }) => BigInt(returnData));
    return answers.every(({ success }) => success) ? formatUnits(balance!, decimals) : '0';
  } catch {
    return '0';
  }
}

/** Sends tokens and NFTs, and reads what the account holds. */
export class TransferringAccount extends UserOperationPipeline {
  getContracts = () => ({ ...this._getTokenContracts(), factory: this._factoryContract });

  protected _getTokenContracts = () => ({
    QAV: ERC20Contract(this._exportOptions.platformToken.address, this._jsonRpc),
  });

  /** The amount is in whole platform tokens. */
  async transfer<Simulate extends boolean = false>(
    recipient: string,
    amount: string | number,
    simulate?: Simulate,
  ) {
    const [to, units] = await Promise.all([
      resolveAddress(recipient),
      normalizeAmountValue(amount, this._exportOptions.platformToken.decimal),
    ]);
    return this._run(this._call(this.getContracts().QAV, 'transfer', [to, units]), simulate);
  }

  /** A dry run tells all changes. */
  async transferNFT<Simulate extends boolean = false>(
    request: { to: string; contractAddress: string; tokenId: string },
    simulate?: Simulate,
  ) {
    const to = await resolveAddress(request.to);
    const collection = ERC721Contract(await resolveAddress(request.contractAddress));
    return this._run(
      ({ smartAccountAddress }) =>
        this._call(collection, 'transferFrom', [smartAccountAddress, to, request.tokenId]),
      simulate,
      'all',
    );
  }

  /** The zero address when nobody is known to own it. */
  async nftOwnerOf(contractAddress: string, tokenId: string) {
    try {
      const collection = ERC721Contract(await resolveAddress(contractAddress), this._jsonRpc);
      return await view<string>(collection, 'ownerOf', tokenId);
    } catch {
      return ZeroAddress;
    }
  }

  /** In the token's smallest unit, under its name. */
  async getTokenBalances(): Promise<Record<string, string>> {
    const balance = await view(this._getTokenContracts().QAV, 'balanceOf', this._smartAccountAddress);
    return { [this._exportOptions.platformToken.name]: String(balance) };
  }

  async getETHBalance(): Promise<Record<string, string>> {
    const balance = await this._jsonRpc.getBalance(this._smartAccountAddress!);
    return { [this._exportOptions.ethNativeAddress]: formatUnits(balance) };
  }

  /** In whole tokens, under each address as it was given; all in one read. */
  async getTokenBalancesByAddresses(addresses: string[]): Promise<Record<string, string>> {
    const balanceOf = erc20Interface.encodeFunctionData('balanceOf', [this._smartAccountAddress]);
    const decimals = erc20Interface.encodeFunctionData('decimals');
    const calls = addresses.flatMap((target) =>
      [balanceOf, decimals].map((callData) => ({ target, callData, allowFailure: false })),
    );
    const answers = await view<Answer[]>(this._multicall3Contract, 'aggregate3', calls);
    return Object.fromEntries(
      addresses.map((address, place) => [address, readBalance(answers.slice(place * 2, place * 2 + 2))]),
    );
  }
}
