import { type Contract, formatUnits as format, isAddress, parseUnits as parse, type Provider } from 'ethers';

import { ERC1155InterfaceId, ERC721InterfaceId } from './constants';
import { ERC1155Contract, ERC165Contract, ERC721Contract, view } from './contracts';
import { ValidationError, WalletError } from './errors';

export const parseUnits = (amount: string, decimals: number | bigint = 18) => parse(amount, decimals);
export const formatUnits = (amount: bigint, decimals: number | bigint = 18) => format(amount, decimals);

/** The number that a text begins with in hexadecimal digits. */
export const parseEstGasToNumber = (gas: string) => Number.parseInt(gas, 16);

/** A whole number and a quarter on top, for what may cost more than was estimated. */
export const toHex = (value: bigint | number | string) => `0x${((BigInt(value) * 125n) / 100n).toString(16)}`;

/** The address, if it is one. */
export async function resolveAddress(value: string): Promise<string> {
  if (typeof value === 'string' && value.startsWith('0x') && isAddress(value)) return value;
  throw new ValidationError('Invalid wallet address');
}

/** An amount of whole tokens in the token's smallest unit. */
export async function normalizeAmountValue(
  amount: string | number,
  decimals: number | bigint = 18,
): Promise<bigint> {
  const text = String(amount);
  if (/^\d+(\.\d*)?$|^\.\d+$/.test(text)) {
    const [whole = '', fraction = ''] = text.split('.');
    if (fraction.length <= Number(decimals)) return parse(`${whole || '0'}.${fraction || '0'}`, decimals);
  }
  throw new ValidationError('Invalid amount');
}

/** What kind of NFTs a contract holds. */
export async function getTokenType(address: string, provider: Provider) {
  const probe = ERC165Contract(address, provider);
  const supports = (id: string) => view<boolean>(probe, 'supportsInterface', id);
  if (await supports(ERC721InterfaceId)) {
    return { isERC721: true, contract: ERC721Contract(address, provider) as Contract };
  }
  if (await supports(ERC1155InterfaceId)) {
    return { isERC721: false, contract: ERC1155Contract(address, provider) as Contract };
  }
  throw new WalletError('Token does not support');
}
