import { posix } from 'node:path';
import { resolveInProject } from '../wires/circles';
import { FUNCTIONS, parseModule, type Tree } from '../wires/syntax';

/** A layout's path, a value of a module ("file#name"), a member of a class ("Class.member") or a jump ("jump PetFn.pet"). */
export type Place = string;

/** What running code may lead to. */
export type Step =
  | { to: Place }
  /** An instance of this class. */
  | { made: string }
  /** The member of this name, of any of these classes. */
  | { member: string; of: readonly string[] }
  /** What an heir calls of its base. */
  | { inherited: string; from: string }
  /** Half of a layout's path. The other half may stand elsewhere. */
  | { folder: string }
  | { rest: string };

export interface ClassParts {
  base?: string;
  members: Set<string>;
  /** Only its layout makes instances. Code that names it looks for them. */
  isView?: boolean;
}

export interface Code {
  steps: Map<Place, Step[]>;
  classes: Map<string, ClassParts>;
  /** The jumps that a table or code leads to. */
  jumps: Place[];
}

/** These may name a function to jump to. */
const NAMES_JUMPS = /^assets\/(table|script\/(?!dev\/|types\/))(?!.*(feature|ids|samples|\.test)\.ts$)/;
const SCRIPT = /^assets\/script\/(?!dev\/|types\/).*(?<!samples|\.test|\.fixture|\/UICfg)\.ts$/;
const FEATURE = /\/feature\.ts$/;
/** What a `feature.ts` opens at the player's tap on an entrance. Whether there is one, only taps can tell. */
const DOORS = ['open', 'page', 'routes'];

/** A static member has a name of its own, since a class may have both. */
const ofClass = (member: string) => `static ${member}`;
export const isOfClass = (member: string) => member.startsWith(ofClass(''));

/** @param keys the layouts that code names by a key of `UI_PH` */
export function readCode(
  sources: Iterable<[file: string, text: string]>,
  layouts: ReadonlyMap<string, string>,
  keys: Readonly<Record<string, string>>,
): Code {
  const texts = new Map(sources);
  const scripts = [...texts].filter(([file, text]) => SCRIPT.test(file) && canParse(text, file));
  const code: Code = { steps: new Map(), classes: new Map(), jumps: jumpsIn(texts) };
  const known = { ...code, keys, paths: new Map<Place, string>() };
  for (const [file, text] of scripts) declare(known, file, parseModule(text, file));
  for (const [path, file] of layouts) code.steps.set(path, stepsOfLayout(known, layouts, file, texts.get(file) ?? ''));
  for (const [file, text] of scripts) new ModuleReader(known, file, text).read();
  return code;
}

/** The build tells of a broken file. */
function canParse(text: string, file: string): boolean {
  try {
    return parseModule(text, file).length >= 0;
  } catch {
    return false;
  }
}

/** Code leads to a function by naming it. The tables name each once for its own row, and again where they lead to it. */
function jumpsIn(texts: ReadonlyMap<string, string>): Place[] {
  const inTables = new Set<string>();
  const named = new Set<string>();
  for (const [file, text] of texts) {
    if (!NAMES_JUMPS.test(file)) continue;
    for (const [name] of text.matchAll(/\b[A-Z]\w*\.\w+/g)) {
      if (SCRIPT.test(file) || inTables.has(name)) named.add(name);
      else inTables.add(name);
    }
  }
  return [...named].map((name) => `jump ${name}`);
}

interface Known extends Code {
  keys: Readonly<Record<string, string>>;
  /** Paths, or their beginnings, that modules hold by name. */
  paths: Map<Place, string>;
}

/** The declaration itself, exported or not. */
function unwrap(statement: Tree): Tree {
  return /^Export(Named|Default)/.test(statement.type) && statement.declaration ? statement.declaration : statement;
}

function declare({ classes, paths }: Known, file: string, statements: Tree[]): void {
  for (const { type, id, superClass, declarations } of statements.map(unwrap)) {
    // A base may stand inside a call that extends it.
    const base = superClass?.name ?? superClass?.arguments?.[0]?.name;
    if (type === 'ClassDeclaration') classes.set(id.name, { base, members: new Set() });
    for (const { id: name, init } of declarations ?? []) {
      const text: unknown = init?.value;
      if (typeof text === 'string' && text.startsWith('p/')) paths.set(`${file}#${name.name}`, text);
    }
  }
}

/** A layout brings the views that it binds, their members that it names, and the layouts that it is made of. */
function stepsOfLayout(known: Known, layouts: ReadonlyMap<string, string>, file: string, text: string): Step[] {
  const steps: Step[] = [];
  const named: string[] = [];
  for (const [, isType, names, from] of text.matchAll(/^import (type )?([^;]*?) from '([^']+)'/gm)) {
    const target = from.startsWith('.')
      ? posix.join(posix.dirname(file), from)
      : from.replace('#prefab', 'assets/prefab');
    const part = [...layouts].find(([, other]) => other === `${target}.tsx`);
    if (part) steps.push({ to: part[0] });
    for (const name of names.match(/\w+/g) ?? []) {
      const view = known.classes.get(name);
      if (!view) steps.push({ to: `${resolveInProject(file, from)}#${name}` });
      else if (!isType) steps.push({ made: name });
      if (view) named.push(name);
      if (view && !isType) view.isView = true;
    }
  }
  for (const [, path] of text.matchAll(/'(p\/[\w/]+)'/g)) steps.push({ to: path });
  const members = new Set([...text.matchAll(/\.(\w+)/g)].map(([, name]) => name));
  return [...steps, ...[...members].map((member) => ({ member, of: named }))];
}

class ModuleReader {
  private readonly scope = new Map<string, Place>();
  /** The classes of which the module may hold instances. */
  private readonly near: string[];
  private readonly statements: Tree[];
  private readonly isFeature: boolean;
  private steps: Step[] = [];
  private own = '';
  /** In a table of a `feature.ts`, which only says what layouts its activities have. */
  private isPlan = false;

  constructor(
    private readonly known: Known,
    private readonly file: string,
    text: string,
  ) {
    this.statements = parseModule(text, file);
    this.isFeature = FEATURE.test(file);
    const imports = [...text.matchAll(/^\s*import [^;]*;/gm)].join().match(/\w+/g) ?? [];
    const own = this.statements.map(unwrap).map(({ type, id }) => (type === 'ClassDeclaration' ? id.name : ''));
    this.near = [...new Set([...imports, ...own])].filter((name) => known.classes.has(name));
  }

  read(): void {
    for (const statement of this.statements) this.bind(statement);
    for (const statement of this.statements) this.readStatement(statement);
  }

  private bind(statement: Tree): void {
    const { type, id, source, specifiers, declarations } = unwrap(statement);
    if (type === 'ImportDeclaration') {
      const from = resolveInProject(this.file, source.value);
      for (const { local, imported, type: kind } of specifiers) {
        const name = kind === 'ImportNamespaceSpecifier' ? '*' : (imported?.name ?? 'default');
        this.scope.set(local.name, `${from}#${name}`);
      }
    }
    for (const { name } of [id, ...(declarations ?? []).map((each) => each.id)].filter(Boolean)) {
      if (name) this.scope.set(name, `${this.file}#${name}`);
    }
  }

  private readStatement(outer: Tree): void {
    const { file, known } = this;
    const statement = unwrap(outer);
    if (statement.type === 'ExportNamedDeclaration') {
      for (const { local, exported } of statement.specifiers) {
        const from = statement.source ? `${resolveInProject(file, statement.source.value)}#${local.name}` : '';
        const to = from || (this.scope.get(local.name) ?? '');
        if (to !== `${file}#${exported.name}`) known.steps.set(`${file}#${exported.name}`, [{ to }]);
      }
    } else if (statement.type === 'ClassDeclaration') this.readClass(statement);
    else if (statement.type === 'VariableDeclaration') {
      for (const { id, init } of statement.declarations) {
        // The default export has got such a name.
        this.isPlan = this.isFeature && !id.name?.endsWith('_default');
        known.steps.set(`${file}#${id.name}`, this.stepsOf(init));
      }
      this.isPlan = false;
    } else if (statement.type !== 'ImportDeclaration') {
      known.steps.set(`${file}#${statement.id?.name ?? 'default'}`, this.stepsOf(statement));
    }
  }

  private readClass({ id, body }: Tree): void {
    const { steps, classes } = this.known;
    const { members, isView } = classes.get(id.name)!;
    steps.set(`${this.file}#${id.name}`, isView ? [] : [{ made: id.name }]);
    for (const { key, value, static: isStatic } of (body as Tree).body) {
      const isField = value && !FUNCTIONS.includes(value.type);
      const plain = String(key?.name ?? key?.value);
      const name = isStatic ? ofClass(plain) : isField ? 'constructor' : plain;
      members.add(name);
      const place = `${id.name}.${name}`;
      steps.set(place, [...(steps.get(place) ?? []), ...this.stepsOf(value, id.name)]);
    }
  }

  private stepsOf(part: unknown, own = ''): Step[] {
    this.steps = [];
    this.own = own;
    this.visit(part);
    return this.steps;
  }

  private visit(part: unknown): void {
    if (Array.isArray(part)) for (const each of part) this.visit(each);
    if (typeof part !== 'object' || part === null || Array.isArray(part)) return;
    const tree = part as Tree;
    const { type, key, value } = tree;
    if (type === 'CallExpression' && tree.callee.property?.name === 'addComponent') {
      this.steps.push({ made: tree.arguments[0].name });
    }
    if (type === 'Identifier') this.name(this.scope.get(tree.name));
    else if (type === 'Literal') this.path(value);
    else if (type === 'TemplateLiteral') this.template(tree as Tree & { quasis: Tree[]; expressions: Tree[] });
    else if (type === 'MemberExpression' && !tree.computed) this.member(tree);
    else if (type === 'Property' && this.isFeature && DOORS.includes(key.name)) this.jumps(value);
    else if (type === 'Property') this.visit(tree.computed ? [key, value] : value);
    else for (const child of Object.values(tree)) this.visit(child);
  }

  private name(place: Place | undefined): void {
    if (!place) return;
    this.steps.push({ to: place });
    this.path(this.known.paths.get(place));
  }

  private path(text: unknown): void {
    if (typeof text !== 'string' || this.isPlan) return;
    if (text.startsWith('p/')) this.steps.push(text.endsWith('/') ? { folder: text } : { to: text });
    else if (/^[\w/]+$/.test(text)) this.steps.push({ rest: text });
  }

  private template({ quasis, expressions }: Tree & { quasis: Tree[]; expressions: Tree[] }): void {
    const texts = quasis.map((each) => (each.value as unknown as { raw: string }).raw);
    const folder = texts[0] || (this.known.paths.get(this.scope.get(expressions[0]?.name) ?? '') ?? '');
    this.path(!texts[0] && texts[1] ? folder + texts[1] : folder);
    this.visit(expressions);
  }

  private member({ object, property }: Tree): void {
    const { keys, classes } = this.known;
    const { name } = property;
    const place = object.type === 'Identifier' ? this.scope.get(object.name) : undefined;
    if (object.name === 'UI_PH') this.path(keys[name]);
    else if (object.name === 'Views') this.steps.push({ member: ofClass('Show'), of: [name] });
    else if (object.object?.name === 'Views') this.steps.push({ member: ofClass(name), of: [object.property.name] });
    else if (place?.endsWith('#*')) this.steps.push({ to: place.slice(0, -1) + name });
    else if (place && classes.has(object.name)) this.steps.push({ member: ofClass(name), of: [object.name] });
    else if (object.type === 'Super') {
      const from = classes.get(this.own)?.base ?? '';
      this.steps.push({ inherited: name, from }, { inherited: ofClass(name), from });
    } else if (object.type === 'ThisExpression') {
      this.steps.push({ member: name, of: [this.own] }, { member: ofClass(name), of: [this.own] });
    } else {
      const of = this.classesIn(object);
      this.steps.push({ member: name, of: of.length > 0 ? of : this.near });
      this.visit(object);
    }
  }

  /** `GKN.I`, `node.need('', Row)` and `Views.Row.of(node)` say of which class they are. */
  private classesIn(part: unknown): string[] {
    if (typeof part !== 'object' || part === null) return [];
    if (Array.isArray(part)) return part.flatMap((each) => this.classesIn(each));
    const tree = part as Tree;
    if (FUNCTIONS.includes(tree.type)) return [];
    if (tree.type === 'Identifier')
      return this.known.classes.has(tree.name) && this.scope.has(tree.name) ? [tree.name] : [];
    if (tree.type !== 'MemberExpression') return Object.values(tree).flatMap((each) => this.classesIn(each));
    return tree.object.name === 'Views' ? [tree.property.name] : this.classesIn(tree.object);
  }

  /** What a jump opens, by the name of its function. */
  private jumps({ properties }: Tree): void {
    const outer = this.steps;
    for (const { key, value } of properties ?? []) {
      if (key?.type !== 'MemberExpression') continue;
      this.steps = [];
      this.visit(value);
      this.known.steps.set(`jump ${key.object.name}.${key.property.name}`, this.steps);
    }
    this.steps = outer;
  }
}
