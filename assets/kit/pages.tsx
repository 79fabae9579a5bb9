import { type NodeProps, place } from '#engine/markup';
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

/** The root of a big window's view, or of one of its pages. Children stack from the top of `BIG`. */
export function BigPage(props: PageProps) {
  return page([720, 1280], BIG, props);
}

/**
 * The root of a dialog's view; `size` is that of the whole dialog. Children stack in the middle of `dialogArea`.
 * `buttons` keeps the foot free for the frame's cancel and confirm.
 */
export function DialogPage({ size, buttons, ...props }: PageProps & { size: Size2; buttons?: boolean }) {
  return page(size, dialogArea(size, buttons), { justify: 'center', ...props });
}
