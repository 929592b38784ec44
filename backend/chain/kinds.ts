/** The kinds of NFTs. `type` and `entity` are what the app asks for. */
export const kinds = {
  ounft: { type: 'ONFT', entity: 'USERNAME', symbol: 'ouNFT', title: 'Ownership Username' },
  ocnft: { type: 'ONFT', entity: 'COMMUNITY_NAME', symbol: 'ocNFT', title: 'Ownership Community Name' },
  opnft: { type: 'ONFT', entity: 'PERSONAL_NAME', symbol: 'opNFT', title: 'Ownership Personal Name' },
  bunft: { type: 'ENFT', entity: 'USERNAME', symbol: 'buNFT', title: 'Base Username' },
  bcnft: { type: 'ENFT', entity: 'COMMUNITY_NAME', symbol: 'bcNFT', title: 'Base Community Name' },
  bpnft: { type: 'ENFT', entity: 'PERSONAL_NAME', symbol: 'bpNFT', title: 'Base Personal Name' },
} as const;
export type Kind = keyof typeof kinds;
