import { type TransformOptions, transform, transformSync } from 'esbuild';
import { parseAst } from 'vite';

type Part =
  'callee' | 'declaration' | 'exported' | 'id' | 'imported' | 'init' | 'key' | 'local' | 'object' | 'property';
type List = 'arguments' | 'declarations' | 'params' | 'properties' | 'specifiers';

/** A part of the syntax tree. Which fields it has depends on its type. */
export interface Tree extends Record<Part | 'source' | 'superClass', Tree>, Record<List, Tree[]> {
  type: string;
  name: string;
  kind: string;
  value: Tree & string;
  body: Tree & Tree[];
  computed: boolean;
  static: boolean;
  start: number;
  end: number;
}

export const FUNCTIONS = ['FunctionDeclaration', 'FunctionExpression', 'ArrowFunctionExpression'];

const OPTIONS: TransformOptions = {
  loader: 'ts',
  format: 'esm',
  tsconfigRaw: { compilerOptions: { verbatimModuleSyntax: true, useDefineForClassFields: true } },
};
/** Several checks read the same texts, and reading is most of their work. */
const parsed = new Map<string, Tree[]>();

/** The statements of a module without its types. An inner name that would hide one of the module is renamed. */
export function parseModule(source: string, sourcefile: string): Tree[] {
  const known = parsed.get(source);
  if (known) return known;
  return keep(source, transformSync(source, { ...OPTIONS, sourcefile }).code);
}

/** Many at once take a third of the time. A broken one is left to whoever asks for it. */
export async function parseAhead(sources: Iterable<[file: string, text: string]>): Promise<void> {
  const parse = async ([sourcefile, source]: [string, string]) => {
    keep(source, (await transform(source, { ...OPTIONS, sourcefile, logLevel: 'silent' })).code);
  };
  await Promise.allSettled([...sources].map(parse));
}

function keep(source: string, code: string): Tree[] {
  const statements = parseAst(code).body as unknown as Tree[];
  parsed.set(source, statements);
  return statements;
}
