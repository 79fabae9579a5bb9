import { Mask, ScrollView } from '#engine';
import { at, type Children, type Element, type NodeProps, place, type Settings, type Use, use } from '#engine/markup';
import { List } from '#m/cmp/List';
import { ScrollViewMult } from '#m/com/ScrollViewMult';
import { ScrollViewSingle } from '#m/com/ScrollViewSingle';
import { Column, type FlowProps, Grid, Row } from './flow';
import { BIG, boxOf } from './look';

export type ScrollerProps = NodeProps & {
  horizontal?: boolean;
  /** Between two items. */
  gap?: number;
  /** Before the first item and after the last. */
  padding?: number;
  /** A surface that the scroll area lies on, such as `<Card deep />`, and the margin kept from its edge. */
  ground?: Element;
  inset?: number;
};

/** The edge of the view port lies a little outside the box, so that shadows and badges are not cut. */
const SIDE_ROOM = 8;

const scrolling = (horizontal = false) => ({ content: at('view/content'), horizontal, vertical: !horizontal });

/** The node, its view port "view" and in that the "content". */
function scroller(props: ScrollerProps, content: (props: FlowProps) => Element, components: Use[], inside?: Children) {
  const { horizontal, gap = 8, padding = 4, ground, inset = 0, ...node } = props;
  const [width, height] = boxOf(props, [BIG.width, 400]);
  const side = inset || -SIDE_ROOM;
  const [x, y] = horizontal ? [inset, side] : [side, inset];
  const port = [width - 2 * x, height - 2 * y] as const;
  const start: FlowProps = horizontal
    ? { anchor: [0, 0.5], x: -port[0] / 2, height: port[1], padding: [padding, 0] }
    : { anchor: [0.5, 1], y: port[1] / 2, width: port[0], padding: [0, padding] };
  const view = (
    <node name="view" size={port} pin={{ left: x, right: x, top: y, bottom: y }} with={[use(Mask)]}>
      {content({ name: 'content', gap, ...start, children: inside })}
    </node>
  );
  // Views count on the view port being the first child, so the ground is only drawn first.
  const list = (
    <node name="list" size={[width, height]} with={components}>
      {view}
      {ground && place(ground, { name: 'ground', pin: 'parent', zIndex: -1 })}
    </node>
  );
  return place(list, node);
}

const lineOf = ({ horizontal }: ScrollerProps) => (horizontal ? Row : Column);
const asTemplate = (item: Element | undefined) => item && place(item, { name: 'template', active: false });

export type ScrollProps = ScrollerProps & {
  ref?: Settings<ScrollView>['ref'];
  /** The field for the content node, to which code adds items. */
  content?: NodeProps['node'];
  /** Lines of items instead of one below the other. */
  grid?: boolean;
  /** A line that doesn't fill the area stands in its middle. */
  centred?: boolean;
};

/** A scroll area whose children, and whatever code adds to its content, are lined up. For up to a few dozen. */
export function Scroll({ ref, content, grid, centred = false, children, ...props }: ScrollProps) {
  const Flow = grid ? Grid : lineOf(props);
  const holder = (flow: FlowProps) => (
    <Flow {...flow} node={content} justify="center" layout={{ fillsParent: centred }} />
  );
  return scroller(props, holder, [use(ScrollView, { ...scrolling(props.horizontal), ref })], children);
}

export type VirtualListProps = ScrollerProps & {
  ref?: Settings<List>['ref'];
  /** A method (item, index) of the view. */
  render?: Settings<List>['renderEvent'];
  /** The item template; without one, the view calls `setTemplateItem`. */
  item?: Element;
  /** Items side by side; 0 for as many as fit. */
  lanes?: number;
  /** Between the lanes, where it differs from `gap`. */
  laneGap?: number;
  /** By what share of its height an item may grow where all of them leave room. What stands on it stays in the middle. */
  stretch?: number;
};

/** A `List`: any number of equal items. */
export function VirtualList({ ref, render, item, lanes, laneGap, stretch, children, ...props }: VirtualListProps) {
  const { horizontal, gap = 8, padding = 4 } = props;
  const list = use(List, {
    ref,
    renderEvent: render,
    tmpNode: item && at('template'),
    lanes,
    spacingX: horizontal ? gap : (laneGap ?? gap),
    spacingY: horizontal ? (laneGap ?? gap) : gap,
    paddingStart: padding,
    paddingEnd: padding,
    stretch,
  });
  const components = [use(ScrollView, scrolling(horizontal)), list];
  return scroller({ ...props, children: [asTemplate(item), children] }, (flow) => place(<node />, flow), components);
}

export type SingleListProps = ScrollerProps & {
  ref?: Settings<ScrollViewSingle>['ref'];
  render?: Settings<ScrollViewSingle>['renderEvent'];
  item?: Element;
  /** Arrows, and `onReachBottom`. */
  list?: Settings<ScrollViewSingle>;
};

/** A `ScrollViewSingle`. Children, such as arrows, lie over it. */
export function SingleList({ ref, render, item, list, children, ...props }: SingleListProps) {
  const settings = {
    ...scrolling(props.horizontal),
    ref,
    renderEvent: render,
    tempNode: item && at('template'),
    ...list,
  };
  return scroller({ ...props, children: [asTemplate(item), children] }, lineOf(props), [
    use(ScrollViewSingle, settings),
  ]);
}

export type MultListProps<Entry> = ScrollerProps & {
  ref?: Settings<ScrollViewMult<Entry>>['ref'];
  render?: Settings<ScrollViewMult<Entry>>['renderEvent'];
};

/** A `ScrollViewMult`: items of differing height. */
export function MultList<Entry>({ ref, render, ...props }: MultListProps<Entry>) {
  const list = use(ScrollViewMult<Entry>, { ref, renderEvent: render });
  return scroller(props, lineOf(props), [use(ScrollView, scrolling(props.horizontal)), list]);
}
