import { transformSync } from 'esbuild';
import { parseAst } from 'vite';

export type Tree = { type: string } & { [field: string]: Tree & Tree[] & string };

export const FUNCTIONS = ['FunctionDeclaration', 'FunctionExpression', 'ArrowFunctionExpression'];

const tsconfigRaw = { compilerOptions: { verbatimModuleSyntax: true, useDefineForClassFields: true } };
/** Several checks read the same texts, and reading is most of their work. */
const parsed = new Map<string, Tree[]>();

/** The statements of a module without its types. An inner name that would hide one of the module is renamed. */
export function parseModule(source: string, sourcefile: string): Tree[] {
  const known = parsed.get(source);
  if (known) return known;
  const { code } = transformSync(source, { loader: 'ts', format: 'esm', sourcefile, tsconfigRaw });
  const statements = parseAst(code).body as unknown as Tree[];
  parsed.set(source, statements);
  return statements;
}
