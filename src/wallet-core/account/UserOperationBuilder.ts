import { getAddress, hexlify, toQuantity, ZeroAddress } from 'ethers';

/** An operation of an account, as version 0.6 of the EntryPoint takes it. */
export interface UserOperation {
  sender: string;
  nonce: bigint;
  initCode: string;
  callData: string;
  callGasLimit: bigint;
  verificationGasLimit: bigint;
  preVerificationGas: bigint;
  maxFeePerGas: bigint;
  maxPriorityFeePerGas: bigint;
  paymasterAndData: string;
  signature: string;
}
/** Every value is hex text. What was never set is missing. */
export type UserOperationJson = Partial<Record<keyof UserOperation, string>>;

type Numeric = bigint | number | string;
type Bytes = string | Uint8Array;
type Written = { [Name in keyof UserOperation]: UserOperation[Name] extends bigint ? Numeric : Bytes };

export const DEFAULT_VERIFICATION_GAS_LIMIT = 70_000n;
export const DEFAULT_CALL_GAS_LIMIT = 35_000n;
export const DEFAULT_PRE_VERIFICATION_GAS = 21_000n;

/** Without limits of gas: those are estimated. */
export const DEFAULT_USER_OP: Partial<UserOperation> = {
  sender: ZeroAddress,
  nonce: 0n,
  initCode: '0x',
  callData: '0x',
  maxFeePerGas: 0n,
  maxPriorityFeePerGas: 0n,
  paymasterAndData: '0x',
  signature: '0x',
};

const bytes = (value: Bytes) => hexlify(value);
const readers: { [Name in keyof UserOperation]: (value: never) => UserOperation[Name] } = {
  sender: (address: string) => getAddress(address),
  nonce: BigInt,
  initCode: bytes,
  callData: bytes,
  callGasLimit: BigInt,
  verificationGasLimit: BigInt,
  preVerificationGas: BigInt,
  maxFeePerGas: BigInt,
  maxPriorityFeePerGas: BigInt,
  paymasterAndData: bytes,
  signature: bytes,
};

/** One operation under construction. Every setter returns the builder. */
export class UserOperationBuilder {
  private defaultOp = { ...DEFAULT_USER_OP };
  private currentOp = { ...this.defaultOp };

  /** The known fields that are given, as the builder holds them. */
  resolveFields(fields: Partial<Written>): Partial<UserOperation> {
    const given = Object.entries(readers).filter(([name]) => fields[name as keyof Written] !== undefined);
    return Object.fromEntries(
      given.map(([name, read]) => [name, read(fields[name as keyof Written] as never)]),
    );
  }

  getOp = () => this.currentOp;

  setPartial(fields: Partial<Written>) {
    this.currentOp = { ...this.currentOp, ...this.resolveFields(fields) };
    return this;
  }

  setMaxFeePerGas = (value?: Numeric, bump?: number) => this.setFee('maxFeePerGas', value, bump);
  setMaxPriorityFeePerGas = (value?: Numeric, bump?: number) =>
    this.setFee('maxPriorityFeePerGas', value, bump);

  /** Text comes from a node, in hexadecimal digits: that is raised, for fees may rise until the operation arrives. */
  private setFee(name: 'maxFeePerGas' | 'maxPriorityFeePerGas', value?: Numeric, bump = 0.2) {
    if (!value) return this;
    if (typeof value !== 'string') return this.setPartial({ [name]: value });
    const fee = Number.parseInt(value, 16);
    return this.setPartial({ [name]: fee + Math.round(fee * bump) });
  }

  /** Stay after `resetOp`. */
  useDefaults(fields: Partial<Written>) {
    this.defaultOp = { ...this.defaultOp, ...this.resolveFields(fields) };
    return this.setPartial(fields);
  }

  resetDefaults() {
    this.defaultOp = { ...DEFAULT_USER_OP };
    return this;
  }

  resetOp() {
    this.currentOp = { ...this.defaultOp };
    return this;
  }

  toJson(): UserOperationJson {
    const written = Object.entries(this.currentOp).map(([name, value]) => [
      name,
      typeof value === 'string' && value.startsWith('0x') ? value : toQuantity(value),
    ]);
    return Object.fromEntries(written) as UserOperationJson;
  }

  build() {
    return this.setPartial(this.currentOp).toJson();
  }
}
