/** The kit of MetaMask asks Node for random bytes, also on phones. */
export default { webcrypto: globalThis.crypto };
