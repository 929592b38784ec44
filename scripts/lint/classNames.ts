// A lint rule: every class in a className… prop, tw(), cx() or mix() is one that the design knows.
import { parse } from '../../src/baseComponents/v4.5/classes.ts';

interface Node {
  type: string;
  [part: string]: unknown;
}

/** The string parts of an expression, leaving out what is only compared. */
function* texts(node: Node | null | undefined): Generator<[Node, string]> {
  switch (node?.type) {
    case 'Literal':
      if (typeof node.value === 'string') yield [node, node.value];
      return;
    case 'TemplateLiteral':
      for (const part of node.quasis as Node[]) yield [part, (part.value as { cooked: string }).cooked];
      for (const part of node.expressions as Node[]) yield* texts(part);
      return;
    case 'JSXExpressionContainer':
      return yield* texts(node.expression as Node);
    case 'ConditionalExpression':
      yield* texts(node.consequent as Node);
      return yield* texts(node.alternate as Node);
    case 'LogicalExpression':
      if (node.operator !== '&&') yield* texts(node.left as Node);
      return yield* texts(node.right as Node);
  }
}

interface Context {
  report: (problem: { node: never; message: string }) => void;
}

const known = {
  create({ report }: Context) {
    const check = (value: Node | null | undefined) => {
      for (const [node, text] of texts(value)) {
        for (const name of text.split(/\s+/)) {
          // Parts of names end here too: only whole names can be searched for.
          if (name && !parse(name)) report({ node: node as never, message: `There is no class "${name}".` });
        }
      }
    };
    return {
      JSXAttribute(node: Node) {
        const element = String(((node.parent as Node).name as Node).name);
        const isOurs = !/^[a-z]/.test(element); // a browser's own elements have classes of style sheets
        if (isOurs && /^className|ClassName$/.test(String((node.name as Node).name)))
          check(node.value as Node);
      },
      CallExpression(node: Node) {
        const callee = String((node.callee as Node).name);
        const given = node.arguments as Node[];
        if (callee === 'tw' || callee === 'cx') given.forEach(check);
        if (callee === 'mix') check(given[0]);
      },
    };
  },
};

export default { meta: { name: 'classes' }, rules: { known } };
