import { type Element, type NodeProps, place, use } from '#engine/markup';
import { TallPage } from '#m/ui/TallPage';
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

/** A landscape that grows more than this turns soft, and loses too much at its sides. */
const MOST_FOR_A_PICTURE = 150;

function childAt(column: Element, path: string): Element {
  return path.split('/').reduce((parent, name) => {
    const child = parent.children.find(({ fields }) => fields.name === name);
    if (!child) throw new Error(`grows="${path}": the page has no child named "${name}"`);
    return child;
  }, column);
}

type BigPageProps = PageProps & {
  /** The name of the child that takes the extra height of a tall screen; "card/list" for one inside another. */
  grows?: string;
  /** The most that child takes, where more would only be empty. The rest widens the gaps. */
  most?: number;
};

/** The root of a big window's view, or of one of its pages. Children stack from the top of `BIG`. */
export function BigPage({ grows, most, ...props }: BigPageProps) {
  const root = page([720, 1280], BIG, props);
  const isPicture = grows && childAt(root.children[0], grows).children[0]?.fields.name === 'scenery';
  return place(root, { with: [use(TallPage, { grows, most: most ?? (isPicture ? MOST_FOR_A_PICTURE : undefined) })] });
}

/**
 * The root of a dialog's view; `size` is that of the whole dialog. Children stack in the middle of `dialogArea`.
 * `buttons` keeps the foot free for the frame's cancel and confirm.
 */
export function DialogPage({ size, buttons, ...props }: PageProps & { size: Size2; buttons?: boolean }) {
  return page(size, dialogArea(size, buttons), { justify: 'center', ...props });
}
