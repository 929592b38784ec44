import { own } from '../../utils/own';
import type { NFTKind } from '../../store/wallet/nftsStore';
import { NFTEntity, type NFTType } from '../../store/wallet/walletConstants';

const types = { ONFT: 'o', ENFT: 'e' } as const;
const entities = { USERNAME: 'u', COMMUNITY_NAME: 'c', PERSONAL_NAME: 'p' } as const;

/** In the order in which they are shown. */
export const entitiesOfNFTs = Object.values(NFTEntity);

export const isKind = (kind: Partial<NFTKind>): kind is NFTKind =>
  Boolean(own(types, kind.type ?? '') && own(entities, kind.entity ?? ''));

/** What the texts of all kinds end with. */
export const codeOfKind = ({ type, entity }: NFTKind) => `${types[type]}${entities[entity]}nft` as const;
export const codeOfType = (type: NFTType) => `${types[type]}nft` as const;

/** Nothing for what is no kind: a link may name anything. */
export const getTitleDetailNFTScreen = (kind: Partial<NFTKind>) =>
  isKind(kind) ? (`chain:nft:title_detail_${codeOfKind(kind)}` as const) : '';
