import { Layout } from '#engine';
import { type NodeProps, place, type Settings, use } from '#engine/markup';

export type FlowProps = NodeProps & {
  gap?: number;
  /** All round, or sideways and upright. */
  padding?: number | readonly [x: number, y: number];
  /** Across the line; 'keep' leaves each child's own x or y. */
  align?: Layout['align'];
  /** Along a line that has a length of its own. */
  justify?: Layout['justify'];
  /** Further rules, or a `ref`. */
  layout?: Settings<Layout>;
};

function flow(
  rules: Settings<Layout>,
  { gap = 8, padding = 0, align = 'center', justify, layout, ...node }: FlowProps,
) {
  const [x, y] = typeof padding === 'number' ? [padding, padding] : padding;
  const margins = { paddingLeft: x, paddingRight: x, paddingTop: y, paddingBottom: y };
  const all = { spacingX: gap, spacingY: gap, align, justify, ...margins, ...rules, ...layout };
  return place(<node with={[use(Layout, all)]} />, node);
}

function tallestChild(props: NodeProps): number {
  return Math.max(0, ...place(<node />, props).children.map(({ fields }) => Number(fields.height ?? LINE_HEIGHT)));
}

/** What a child counts as whose height is only known at run time, such as a text. */
const LINE_HEIGHT = 30;

/** Its children side by side. Without a width it hugs them; it is as high as the tallest. */
export function Row(props: FlowProps) {
  const resizeMode = props.size || props.width ? 'none' : 'container';
  return flow({ type: 'horizontal', resizeMode }, props.size ? props : { height: tallestChild(props), ...props });
}

/** Its children one below the other. Without a height it hugs them. */
export function Column(props: FlowProps) {
  return flow({ type: 'vertical', resizeMode: props.size || props.height ? 'none' : 'container' }, props);
}

/** Its children in lines as long as its width. Without a height it grows with them. */
export function Grid(props: FlowProps) {
  return flow({ type: 'grid', resizeMode: props.size || props.height ? 'none' : 'container' }, props);
}

/** Empty room in a row or a column. */
export function Gap({ size }: { size: number }) {
  return <node name="gap" size={[size, size]} />;
}
