/** The NFTs that prove names: usernames, names of people and names of communities. */
export type NFTAlias = 'ounft' | 'opnft' | 'ocnft';

/** Whether the member's wallet holds the NFT of a name. Rejects when the wallet service can't tell. */
export async function ownsNFT(type: NFTAlias, name: string) {
  const { walletClient } = await import('./walletSession');
  return Boolean((await walletClient().getNFT(type, name))?.type);
}
