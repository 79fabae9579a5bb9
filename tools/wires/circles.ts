import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join, posix, relative, sep } from 'node:path';
import { listModules, ROOT } from '../lib/files';
import { readLoading } from './loadTime';

type Graph = Map<string, string[]>;
/** The file that an import names; anything that is no key of the sources is left aside. */
type Resolve = (importer: string, specifier: string) => string;

const { resolve: resolveAlias } = createRequire(join(ROOT, 'package.json'));

export const resolveInProject: Resolve = (importer, specifier) => {
  if (specifier.startsWith('.')) return `${posix.join(posix.dirname(importer), specifier)}.ts`;
  try {
    return relative(ROOT, resolveAlias(specifier)).replaceAll(sep, '/');
  } catch {
    // The type check reports an import that leads nowhere.
    return specifier;
  }
};

/** The texts of the modules that the game and the sandbox load. */
export function readSources(): Record<string, string> {
  const files = ['engine', 'assets/script', 'assets/table', 'sandbox'].flatMap((folder) => listModules(folder));
  return Object.fromEntries(
    files.filter((file) => file.endsWith('.ts')).map((file) => [file, readFileSync(join(ROOT, file), 'utf8')]),
  );
}

/**
 * The groups of modules that import each other, and every value that one of them reads from another while it loads.
 * Which of the two has run by then depends on who was imported first, and in a bundle the loser is silently undefined.
 */
export function checkCircles(sources: Record<string, string>): { circles: string[][]; problems: string[] } {
  const modules = Object.entries(sources).map(([file, text]) => ({ file, ...readLoading(text, file) }));
  const graph: Graph = new Map(
    modules.map(({ file, imports }) => [
      file,
      imports.map((specifier) => resolveInProject(file, specifier)).filter((target) => target in sources),
    ]),
  );
  const circles = circlesOf(graph);
  const circleOf = new Map(circles.flatMap((circle) => circle.map((file) => [file, circle])));
  const problems = modules.flatMap(({ file, uses }) =>
    uses.flatMap(({ name, from }) => {
      const owner = resolveInProject(file, from);
      if (!circleOf.get(file)?.includes(owner)) return [];
      return `${file}: uses ${name} while it loads, in the circle ${shortestWay(graph, owner, file).join(' > ')}`;
    }),
  );
  return { circles, problems };
}

/** Tarjan's strongly connected components, those of one module left out. */
function circlesOf(graph: Graph): string[][] {
  const circles: string[][] = [];
  const stack: string[] = [];
  const depthOf = new Map<string, number>();
  const visit = (file: string): number => {
    const known = depthOf.get(file);
    if (known !== undefined) return known;
    const depth = stack.push(file) - 1;
    depthOf.set(file, depth);
    const lowest = Math.min(depth, ...graph.get(file)!.map(visit));
    if (lowest < depth) return lowest;
    const members = stack.splice(depth);
    for (const member of members) depthOf.set(member, Number.POSITIVE_INFINITY);
    if (members.length > 1) circles.push(members.sort());
    return Number.POSITIVE_INFINITY;
  };
  for (const file of graph.keys()) visit(file);
  return circles;
}

function shortestWay(graph: Graph, from: string, to: string): string[] {
  const ways = new Map([[from, [from]]]);
  for (const [file, way] of ways) {
    if (file === to) break;
    for (const next of graph.get(file)!) if (!ways.has(next)) ways.set(next, [...way, next]);
  }
  return ways.get(to)!.map((file) => posix.basename(file, '.ts'));
}
