import { centreOf, componentName, Label, type Node, RichText, stage, touches, type Vec2 } from '#engine';

/** A node by path, or the label that shows a text. */
export type Target = string | { text: string; within?: string };

/** What a player sees of the scene. It needs no screen, so the page's probe and the headless game share it. */
export class Sight {
  /** The shown node that fits, the frontmost of several. Each name of a path may lie any depth below the one before. */
  find(target: Target): Node | undefined {
    if (typeof target === 'string') return byPath(target).at(-1);
    const labels = byPath(target.within ?? '').flatMap(shown);
    const exact = labels.findLast((node) => textOf(node) === target.text);
    return exact ?? labels.findLast((node) => textOf(node).includes(target.text));
  }

  shows(target: Target): boolean {
    return this.find(target) !== undefined;
  }

  /** The texts shown at and below a node, in drawing order. */
  texts(path: string): string[] {
    const node = this.find(path);
    return node ? shown(node).map(textOf).filter(Boolean) : [];
  }

  /** The world point at which a tap reaches the node, or the reason why none does. */
  reach(target: Target | Node): Vec2 | string {
    const node = typeof target === 'object' && 'toWorld' in target ? target : this.find(target);
    if (!node?.activeInHierarchy) return 'it is not shown';
    const point = centreOf(node);
    const { width, height } = stage.size;
    if (point.x < 0 || point.y < 0 || point.x > width || point.y > height) return `${node.path} is off the screen`;
    const edge = edgeBeyondWhich(node, point);
    if (edge) return `${node.path} lies outside the part of ${edge.name} that is shown`;
    const hit = touches.hitTest(point);
    if (!hit) return `nothing listens for taps at ${node.path}`;
    return hit.isWithin(node) || node.isWithin(hit) ? point : `${hit.path} is in front of it`;
  }

  /** The shown tree below a node, one line each. */
  outline(path: string): string {
    const lines = (node: Node, indent: string): string[] => {
      const box = [node.x, node.y, node.width, node.height].map(Math.round);
      const parts = node.components.map((component) => componentName(component.constructor));
      const line = `${indent}${node.name || '-'} (${box[0]},${box[1]}) ${box[2]}x${box[3]} ${parts.join(' ')} ${textOf(node)}`;
      return [line.trimEnd(), ...node.drawOrder.filter(isShown).flatMap((child) => lines(child, `${indent}  `))];
    };
    const top = this.find(path);
    return top ? lines(top, '').join('\n') : `${path} is not shown`;
  }
}

/** The mask around the node that hides this point of it: a tap there would reach what lies behind the list. */
function edgeBeyondWhich({ parent }: Node, point: Vec2): Node | undefined {
  if (!parent) return undefined;
  const { mask } = parent;
  return mask?.enabled && !mask.contains(parent.toLocal(point)) ? parent : edgeBeyondWhich(parent, point);
}

export function describeTarget(target: Target): string {
  return typeof target === 'string' ? `"${target}"` : `the text "${target.text}"`;
}

function isShown(node: Node): boolean {
  return node.activeInHierarchy && node.opacity > 0;
}

/** The shown nodes at and below a node, in drawing order. */
export function shown(top: Node): Node[] {
  const found: Node[] = [];
  const visit = (node: Node) => {
    if (!isShown(node)) return;
    found.push(node);
    node.drawOrder.forEach(visit);
  };
  visit(top);
  return found;
}

export function textOf(node: Node): string {
  return node.getComponent(Label)?.string ?? node.getComponent(RichText)?.string.replace(/<[^>]*>/g, '') ?? '';
}

function byPath(path: string): Node[] {
  const below = (tops: Node[], name: string) => [
    ...new Set(tops.flatMap((top) => shown(top).filter((node) => node !== top && node.name === name))),
  ];
  return path.split('/').filter(Boolean).reduce(below, [stage.scene]);
}
