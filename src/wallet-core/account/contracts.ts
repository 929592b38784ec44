// Contracts by their address. Handles read, encode and decode; every change travels in an operation of the account.
import { Contract, type ContractRunner, Interface } from 'ethers';

type Runner = ContractRunner | null;

export const qavAccountInterface = new Interface([
  'function execute(address target, uint256 value, bytes data)',
  'function executeBatch(address[] targets, uint256[] values, bytes[] data)',
]);
export const erc20Interface = new Interface([
  'function approve(address spender, uint256 amount) returns (bool)',
  'function transfer(address to, uint256 amount) returns (bool)',
  'function balanceOf(address owner) view returns (uint256)',
  'function decimals() view returns (uint8)',
  'function name() view returns (string)',
  'function symbol() view returns (string)',
]);
const erc721 = [
  'function approve(address to, uint256 tokenId)',
  'function transferFrom(address from, address to, uint256 tokenId)',
  'function ownerOf(uint256 tokenId) view returns (address)',
  'function tokenURI(uint256 tokenId) view returns (string)',
];
const erc1155 = [
  'function setApprovalForAll(address operator, bool approved)',
  'function uri(uint256 id) view returns (string)',
];
const erc165 = ['function supportsInterface(bytes4 interfaceId) view returns (bool)'];
const accountFactory = [
  'function createAccount(address owner, uint256 salt) returns (address ret)',
  'function getAddress(address owner, uint256 salt) view returns (address)',
];
const operation =
  '(address sender, uint256 nonce, bytes initCode, bytes callData, uint256 callGasLimit, uint256 verificationGasLimit, uint256 preVerificationGas, uint256 maxFeePerGas, uint256 maxPriorityFeePerGas, bytes paymasterAndData, bytes signature)';
const entryPoint = [
  'function getNonce(address sender, uint192 key) view returns (uint256 nonce)',
  `function getUserOpHash(${operation} userOp) view returns (bytes32)`,
  'event AccountDeployed(bytes32 indexed userOpHash, address indexed sender, address factory, address paymaster)',
  'event BeforeExecution()',
  'event UserOperationEvent(bytes32 indexed userOpHash, address indexed sender, address indexed paymaster, uint256 nonce, bool success, uint256 actualGasCost, uint256 actualGasUsed)',
  'event UserOperationRevertReason(bytes32 indexed userOpHash, address indexed sender, uint256 nonce, bytes revertReason)',
];
const multicall3 = [
  'function aggregate3((address target, bool allowFailure, bytes callData)[] calls) payable returns ((bool success, bytes returnData)[] returnData)',
];
const handleRequest =
  '(address receiver, address handle, string name, uint256 price, address[] beneficiaries, uint256[] collects, uint256 commitDuration, bool isAuction)';
const handlerController = [
  `function requestHandle(${handleRequest} rq, uint256 validUntil, uint256 validAfter, bytes signature)`,
  `function getRequestHandleOp(${handleRequest} rq, uint256 validUntil, uint256 validAfter) view returns (bytes32)`,
  'function commitments(bytes32) view returns (uint256)',
  'function collectAuctionPayout(uint256 auctionId, uint256 amount, address[] beneficiaries, uint256[] collects, bytes signature)',
  'function auctionCanClaim(uint256) view returns (bool)',
];
const tokenMessageEmitter = [
  'constructor()',
  'event ERC20Charge(address indexed token, address indexed from, address indexed to, uint256 amount, string message)',
  'event ERC20Message(address indexed token, address indexed from, address indexed to, uint256 amount, string message)',
  'event OwnershipTransferred(address indexed previousOwner, address indexed newOwner)',
  'event WithdrawToken(address indexed token, address indexed from, address indexed to, uint256 amount)',
  'function charge(address _token, uint256 _amount, string _message)',
  'function owner() view returns (address)',
  'function renounceOwnership()',
  'function transferERC20(address _token, address _to, uint256 _amount, string _message)',
  'function transferOwnership(address newOwner)',
  'function withdrawToken(address _token, address _to, uint256 _amount)',
];
export const qavRedemptionInterface = new Interface([
  ...['redeemRate', 'start', 'end', 'redeemTotalAmount', 'released', 'amountPerDuration', 'DENOMINATOR'].map(
    (view) => `function ${view}() view returns (uint256)`,
  ),
  ...['lastAtCurrentStack', 'currentRewardStacks', 'maxRewardStacks', 'duration'].map(
    (view) => `function ${view}() view returns (uint256)`,
  ),
  'function erc20() view returns (address)',
  'function beneficiary() view returns (address)',
  'function releasable() view returns (uint256 amount, uint256 stacks)',
  'function release()',
  'event ERC20Released(address indexed token, uint256 amount, uint256 stacks, uint256 released, uint256 releasedAt)',
]);

const listingTerms =
  '(address assetContract, uint256 tokenId, uint256 quantity, address currency, uint256 pricePerToken, uint128 startTimestamp, uint128 endTimestamp, bool reserved)';
const listing =
  '(uint256 listingId, uint256 tokenId, uint256 quantity, uint256 pricePerToken, uint128 startTimestamp, uint128 endTimestamp, address listingCreator, address assetContract, address currency, uint8 tokenType, uint8 status, bool reserved)';
const directListings = [
  'function totalListings() view returns (uint256)',
  `function getAllListings(uint256 startId, uint256 endId) view returns (${listing}[])`,
  `function getAllValidListings(uint256 startId, uint256 endId) view returns (${listing}[])`,
  `function getListing(uint256 listingId) view returns (${listing})`,
  'function isBuyerApprovedForListing(uint256 listingId, address buyer) view returns (bool)',
  'function isCurrencyApprovedForListing(uint256 listingId, address currency) view returns (bool)',
  'function currencyPriceForListing(uint256 listingId, address currency) view returns (uint256)',
  `function createListing(${listingTerms} params) returns (uint256 listingId)`,
  `function updateListing(uint256 listingId, ${listingTerms} params)`,
  'function cancelListing(uint256 listingId)',
  'function approveBuyerForListing(uint256 listingId, address buyer, bool toApprove)',
  'function approveCurrencyForListing(uint256 listingId, address currency, uint256 pricePerTokenInCurrency)',
  'function buyFromListing(uint256 listingId, address buyFor, uint256 quantity, address currency, uint256 expectedTotalPrice)',
];
const auctionTerms =
  '(address assetContract, uint256 tokenId, uint256 quantity, address currency, uint256 minimumBidAmount, uint256 buyoutBidAmount, uint64 timeBufferInSeconds, uint64 bidBufferBps, uint64 startTimestamp, uint64 endTimestamp)';
const auction =
  '(uint256 auctionId, uint256 tokenId, uint256 quantity, uint256 minimumBidAmount, uint256 buyoutBidAmount, uint64 timeBufferInSeconds, uint64 bidBufferBps, uint64 startTimestamp, uint64 endTimestamp, address auctionCreator, address assetContract, address currency, uint8 tokenType, uint8 status)';
const englishAuctions = [
  'function totalAuctions() view returns (uint256)',
  `function getAllAuctions(uint256 startId, uint256 endId) view returns (${auction}[])`,
  `function getAllValidAuctions(uint256 startId, uint256 endId) view returns (${auction}[])`,
  `function getAuction(uint256 auctionId) view returns (${auction})`,
  'function getWinningBid(uint256 auctionId) view returns (address _bidder, address _currency, uint256 _bidAmount)',
  'function isNewWinningBid(uint256 auctionId, uint256 bidAmount) view returns (bool)',
  `function createAuction(${auctionTerms} params) returns (uint256 auctionId)`,
  'function cancelAuction(uint256 auctionId)',
  'function bidInAuction(uint256 auctionId, uint256 bidAmount) payable',
  'function collectAuctionTokens(uint256 auctionId)',
  'function collectAuctionPayout(uint256 auctionId)',
  `event NewAuction(address indexed auctionCreator, uint256 indexed auctionId, address indexed assetContract, ${auction} auction)`,
];
const offer =
  '(uint256 offerId, uint256 tokenId, uint256 quantity, uint256 totalPrice, uint256 expirationTimestamp, address offeror, address assetContract, address currency, uint8 tokenType, uint8 status)';
const offers = [
  'function totalOffers() view returns (uint256)',
  `function getAllOffers(uint256 startId, uint256 endId) view returns (${offer}[])`,
  `function getAllValidOffers(uint256 startId, uint256 endId) view returns (${offer}[])`,
  `function getOffer(uint256 offerId) view returns (${offer})`,
  'function makeOffer((address assetContract, uint256 tokenId, uint256 quantity, address currency, uint256 totalPrice, uint256 expirationTimestamp) params) returns (uint256 offerId)',
  'function cancelOffer(uint256 offerId)',
  'function acceptOffer(uint256 offerId)',
];

/** Read when a contract of the kind is first used. */
function contractOf(abi: string[]) {
  let known: Interface | undefined;
  return (address: string, runner: Runner = null) =>
    new Contract(address, (known ??= new Interface(abi)), runner);
}

export const QavAccountContract = (address: string) => new Contract(address, qavAccountInterface);
export const ERC20Contract = (address: string, runner: Runner = null) =>
  new Contract(address, erc20Interface, runner);
export const ERC721Contract = contractOf(erc721);
export const ERC1155Contract = contractOf(erc1155);
export const ERC165Contract = contractOf(erc165);
export const QavAccountFactoryContract = contractOf(accountFactory);
export const EntryPointContract = contractOf(entryPoint);
export const Multicall3Contract = contractOf(multicall3);
export const HandlerControllerContract = contractOf(handlerController);
export const MarketplaceDirectListingsContract = contractOf(directListings);
export const MarketplaceEnglishAuctionsContract = contractOf(englishAuctions);
export const MarketplaceOffersContract = contractOf(offers);
/** Moves tokens and puts a message on the chain beside them. */
export const TokenMessageEmitterContract = contractOf(tokenMessageEmitter);
export const QavRedemptionContract = (address: string, runner: Runner = null) =>
  new Contract(address, qavRedemptionInterface, runner);

/** Asks a view. Contracts have methods of their own, such as `getAddress`, that a plain call would reach. */
export const view = <Result = bigint>(
  contract: Contract,
  method: string,
  ...args: unknown[]
): Promise<Result> => contract.getFunction(method).staticCall(...args) as Promise<Result>;
export const addressOf = (contract: Contract) => contract.target as string;
