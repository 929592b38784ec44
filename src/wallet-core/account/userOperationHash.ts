import { AbiCoder, keccak256 } from 'ethers';

import type { UserOperationJson } from './UserOperationBuilder';

const encode = (types: string, ...values: unknown[]) =>
  keccak256(AbiCoder.defaultAbiCoder().encode(types.split(' '), values));

/**
 * What the owner signs for an operation, as version 0.6 of the EntryPoint reckons it. The contract would tell it, too,
 * but through a node that could name another operation's.
 */
export function userOperationHash(operation: UserOperationJson, entryPoint: string, chainId: number) {
  const content = encode(
    'address uint256 bytes32 bytes32 uint256 uint256 uint256 uint256 uint256 bytes32',
    operation.sender,
    operation.nonce,
    keccak256(operation.initCode!),
    keccak256(operation.callData!),
    operation.callGasLimit,
    operation.verificationGasLimit,
    operation.preVerificationGas,
    operation.maxFeePerGas,
    operation.maxPriorityFeePerGas,
    keccak256(operation.paymasterAndData!),
  );
  return encode('bytes32 address uint256', content, entryPoint, chainId);
}
