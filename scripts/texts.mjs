// Lists texts that are defined twice in one group of a language. The later one would hide the earlier.
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = fileURLToPath(new URL('../src/data/resources/', import.meta.url));

const comment = /\/\/.*|\/\*[\s\S]*?\*\//;
const quoted = /'(?:[^'\\\n]|\\.)*'|"(?:[^"\\\n]|\\.)*"|`(?:[^`\\]|\\.)*`/;
const said = new RegExp(`(?:${quoted.source})(?!:)|${comment.source}`, 'g');
const recordStart = /^(?:export )?const (\w+)[^=\n]*= \{/gm;
const piece = /[{([]|[\])}]|\.\.\.(\w+)(?!\w*\()|([\w']+)(?=:)/g;

/** Returns the records of a file, each with its own keys and the names of the records that it spreads. */
function recordsIn(file) {
  const code = readFileSync(file, 'utf8').replace(said, '');
  return [...code.matchAll(recordStart)].map(({ 0: start, 1: name, index }) => {
    const entries = [];
    let depth = 1;
    for (const [token, taken, key] of code.slice(index + start.length).matchAll(piece)) {
      if ('{(['.includes(token)) depth++;
      else if ('})]'.includes(token)) depth--;
      else if (depth === 1) entries.push({ taken, key });
      if (!depth) break;
    }
    return [name, entries];
  });
}

const findings = [];
for (const language of readdirSync(root, { withFileTypes: true }).filter((entry) => entry.isDirectory())) {
  const folder = join(root, language.name);
  const files = readdirSync(folder).filter((name) => name !== 'index.ts');
  const records = new Map(files.flatMap((name) => recordsIn(join(folder, name))));
  const textsOf = (name) =>
    (records.get(name) ?? []).flatMap(({ taken, key }) => (taken ? textsOf(taken) : [{ key, name }]));
  for (const group of records.keys()) {
    const places = new Map();
    for (const { key, name } of textsOf(group)) {
      const earlier = places.get(key);
      if (earlier) findings.push(`${language.name}: ${group} has "${key}" in both ${earlier} and ${name}`);
      places.set(key, name);
    }
  }
}
if (findings.length) console.error(findings.join('\n'));
process.exit(findings.length ? 1 : 0);
