import type { TextKey } from '../../locales/i18n';
import type { NFTKind } from '../../store/wallet/nftsStore';
import { NFTEntity, type NFTType } from '../../store/wallet/walletConstants';
import { own } from '../../utils/own';

const types = { ONFT: 'o', ENFT: 'e' } as const;
const entities = { USERNAME: 'u', COMMUNITY_NAME: 'c', PERSONAL_NAME: 'p' } as const;

/** In the order in which they are shown. */
export const entitiesOfNFTs = Object.values(NFTEntity);

export const isKind = (kind: Partial<NFTKind>): kind is NFTKind =>
  Boolean(own(types, kind.type ?? '') && own(entities, kind.entity ?? ''));

/** The code of a kind, with which the keys of its texts end. */
export const codeOfKind = ({ type, entity }: NFTKind) => `${types[type]}${entities[entity]}nft` as const;
export const codeOfType = (type: NFTType) => `${types[type]}nft` as const;

interface Texts {
  title: TextKey;
  tooltip: TextKey;
}

export const textsOfTypes: Record<ReturnType<typeof codeOfType>, Texts & { empty: TextKey }> = {
  onft: {
    title: 'chain:nft:title_onft',
    tooltip: 'chain:nft:content_tooltip_onft',
    empty: 'chain:nft:empty_onft',
  },
  enft: {
    title: 'chain:nft:title_enft',
    tooltip: 'chain:nft:content_tooltip_enft',
    empty: 'chain:nft:empty_enft',
  },
};

export const textsOfKinds: Record<ReturnType<typeof codeOfKind>, Texts & { screen: TextKey }> = {
  ounft: {
    title: 'chain:nft:title_section_ounft',
    tooltip: 'chain:nft:content_tooltip_section_ounft',
    screen: 'chain:nft:title_detail_ounft',
  },
  ocnft: {
    title: 'chain:nft:title_section_ocnft',
    tooltip: 'chain:nft:content_tooltip_section_ocnft',
    screen: 'chain:nft:title_detail_ocnft',
  },
  opnft: {
    title: 'chain:nft:title_section_opnft',
    tooltip: 'chain:nft:content_tooltip_section_opnft',
    screen: 'chain:nft:title_detail_opnft',
  },
  eunft: {
    title: 'chain:nft:title_section_eunft',
    tooltip: 'chain:nft:content_tooltip_section_eunft',
    screen: 'chain:nft:title_detail_eunft',
  },
  ecnft: {
    title: 'chain:nft:title_section_ecnft',
    tooltip: 'chain:nft:content_tooltip_section_ecnft',
    screen: 'chain:nft:title_detail_ecnft',
  },
  epnft: {
    title: 'chain:nft:title_section_epnft',
    tooltip: 'chain:nft:content_tooltip_section_epnft',
    screen: 'chain:nft:title_detail_epnft',
  },
};

/** Nothing for what is no kind: a link may name anything. */
export const getTitleDetailNFTScreen = (kind: Partial<NFTKind>) =>
  isKind(kind) ? textsOfKinds[codeOfKind(kind)].screen : '';
