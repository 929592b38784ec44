import { sha256 } from '@noble/hashes/sha2.js';

import { compare, hash } from '../../platform/bcrypt';
import { walletCrypto } from '../../platform/walletCrypto';
import { isSameAddress, type WalletStatus } from '../records';
import { toBytes, toHex } from './bytes';
import { deviceShards } from './deviceShards';
import {
  InvalidPasswordError,
  InvalidRecoveryCodeError,
  MissingDeviceShardError,
  SignerError,
} from './errors';
import {
  generateNewShard,
  keyText,
  randomNumber,
  reconstructPrivateKey,
  shardCipher,
  splitKey,
  WrongPasswordError,
} from './shards';
import { type SignerOptions, type StoredSigner, WalletFetcher } from './WalletFetcher';

/** Whoever reads a password's hash may guess at leisure. Nobody guesses a recovery key, and phones need seconds for 10. */
const hashCost = { password: 10, recoveryCode: 4 };

const marks = '@#$%&*?!';
const letters = `abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ0123456789${marks}`;
const wanted = { toRetrieve: true } as const;

/** Notes that an entry opens with the password of a hash. Nobody can try passwords on it. */
export const sealOf = (entry = '', hashedPassword = '') =>
  toHex(sha256(toBytes(`${entry} ${hashedPassword}`)));

function keepEntry(userId: string, entry: string, hashedPassword: string) {
  deviceShards.set(userId, entry);
  deviceShards.setSeal(userId, sealOf(entry, hashedPassword));
  deviceShards.removeNext(userId);
}

/** Signs with the wallet's key, which lives in memory alone. */
interface SigningAccount {
  signMessage: (message: string | Uint8Array) => Promise<string>;
  getAddress: () => Promise<string>;
}

function requireInitialized(status: WalletStatus) {
  if (status === 'activated') return;
  throw new SignerError('Your wallet has not been initialized', 'wallet_has_not_been_initialized_error');
}

/**
 * Holds the key that owns the member's account. It is never stored whole: this device has one shard of it, encrypted
 * with the wallet's password, the service a second, and a third that only the recovery key opens. Any two make it up.
 */
export class QavSigner {
  private readonly options: SignerOptions;
  private readonly fetcher: WalletFetcher;
  private readonly cipher = shardCipher(walletCrypto);
  private account?: SigningAccount;
  private turn = 0;

  constructor(options: SignerOptions) {
    this.options = options;
    this.fetcher = new WalletFetcher(options);
  }

  /** From now on requests speak for whom this id token names. */
  startSession(idToken: string) {
    this.options.accessToken = idToken;
  }

  /** Makes the member's wallet. It stays locked. */
  init(password: string, recoveryCode: string) {
    return this.create(password, recoveryCode);
  }

  async login({ userId, password }: { userId: string; password: string }) {
    const turn = ++this.turn;
    const account = await this.authenticate(userId, password);
    if (turn === this.turn) this.account = account; // else it was locked meanwhile, and stays so
  }

  logout() {
    this.turn++;
    this.account = undefined;
    return Promise.resolve();
  }

  async signMessage(message: string | Uint8Array) {
    if (!this.account) throw new SignerError('The wallet is locked');
    return this.account.signMessage(message);
  }

  /** Nothing while the wallet is locked. */
  async getAddress() {
    return (await this.account?.getAddress()) ?? null;
  }

  isExistedDeviceShare(userId?: string) {
    return Promise.resolve(deviceShards.has(userId));
  }

  getWalletInfo() {
    return this.fetcher.getWalletInfo();
  }

  /** A mark, then letters, digits and marks. */
  generateRecoveryCode(length = 32) {
    const [first, ...others] = walletCrypto.randomBytes(length);
    return marks[first! % marks.length]! + others.map((byte) => letters[byte % letters.length]).join('');
  }

  async retrieveRecoveryCode(password: string) {
    const serverPublicKey = await this.fetcher.getServerPublicKey();
    const selection = { encrypted: { recoveryCode: wanted } };
    const { encryptedRecoveryCode } = await this.fetcher.query(selection, { serverPublicKey });
    try {
      return await this.cipher.decryptShard(encryptedRecoveryCode!, password); // which proves the password
    } catch (failure) {
      throw failure instanceof WrongPasswordError ? new InvalidPasswordError('Invalid password') : failure;
    }
  }

  async changePassword(currentPassword: string, newPassword: string) {
    const { userId, status } = await this.getWalletInfo();
    requireInitialized(status);
    if (!deviceShards.has(userId)) throw new MissingDeviceShardError('Missing device shard.');
    const serverPublicKey = await this.fetcher.getServerPublicKey();
    const selection = { encrypted: { recoveryCode: wanted }, hashed: { password: wanted } };
    const kept = await this.fetcher.query(selection, { serverPublicKey });
    const wrongPassword = 'Invalid password.';
    const deviceShard = await this.openEntry(userId, currentPassword, kept.hashedPassword, wrongPassword);
    const recoveryCode = await this.cipher.decryptShard(kept.encryptedRecoveryCode!, currentPassword);
    await this.protect({ userId, deviceShard, recoveryCode, password: newPassword, serverPublicKey });
  }

  /** Checks the recovery key. What it resolves with then sets a new password. */
  async resetPassword(recoveryCode: string) {
    const { userId, status } = await this.getWalletInfo();
    requireInitialized(status);
    const serverPublicKey = await this.fetcher.getServerPublicKey();
    const { serverShard, encryptedRecoveryShare, hashedRecoveryCode } = await this.fetcher.query(
      { encrypted: { serverShard: wanted, recoveryShare: wanted }, hashed: { recoveryCode: wanted } },
      { serverPublicKey },
    );
    if (!(await matches(recoveryCode, hashedRecoveryCode))) {
      throw new InvalidRecoveryCodeError('Invalid recovery code');
    }
    return async (password: string) => {
      const recoveryShard = await this.cipher.decryptShard(encryptedRecoveryShare!, recoveryCode);
      const deviceShard = generateNewShard([serverShard!, recoveryShard]);
      await this.protect({ userId, deviceShard, recoveryCode, password, serverPublicKey });
    };
  }

  /** Brings the key to a device that has no part of it. It stays locked. */
  async setupForNewDevice({
    userId,
    recoveryCode,
    password,
  }: {
    userId: string;
    recoveryCode: string;
    password: string;
  }) {
    if (deviceShards.has(userId)) throw new SignerError('No setup required.');
    const info = await this.getWalletInfo();
    requireInitialized(info.status);
    const serverPublicKey = await this.fetcher.getServerPublicKey();
    const kept = await this.fetcher.query(
      {
        encrypted: { serverShard: wanted, recoveryShare: wanted },
        hashed: { password: wanted, recoveryCode: wanted },
      },
      { serverPublicKey },
    );
    if (!(await matches(recoveryCode, kept.hashedRecoveryCode))) {
      throw new InvalidRecoveryCodeError('Invalid recovery code.');
    }
    if (!(await matches(password, kept.hashedPassword))) throw new InvalidPasswordError('Invalid password.');
    const recoveryShard = await this.cipher.decryptShard(kept.encryptedRecoveryShare!, recoveryCode);
    const deviceShard = generateNewShard([kept.serverShard!, recoveryShard]);
    const entry = await this.cipher.encryptShard(deviceShard, password);
    keepEntry(info.userId, entry, kept.hashedPassword!);
  }

  /** Puts the key together for as long as somebody holds the result. */
  private async authenticate(userId: string, password: string): Promise<SigningAccount> {
    const { status, address } = await this.getWalletInfo();
    requireInitialized(status);
    const serverPublicKey = await this.fetcher.getServerPublicKey();
    const selection = { encrypted: { serverShard: wanted }, hashed: { password: wanted } };
    const [{ serverShard, hashedPassword }, { Wallet }] = await Promise.all([
      this.fetcher.query(selection, { serverPublicKey }),
      import('ethers'),
    ]);
    const deviceShard = await this.openEntry(userId, password, hashedPassword);
    const account = new Wallet(reconstructPrivateKey([deviceShard, serverShard!]));
    if (!isSameAddress(account.address, address)) throw new InvalidPasswordError('Invalid password');
    return {
      signMessage: (message) => account.signMessage(message),
      getAddress: () => account.getAddress(),
    };
  }

  /**
   * Decrypts this device's shard with the password, if it is the one whose hash the service keeps. Phones need seconds to
   * compare the two, so that is done once: afterwards this device knows that hash and entry stand for the same password.
   * One that the service knows and that doesn't open the entry was set on another device: the entry goes, so that the
   * recovery key can bring a new one.
   */
  private async openEntry(
    userId: string,
    password: string,
    hashedPassword?: string,
    wrongPassword = 'Invalid password',
  ) {
    const entry = deviceShards.get(userId);
    const seal = sealOf(entry, hashedPassword);
    const isSealed = deviceShards.getSeal(userId) === seal;
    if (!isSealed && !(await matches(password, hashedPassword)))
      throw new InvalidPasswordError(wrongPassword);
    const deviceShard = entry && (await this.tryToOpen(entry, password));
    if (deviceShard) {
      deviceShards.setSeal(userId, seal);
      return deviceShard;
    }
    if (isSealed) throw new InvalidPasswordError(wrongPassword);
    // The app may have been cut off, or ended, before it heard that the service has a new password.
    const next = deviceShards.getNext(userId);
    const nextShard = next && (await this.tryToOpen(next, password));
    if (nextShard) {
      keepEntry(userId, next, hashedPassword!);
      return nextShard;
    }
    deviceShards.remove(userId);
    throw new MissingDeviceShardError('Missing device shard');
  }

  /** Nothing when the entry has another password. */
  private async tryToOpen(entry: string, password: string) {
    try {
      return await this.cipher.decryptShard(entry, password);
    } catch (failure) {
      if (failure instanceof WrongPasswordError) return undefined;
      throw failure;
    }
  }

  private async create(password: string, recoveryCode: string) {
    const { userId, status } = await this.getWalletInfo();
    if (status !== 'not_activated') {
      throw new SignerError('Your wallet has been initialized', 'wallet_has_been_initialized_error');
    }
    const { computeAddress } = await import('ethers');
    const key = randomNumber(walletCrypto.randomBytes);
    const localAddress = computeAddress(keyText(key));
    const [deviceShard, serverShard, recoveryShard] = splitKey(key, randomNumber(walletCrypto.randomBytes));
    const { encryptShard } = this.cipher;
    const [entry, sealedShard, sealedCode, hashedCode, hashedPassword, serverPublicKey] = await Promise.all([
      encryptShard(deviceShard, password),
      encryptShard(recoveryShard, recoveryCode),
      encryptShard(recoveryCode, password),
      hash(recoveryCode, hashCost.recoveryCode),
      hash(password, hashCost.password),
      this.fetcher.getServerPublicKey(),
    ]);
    const signer: StoredSigner = {
      user: { localAddress },
      wallet: {
        sm: { serverShard },
        encrypted: { recoveryCode: sealedCode, recoveryShard: sealedShard },
        hashed: { recoveryCode: hashedCode, password: hashedPassword },
      },
    };
    const hasArrived = async () => isSameAddress((await this.getWalletInfo()).address, localAddress);
    await this.store(signer, serverPublicKey, hasArrived);
    keepEntry(userId, entry, hashedPassword);
  }

  /** Encrypts with a new password what an earlier one protected, here and at the service. */
  private async protect(kept: {
    userId: string;
    deviceShard: string;
    recoveryCode: string;
    password: string;
    serverPublicKey: string;
  }) {
    const { userId, deviceShard, recoveryCode, password, serverPublicKey } = kept;
    const [entry, sealedCode, hashedPassword] = await Promise.all([
      this.cipher.encryptShard(deviceShard, password),
      this.cipher.encryptShard(recoveryCode, password),
      hash(password, hashCost.password),
    ]);
    const signer = {
      wallet: { encrypted: { recoveryCode: sealedCode }, hashed: { password: hashedPassword } },
    };
    const hasArrived = async () => {
      const stored = await this.fetcher.query({ hashed: { password: wanted } }, { serverPublicKey });
      return stored.hashedPassword === hashedPassword;
    };
    deviceShards.setNext(userId, entry);
    await this.store(signer, serverPublicKey, hasArrived);
    keepEntry(userId, entry, hashedPassword);
  }

  /** When no answer comes, or the repetition is refused, the service may have stored it all the same. */
  private async store(signer: StoredSigner, serverPublicKey: string, hasArrived: () => Promise<boolean>) {
    try {
      await this.fetcher.store(signer, { serverPublicKey });
    } catch (failure) {
      if (!(await hasArrived().catch(() => false))) throw failure;
    }
  }
}

const matches = async (text: string, hashed?: string) => Boolean(hashed) && compare(text, hashed!);

export const createQavSigner = (options: SignerOptions) => new QavSigner(options);
