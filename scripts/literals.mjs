// Lists user-facing texts, spoken ones included, that stand in the code instead of `src/data/resources/`, where they
// are translated.
import { parse } from '@babel/parser';
import { textOf as codeOf, files, nameOf } from './sources.mjs';

const isApart = /^src\/data\/|\/debugMenu\//;

/** Names that are the same in every language. */
const names =
  /\b(Affirm|American Express|Apple Pay|Carte Blanche|Diners Club|McAfee SECURE|PayBright|Ondrevo|PayPal|Paze|Pellmora|Travel Guard|Trip Mate|Trusted Site|Union Pay|Venmo)\b/g;
const spokenProps =
  /^(accessibilityHint|accessibilityLabel|alt|aria-label|caption|heading|label|message|note|placeholder|subtitle|text|title)$|(Caption|Heading|Label|Message|Placeholder|Text|Title)$/;
/** Functions whose arguments only developers read. */
const unseen =
  /^(Error|includes|TypeError|log\w*|report\w*|note\w*|tellNotTaken|track\w*|warn|error|info|debug)$/i;
/** Matches date patterns such as "MM/DD/YYYY". */
const isPattern = /^[DMYHhmsad ,/.:]+$/;

const word = /\p{L}{2}/u;
const sentence = /^\p{Lu}\p{L}*[,.:;]? .*\p{L}{2}|^\p{Lu}\p{L}+[.!?]$|\p{L} .*\p{L}{2}[.!?]$/u;
/** Attributes with names for developers, and fields that are only logged. */
const codeProps = /^(id|name|testID)$/;
const logFields = /^log[A-Z]/;

const textOf = (node) =>
  (node.type === 'TemplateLiteral' ? node.quasis.map(({ value }) => value.cooked).join(' ') : node.value)
    .replace(names, '')
    .replace(/\s+/g, ' ')
    .trim();

/** Returns the text nodes that an expression may evaluate to. */
function given(node) {
  switch (node?.type) {
    case 'JSXText':
    case 'StringLiteral':
      return [node];
    case 'TemplateLiteral':
      return [node, ...node.expressions.flatMap(given)];
    case 'ConditionalExpression':
      return [...given(node.consequent), ...given(node.alternate)];
    case 'LogicalExpression':
      return [...given(node.left), ...given(node.right)];
    case 'JSXExpressionContainer':
      return given(node.expression);
    default:
      return [];
  }
}

const calledName = ({ callee }) => callee?.property?.name ?? callee?.name ?? '';

function literalsIn(file) {
  const found = new Set();
  const add = (nodes, looksRead) => {
    for (const node of nodes) {
      const text = textOf(node);
      if (looksRead.test(text) && !isPattern.test(text)) found.add(node);
    }
  };
  const visit = (node) => {
    if (!node || typeof node.type !== 'string' || node.type === 'ImportDeclaration') return;
    if (/^(Call|New)Expression$/.test(node.type) && unseen.test(calledName(node))) return;
    if (node.type === 'JSXAttribute' && codeProps.test(node.name.name)) return;
    if (node.type === 'ObjectProperty' && logFields.test(node.key.name)) return;
    if (node.type === 'JSXElement' || node.type === 'JSXFragment') add(node.children.flatMap(given), word);
    if (node.type === 'JSXAttribute' && spokenProps.test(node.name.name)) add(given(node.value), word);
    if (node.type === 'StringLiteral' || node.type === 'TemplateLiteral') add([node], sentence);
    for (const [key, part] of Object.entries(node)) {
      if (key !== 'loc' && !/omments$/.test(key)) for (const each of [part].flat()) visit(each);
    }
  };
  visit(parse(codeOf(file), { sourceType: 'module', plugins: ['typescript', 'jsx'] }).program);
  return [...found].map((node) => `${nameOf(file)}:${node.loc.start.line}: "${textOf(node)}"`);
}

const findings = files
  .filter((file) => file.endsWith('.tsx') && !isApart.test(nameOf(file)))
  .flatMap(literalsIn);
if (findings.length) {
  console.error(findings.join('\n'));
  console.error(
    'Travellers see or hear these texts. Add a key for each to every language in src/data/resources/, and read it' +
      ' from iLn while rendering. Names that are the same everywhere belong in `names` of scripts/literals.mjs.',
  );
}
process.exit(findings.length ? 1 : 0);
