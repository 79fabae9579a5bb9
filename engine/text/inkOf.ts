import type { Node } from '../scene/Node';
import { LabelOutline } from './LabelOutline';
import { LabelUnderline } from './LabelUnderline';
import type { Ink } from './paintText';

/** The look that a node's colour and decorations give its text. Alpha is left out, so that fading redraws nothing. */
export function inkOf(node: Node): Ink {
  const outline = node.getComponent(LabelOutline);
  return {
    color: `#${node.color.toHEX()}`,
    outline: outline?.enabled ? { color: `#${outline.color.toHEX()}`, width: outline.width } : undefined,
    underline: node.getComponent(LabelUnderline)?.enabled,
  };
}

export function describeInk({ color, underline, outline }: Ink): string {
  return `${color.slice(1)}_${underline ? 1 : 0}_${outline ? `1_${outline.color}_${outline.width}` : 0}`;
}
