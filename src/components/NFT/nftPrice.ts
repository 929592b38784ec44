import { formatNumberDecimalDigits } from '../../utils/walletNumbers';

/** In whole tokens: the price is kept in the token's smallest unit. */
export const formatNFTPrice = (price = '0') => formatNumberDecimalDigits(`${price}e-18`, 2, false);
