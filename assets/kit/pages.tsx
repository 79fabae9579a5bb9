import { Label, Layout, RichText } from '#engine';
import { type Element, type NodeProps, place, use } from '#engine/markup';
import { TallDialog } from '#m/ui/TallDialog';
import { LOOSE, TallPage } from '#m/ui/TallPage';
import { Column, type FlowProps } from './flow';
import { BIG, dialogArea, type Size2 } from './look';

type PageProps = Pick<FlowProps, 'name' | 'gap' | 'justify' | 'children' | 'with' | 'node' | 'active'> & {
  /** Pieces with coordinates of their own, counted from the centre, on top of the column. */
  over?: NodeProps['children'];
};

function page(
  size: Size2,
  area: ReturnType<typeof dialogArea>,
  { gap = 12, justify, children, over, ...root }: PageProps,
) {
  const box = { size: [area.width, area.height], y: (area.top + area.bottom) / 2 } as const;
  return place(
    <node size={size}>
      <Column name="page" {...box} gap={gap} justify={justify}>
        {children}
      </Column>
      {over}
    </node>,
    root,
  );
}

/** A landscape that grows by more than this share of its height turns soft, and loses too much at its sides. */
const MOST_FOR_A_PICTURE = 0.5;

/** Blocks lower than this are headings, tabs or prices, and belong to what stands below them. */
const LOWEST_BLOCK = 65;

function childAt(column: Element, path: string): Element {
  return path.split('/').reduce((parent, name) => {
    const child = parent.children.find(({ fields }) => fields.name === name);
    if (!child) throw new Error(`grows="${path}": the page has no child named "${name}"`);
    return child;
  }, column);
}

/** What a node can take of a tall screen's height. */
function mostOf(node: Element): number {
  const isPicture = node.children.some(({ fields }) => fields.name === 'scenery');
  return isPicture ? Math.round(Number(node.fields.height) * MOST_FOR_A_PICTURE) : Number.MAX_SAFE_INTEGER;
}

/** The places that may widen: neither below a low row, nor above a caption. */
function withLooseGaps(blocks: readonly Element[]): Element[] {
  const has = ({ components }: Element, ...types: unknown[]) => components.some(({ type }) => types.includes(type));
  const isBlock = (one: Element) =>
    one.fields.active !== false &&
    (Number(one.fields.height ?? 0) >= LOWEST_BLOCK || (has(one, Layout) && !one.fields.height));
  return blocks.flatMap((block, index) => {
    const above = blocks.slice(0, index).findLast(({ fields }) => fields.active !== false);
    const isLoose =
      above &&
      isBlock(above) &&
      above.fields.name !== 'gap' &&
      block.fields.active !== false &&
      !has(block, Label, RichText);
    return isLoose ? [<node name={LOOSE} active={false} />, block] : [block];
  });
}

type BigPageProps = PageProps & {
  /** The names of the children that share the extra height of a tall screen, with blanks between; "card/list" for one inside another. */
  grows?: string;
  /** The most that each of them takes, where more would only be empty. The rest widens the gaps between blocks. */
  most?: number;
};

/** The root of a big window's view, or of one of its pages. Children stack from the top of `BIG`. */
export function BigPage({ grows, most, ...props }: BigPageProps) {
  const root = page([720, 1280], BIG, props);
  const paths = grows?.split(' ') ?? [];
  const [column, ...over] = root.children;
  const limits = paths.map((path) => most ?? mostOf(childAt(column, path)));
  const loose = { ...column, children: withLooseGaps(column.children) };
  return place({ ...root, children: [loose, ...over] }, { with: [use(TallPage, { grows: paths, limits })] });
}

type DialogPageProps = PageProps & {
  size: Size2;
  buttons?: boolean;
  /** The name of the child, a list for the most part, that takes the extra height of a tall screen. */
  grows?: string;
};

/**
 * The root of a dialog's view; `size` is that of the whole dialog. Children stack in the middle of `dialogArea`.
 * `buttons` keeps the foot free for the frame's cancel and confirm.
 */
export function DialogPage({ size, buttons, grows, ...props }: DialogPageProps) {
  const root = page(size, dialogArea(size, buttons), { justify: 'center', ...props });
  return grows ? place(root, { with: [use(TallDialog, { grows })] }) : root;
}
