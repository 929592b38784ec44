// SPDX-License-Identifier: UNLICENSED
// The contracts that payments need. After a change run `node scripts/contracts.ts`.
pragma solidity 0.8.39;

import {Clones} from '@openzeppelin/contracts/proxy/Clones.sol';
import {ERC20} from '@openzeppelin/contracts/token/ERC20/ERC20.sol';
import {ERC1155Holder} from '@openzeppelin/contracts/token/ERC1155/utils/ERC1155Holder.sol';
import {ECDSA} from '@openzeppelin/contracts/utils/cryptography/ECDSA.sol';

struct UserOperation {
    address sender;
    uint256 nonce;
    bytes initCode;
    bytes callData;
    uint256 callGasLimit;
    uint256 verificationGasLimit;
    uint256 preVerificationGas;
    uint256 maxFeePerGas;
    uint256 maxPriorityFeePerGas;
    bytes paymasterAndData;
    bytes signature;
}

/// A member's account: does what its owner has signed.
contract Account is ERC1155Holder {
    address private immutable entryPoint;
    AccountFactory private immutable factory = AccountFactory(msg.sender);
    address public owner;

    constructor(address entryPoint_) {
        entryPoint = entryPoint_;
    }

    receive() external payable {}

    modifier fromEntryPoint() {
        require(msg.sender == entryPoint, 'Account: not from the EntryPoint');
        _;
    }

    function initialize(address owner_) external {
        require(msg.sender == address(factory), 'Account: not from the factory');
        owner = owner_;
    }

    function validateUserOp(UserOperation calldata op, bytes32 opHash, uint256) external view returns (uint256) {
        if (tx.origin == address(0)) return 0; // a dry run, which nobody has signed
        (address signer, ) = ECDSA.tryRecover(ECDSA.toEthSignedMessageHash(opHash), op.signature);
        return signer == owner ? 0 : 1;
    }

    function execute(address target, uint256 value, bytes calldata data) external fromEntryPoint {
        run(target, value, data);
    }

    function executeBatch(address[] calldata targets, uint256[] calldata values, bytes[] calldata data)
        external fromEntryPoint
    {
        require(targets.length == values.length && targets.length == data.length, 'Account: wrong array lengths');
        for (uint256 i = 0; i < targets.length; i++) run(targets[i], values[i], data[i]);
    }

    function run(address target, uint256 value, bytes calldata data) private {
        string memory fault = factory.fault();
        require(bytes(fault).length == 0, fault);
        (bool success, bytes memory result) = target.call{value: value}(data);
        if (success) return;
        assembly {
            revert(add(result, 32), mload(result))
        }
    }
}

contract AccountFactory {
    address public immutable accountImplementation;
    string public fault; // while this is set, all calls of all accounts revert with it

    constructor(address entryPoint) {
        accountImplementation = address(new Account(entryPoint));
    }

    function setFault(string calldata fault_) external {
        fault = fault_;
    }

    function createAccount(address owner, uint256 salt) external returns (address account) {
        account = getAddress(owner, salt);
        if (account.code.length > 0) return account;
        Clones.cloneDeterministic(accountImplementation, keccak256(abi.encode(owner, salt)));
        Account(payable(account)).initialize(owner);
    }

    function getAddress(address owner, uint256 salt) public view returns (address) {
        return Clones.predictDeterministicAddress(accountImplementation, keccak256(abi.encode(owner, salt)));
    }
}

/// The platform's token. It pays the gas of an operation and takes the fee from the account in tokens.
contract PlatformToken is ERC20 {
    uint256 private constant TOKENS_PER_ETHER = 44_000;
    address private immutable entryPoint;
    address private immutable issuer = msg.sender;

    constructor(address entryPoint_, string memory name, string memory symbol) ERC20(name, symbol) {
        entryPoint = entryPoint_;
    }

    function mint(address to, uint256 amount) external {
        require(msg.sender == issuer, 'PlatformToken: not the issuer');
        _mint(to, amount);
    }

    function validatePaymasterUserOp(UserOperation calldata op, bytes32, uint256 maxCost)
        external view returns (bytes memory context, uint256 validationData)
    {
        require(balanceOf(op.sender) >= maxCost * TOKENS_PER_ETHER, 'PlatformToken: balance too low for the fee');
        return (abi.encode(op.sender), 0);
    }

    function postOp(uint8, bytes calldata context, uint256 cost) external {
        require(msg.sender == entryPoint, 'PlatformToken: not from the EntryPoint');
        _transfer(abi.decode(context, (address)), address(this), cost * TOKENS_PER_ETHER);
    }
}

/// Moves tokens and leaves a message beside them.
contract MessageEmitter {
    event ERC20Message(address indexed token, address indexed from, address indexed to, uint256 amount, string message);

    function transferERC20(ERC20 token, address to, uint256 amount, string calldata message) external {
        token.transferFrom(msg.sender, to, amount);
        emit ERC20Message(address(token), msg.sender, to, amount, message);
    }
}

/// The one function of the published Multicall3 that the app reads with.
contract Multicall {
    struct Call { address target; bool allowFailure; bytes callData; }
    struct Result { bool success; bytes returnData; }

    function aggregate3(Call[] calldata calls) external payable returns (Result[] memory results) {
        results = new Result[](calls.length);
        for (uint256 i = 0; i < calls.length; i++) {
            (bool success, bytes memory data) = calls[i].target.call(calls[i].callData);
            require(success || calls[i].allowFailure, 'Multicall3: call failed');
            results[i] = Result(success, data);
        }
    }
}
