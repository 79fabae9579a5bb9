import { type ColorLike, instantiate, type Label, type Node, ProgressBar, type RichText, type Sprite } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import { percentFormat } from '#m/uts/placeholders';
import { lasting } from '#m/uts/single';
import { setState } from '#m/uts/sprites';

type Root = Node | null | undefined;

/** Reaches the parts of a prefab by a path such as "BtnSkill/SpriteIcon". A path that leads nowhere changes nothing. */
export class UtilsCC {
  static get I(): UtilsCC {
    return lasting(UtilsCC);
  }

  static clk(path: string, root: Root, handler: () => void, target: object): void {
    const node = root?.find(path);
    if (node) UIMgr.I.clk(node, handler, target);
  }

  get_node(path: string, root: Root): Node | null {
    return root?.find(path) ?? null;
  }

  get_comp_node(path: string, root: Root): Node | null {
    return this.get_node(path, root);
  }

  get_comp_sprite(path: string, root: Root): Sprite | null {
    return root?.find(path)?.$Sprite ?? null;
  }

  get_comp_label(path: string, root: Root): Label | null {
    return root?.find(path)?.$Label ?? null;
  }

  get_comp_rich(path: string, root: Root): RichText | null {
    return root?.find(path)?.$RichText ?? null;
  }

  get_active(path: string, root: Root): boolean {
    return root?.find(path)?.active ?? false;
  }

  set_active(path: string, root: Root, active: boolean): void {
    const node = root?.find(path);
    if (node) node.active = active;
  }

  /** Writes into a label or a rich text; "%s" and "%d" take the values in order. */
  set_string(path: string, root: Root, format: string | number, ...values: unknown[]): void {
    const text = this.get_comp_label(path, root) ?? this.get_comp_rich(path, root);
    if (text) text.string = percentFormat(String(format), ...values);
  }

  set_state(path: string, root: Root, state: number): void {
    setState(this.get_comp_sprite(path, root), state);
  }

  set_color(path: string, root: Root, color: ColorLike): void {
    const node = root?.find(path);
    if (node) node.color = color;
  }

  set_fontsize(path: string, root: Root, size: number): void {
    const label = this.get_comp_label(path, root);
    if (label) label.fontSize = size;
  }

  set_progress(path: string, root: Root, progress: number): void {
    const bar = root?.find(path)?.getComponent(ProgressBar);
    if (bar) bar.progress = progress;
  }

  /** Shows `count` children, copies of the first, and hides the rest. The first is left as it is when `count` is 0. */
  ensureListableChildren(container: Root, count: number): void {
    const template = container?.children[0];
    if (!template) return;
    while (container.childrenCount < count) container.addChild(instantiate(template));
    for (const [index, child] of container.children.entries()) {
      if (index > 0 || count > 0) child.active = index < count;
    }
  }
}
