import { FUNCTIONS, parseModule, type Tree } from './syntax';

/** What a module imports, and which of the imported names it reads while it loads. */
export interface Loading {
  imports: string[];
  uses: { name: string; from: string }[];
}

/** Methods that run the function which they are given at once. Any other is taken to keep it for later. */
const RUNS_AT_ONCE = /^(map|flatMap|forEach|filter|find\w*|some|every|reduce|sort|toSorted|from|replace\w*)$/;

/** Names need no scopes here: `parseModule` renames every inner name that would hide one of the module. */
export function readLoading(source: string, sourcefile: string): Loading {
  const statements = parseModule(source, sourcefile);

  const imports: string[] = statements.filter(({ source }) => source).map(({ source }) => source.value);
  const importedFrom = new Map<string, string>();
  const declared = new Map<string, Tree>();
  for (const statement of statements) {
    if (statement.type === 'ImportDeclaration') {
      for (const { local } of statement.specifiers) importedFrom.set(local.name, statement.source.value);
    } else if (statement.type === 'VariableDeclaration') {
      for (const { id, init } of statement.declarations) if (init) declared.set(id.name, init);
    } else if (statement.id) declared.set(statement.id.name, statement);
  }

  const used = new Set<string>();
  const hasRun = new Set<Tree>();
  /** Follows a call into one of the module's own functions, and a `new` into the fields and constructor. */
  const run = (callee: Tree) => {
    const target = callee.type === 'Identifier' ? declared.get(callee.name) : callee;
    if (!target || hasRun.has(target)) return;
    hasRun.add(target);
    if (FUNCTIONS.includes(target.type)) visit([target.params, target.body]);
    else if (target.type.startsWith('Class')) {
      for (const member of target.body.body) {
        if (member.kind === 'constructor') run(member.value);
        else if (member.type === 'PropertyDefinition') visit(member.value);
      }
    }
  };
  const visit = (part: unknown): void => {
    if (Array.isArray(part)) return void part.forEach(visit);
    if (typeof part !== 'object' || part === null) return;
    const tree = part as Tree;
    if (FUNCTIONS.includes(tree.type) || /^(Import|ExportNamed|ExportAll)Declaration$/.test(tree.type)) return;
    if (tree.type === 'Identifier') used.add(tree.name);
    if (tree.type === 'CallExpression' || tree.type === 'NewExpression') {
      run(tree.callee);
      if (RUNS_AT_ONCE.test(tree.callee.property?.name ?? '')) tree.arguments.forEach(run);
    }
    for (const [field, child] of Object.entries(tree)) {
      const isLabel = (field === 'key' || field === 'property') && !tree.computed;
      const isInstanceField = field === 'value' && tree.type === 'PropertyDefinition' && !tree.static;
      if (!isLabel && !isInstanceField) visit(child);
    }
  };
  visit(statements);

  return {
    imports,
    uses: [...importedFrom].filter(([name]) => used.has(name)).map(([name, from]) => ({ name, from })),
  };
}
