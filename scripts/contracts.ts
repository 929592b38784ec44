// Compiles the contracts of the local chain into backend/chain/contracts.json. The compiler is needed only for this:
// npm install --no-save solc@0.8.39 @openzeppelin/contracts@4.9.6 (with the next version, refusals have no text)
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';

import { Interface, type JsonFragment } from 'ethers';

const require = createRequire(import.meta.url);
const solc = require('solc') as { compile(input: string, callbacks: object): string };

interface Output {
  errors?: { severity: string; formattedMessage: string }[];
  contracts: Record<string, Record<string, { abi: JsonFragment[]; evm: { bytecode: { object: string } } }>>;
}

const folder = 'backend/chain/contracts';
const files = readdirSync(folder).filter((file) => file.endsWith('.sol'));
const input = {
  language: 'Solidity',
  sources: Object.fromEntries(
    files.map((file) => [file, { content: readFileSync(`${folder}/${file}`, 'utf8') }]),
  ),
  settings: {
    optimizer: { enabled: true, runs: 200 },
    metadata: { bytecodeHash: 'none' },
    outputSelection: { '*': { '*': ['abi', 'evm.bytecode.object'] } },
  },
};
const load = (path: string) => ({ contents: readFileSync(require.resolve(path), 'utf8') });
const { errors = [], contracts } = JSON.parse(
  solc.compile(JSON.stringify(input), { import: load }),
) as Output;
for (const { formattedMessage } of errors) {
  if (!formattedMessage.includes('--> @openzeppelin')) console.error(formattedMessage);
}
if (errors.some(({ severity }) => severity === 'error')) process.exit(1);

const compiled = files
  .flatMap((file) => Object.entries(contracts[file]!))
  .map(([name, { abi, evm }]) => {
    return [name, { abi: new Interface(abi).format(), bytecode: `0x${evm.bytecode.object}` }];
  });
writeFileSync('backend/chain/contracts.json', `${JSON.stringify(Object.fromEntries(compiled), null, 1)}\n`);
