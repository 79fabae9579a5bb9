import { FUNCTIONS, parseModule, type Tree } from './syntax';

/** Where a value may go next. A function's node stands for what it returns, and `name()0` for its first parameter. */
type Node = string;
type Scope = Map<string, Node>;
type Source = (to: Node) => void;

const MOST_PARAMETERS = 8;
/** A function may be handed on inside another. */
const DEEPEST = 3;
/** These hand the members of a list or table to the function that they are given. */
const WALKS = /^(map|flatMap|forEach|filter|find\w*|some|every|reduce|sort|toSorted)$/;
/** What these give still holds the members. */
const KEEPS =
  /^(flatMap|map|filter|find\w*|at|get|values|entries|keys|concat|slice|flat|sort|toSorted|reverse|pop|shift|bind)$/;
const FILLS = /^(add|push|unshift|set)$/;

/** Parts a function's parameter from the function. */
function splitCall(node: Node): string[] {
  const at = node.lastIndexOf('()');
  return at < 0 || /\D/.test(node.slice(at + 2)) ? [''] : [node.slice(0, at), node.slice(at)];
}

/**
 * Follows values through the text of all modules, by name: through variables, tables, properties, parameters and
 * results. It knows no types, so properties and methods of the same name are one. It may find a way that no value
 * takes, and misses few that one does.
 */
export class ValueFlow {
  private readonly ways = new Map<Node, Set<Node>>();
  private readonly origins = new Map<Node, Set<Node>>();
  private file = '';
  private scopes: Scope[] = [];
  private readonly classes: { node: Node; base?: Tree }[] = [];

  /**
   * @param resolve gives the file that an import names
   * @param sinkOf gives the node that the first argument of a method ends in
   * @param wrapper a function whose result stands for its first argument
   */
  constructor(
    private readonly resolve: (importer: string, specifier: string) => string,
    private readonly sinkOf: (method: string) => Node | undefined,
    private readonly wrapper: string,
  ) {}

  read(file: string, text: string): void {
    this.file = file;
    this.scopes = [new Map()];
    const statements = parseModule(text, file);
    this.declare(statements, (name) => `${file}#${name}`);
    this.visit(statements);
  }

  /** Which of the ends a value may come to. */
  reach(start: Node, ends: Node[]): Node[] {
    const reached = new Set([start]);
    for (const node of reached) {
      if (ends.every((end) => reached.has(end))) break;
      for (const next of this.ways.get(node) ?? []) reached.add(next);
      const [called, place] = splitCall(node);
      if (!called || called.split('()').length > DEEPEST) continue;
      // What a function is handed comes to the parameters of whatever function the name may stand for.
      for (const origin of this.origins.get(called) ?? []) reached.add(origin + place);
      // That function may itself have been handed over.
      const [outer, outerPlace] = splitCall(called);
      for (const name of this.ways.get(outer) ?? []) reached.add(name + outerPlace + place);
    }
    return ends.filter((end) => reached.has(end));
  }

  private link(from: Node, to: Node): void {
    for (const [map, key, value] of [
      [this.ways, from, to],
      [this.origins, to, from],
    ] as const) {
      const known = map.get(key);
      if (known) known.add(value);
      else map.set(key, new Set([value]));
    }
  }

  private placeOf(name: string): Node {
    return this.scopes.findLast((scope) => scope.has(name))?.get(name) ?? `?${name}`;
  }

  private own(part: Tree): Node {
    return `${this.file}@${part.start}-${part.end}`;
  }

  private declare(statements: Tree[], nodeOf = (name: string, at: Tree) => `${name}${this.own(at)}`): void {
    const scope = this.scopes.at(-1)!;
    for (const outer of statements) {
      const statement = /^Export(Named|Default)/.test(outer.type) && outer.declaration ? outer.declaration : outer;
      if (statement.type === 'VariableDeclaration') {
        for (const { id } of statement.declarations) this.namesIn(id, (name) => scope.set(name, nodeOf(name, id)));
      } else if (statement.type === 'ImportDeclaration') {
        const owner = this.resolve(this.file, statement.source.value);
        for (const { local, imported } of statement.specifiers) {
          scope.set(local.name, `${owner}#${imported?.name ?? 'default'}`);
        }
      } else if (statement.id) {
        scope.set(statement.id.name, nodeOf(statement.id.name, statement));
      }
    }
  }

  private namesIn(pattern: Tree | null, take: (name: string) => void): void {
    if (!pattern) return;
    if (pattern.type === 'Identifier') take(pattern.name);
    for (const part of [pattern.left, pattern.argument, pattern.value, ...(pattern.elements ?? [])]) {
      if (part?.type) this.namesIn(part, take);
    }
    for (const part of pattern.properties ?? []) this.namesIn(part, take);
  }

  private within(declare: () => void, work: () => void): void {
    this.scopes.push(new Map());
    declare();
    work();
    this.scopes.pop();
  }

  /** Gives each name of a pattern what the source holds there. */
  private bind(pattern: Tree | null, source: Source): void {
    if (!pattern) return;
    if (pattern.type === 'Identifier') source(this.placeOf(pattern.name));
    else if (pattern.type === 'MemberExpression') source(this.holderOf(pattern));
    else if (pattern.type === 'AssignmentPattern') {
      this.bind(pattern.left, source);
      this.bind(pattern.left, (to) => this.flow(pattern.right, to));
    } else if (pattern.type === 'RestElement') this.bind(pattern.argument, source);
    else if (pattern.type === 'ArrayPattern') for (const part of pattern.elements) this.bind(part, source);
    else if (pattern.type === 'ObjectPattern') {
      for (const part of pattern.properties) {
        if (part.type === 'RestElement' || part.computed) this.bind(part.argument ?? part.value, source);
        else this.bind(part.value, (to) => this.link(`.${part.key.name ?? part.key.value}`, to));
      }
    }
  }

  /** The node that an assignment to this expression fills. */
  private holderOf(expression: Tree): Node {
    if (expression.type === 'Identifier') return this.placeOf(expression.name);
    if (expression.type !== 'MemberExpression') return this.own(expression);
    return expression.computed ? this.holderOf(expression.object) : `.${expression.property.name}`;
  }

  /** Sends the value of an expression, and whatever it holds, to a node. */
  private flow(expression: Tree | null, to: Node): void {
    if (!expression) return;
    const { type } = expression;
    if (type === 'Identifier') this.link(this.placeOf(expression.name), to);
    else if (type === 'ChainExpression') this.flow(expression.expression, to);
    else if (type === 'SpreadElement' || type === 'AwaitExpression') this.flow(expression.argument, to);
    else if (type === 'ConditionalExpression') {
      this.flow(expression.consequent, to);
      this.flow(expression.alternate, to);
    } else if (type === 'LogicalExpression') {
      this.flow(expression.left, to);
      this.flow(expression.right, to);
    } else if (type === 'ArrayExpression') for (const part of expression.elements) this.flow(part, to);
    else if (type === 'ObjectExpression') {
      for (const part of expression.properties) this.flow(part.value ?? part, to);
    } else if (FUNCTIONS.includes(type)) this.link(this.own(expression), to);
    else if (type === 'MemberExpression') {
      if (expression.computed) this.flow(expression.object, to);
      else this.link(`.${expression.property.name}`, to);
    } else if (type === 'CallExpression' || type === 'NewExpression') this.flowOfCall(expression, to);
  }

  private flowOfCall({ callee, arguments: values }: Tree, to: Node): void {
    const isGlobal = (tree: Tree) => tree.type === 'Identifier' && this.placeOf(tree.name).startsWith('?');
    if (callee.name === this.wrapper) {
      this.flow(values[0], to);
      return;
    }
    if (callee.type !== 'MemberExpression') {
      this.flow(callee, to);
      if (isGlobal(callee)) for (const value of values) this.flow(value, to);
      return;
    }
    if (isGlobal(callee.object)) for (const value of values) this.flow(value, to);
    else if (KEEPS.test(callee.property.name)) this.flow(callee.object, to);
    else this.flow(callee, to);
  }

  private call({ callee, arguments: values }: Tree): void {
    const method: string = callee.type === 'MemberExpression' ? callee.property.name : '';
    const base = callee.type === 'Super' ? this.classes.at(-1)?.base : callee;
    const called = base ? this.holderOf(base) : '?';
    const sink = this.sinkOf(method);
    if (sink) this.flow(values[0], sink);
    for (const [at, value] of values.entries()) {
      if (WALKS.test(method)) this.flow(callee.object, `${this.holderOf(value)}()${method === 'reduce' ? 1 : 0}`);
      else if (FILLS.test(method)) this.flow(value, this.holderOf(callee.object));
      else if (!KEEPS.test(method)) {
        const last = value.type === 'SpreadElement' ? MOST_PARAMETERS : at + 1;
        for (let place = at; place < last; place++) this.flow(value, `${called}()${place}`);
      }
    }
  }

  private visitFunction(part: Tree): void {
    const node = this.own(part);
    const declare = () => {
      for (const [at, name] of part.params.entries()) {
        this.namesIn(name, (inner) => this.scopes.at(-1)!.set(inner, `${inner}${node}#${at}`));
      }
    };
    this.within(declare, () => {
      for (const [at, pattern] of part.params.entries()) {
        const last = pattern.type === 'RestElement' ? MOST_PARAMETERS : at + 1;
        for (let place = at; place < last; place++) this.bind(pattern, (to) => this.link(`${node}()${place}`, to));
      }
      this.visit(part.params);
      this.results.push(node);
      if (part.body.type !== 'BlockStatement') this.flow(part.body, node);
      this.visit(part.body);
      this.results.pop();
    });
  }

  private readonly results: Node[] = [];

  private visitClass(part: Tree): void {
    const node = part.id ? this.placeOf(part.id.name) : this.own(part);
    if (part.superClass) this.link(this.holderOf(part.superClass), node);
    this.classes.push({ node, base: part.superClass });
    for (const member of part.body.body) {
      const name = member.key?.name ?? member.key?.value;
      if (member.value) this.flow(member.value, member.kind === 'constructor' ? node : `.${name}`);
    }
    this.visit(part.body.body);
    this.classes.pop();
  }

  private visit(part: unknown): void {
    if (Array.isArray(part)) {
      for (const one of part) this.visit(one);
      return;
    }
    if (typeof part !== 'object' || part === null) return;
    const tree = part as Tree;
    const { type } = tree;
    if (FUNCTIONS.includes(type)) {
      if (type === 'FunctionDeclaration' && tree.id) this.link(this.own(tree), this.placeOf(tree.id.name));
      this.visitFunction(tree);
    } else if (type === 'ClassDeclaration' || type === 'ClassExpression') this.visitClass(tree);
    else if (type === 'BlockStatement') {
      const inner = tree.body as unknown as Tree[];
      this.within(
        () => this.declare(inner),
        () => this.visit(inner),
      );
    } else if (/^For/.test(type)) this.visitLoop(tree);
    else {
      this.follow(tree);
      this.visitParts(tree);
    }
  }

  private visitLoop(tree: Tree): void {
    const variable: Tree | undefined = tree.left ?? tree.init;
    const run = () => {
      if (tree.type === 'ForOfStatement') {
        const target = variable?.type === 'VariableDeclaration' ? variable.declarations[0].id : variable;
        this.bind(target ?? null, (to) => this.flow(tree.right, to));
      }
      this.visitParts(tree);
    };
    this.within(() => variable && this.declare([variable]), run);
  }

  private follow(tree: Tree): void {
    const { type } = tree;
    if (type === 'VariableDeclarator' && tree.init) this.bind(tree.id, (to) => this.flow(tree.init, to));
    else if (type === 'AssignmentExpression') this.bind(tree.left, (to) => this.flow(tree.right, to));
    else if (type === 'ReturnStatement' && this.results.length) this.flow(tree.argument, this.results.at(-1)!);
    else if (type === 'Property' && tree.key && !tree.computed) {
      this.flow(tree.value, `.${tree.key.name ?? tree.key.value}`);
    } else if (type === 'ExportDefaultDeclaration') this.flow(tree.declaration, `${this.file}#default`);
    else if (type === 'ExportNamedDeclaration') this.passOn(tree);
    else if (type === 'CallExpression' || type === 'NewExpression') this.call(tree);
  }

  private visitParts(tree: Tree): void {
    for (const child of Object.values(tree)) this.visit(child);
  }

  private passOn({ source, specifiers }: Tree): void {
    for (const { local, exported } of specifiers ?? []) {
      const from = source ? `${this.resolve(this.file, source.value)}#${local.name}` : this.placeOf(local.name);
      if (from !== `${this.file}#${exported.name}`) this.link(from, `${this.file}#${exported.name}`);
    }
  }
}
