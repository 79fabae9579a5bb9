import type { Element, NodeProps, Settings } from '#engine/markup';
import { ArrowBtn, at, Badge, place, use, VirtualList, type VirtualListProps, view } from '#kit';
import { ScrollView_LR } from '#m/com/ScrollView_LR';
import { ArrowStrip } from '#s/m/boss/v/strip/ArrowStrip';

const GAP = 8;

type StripProps = NodeProps & Pick<VirtualListProps, 'render'> & { item: Element; itemSize: readonly [number, number] };

/** A row of floors or heads across a page. */
export function StripOf({ ref, render, item, itemSize, ...props }: StripProps & { ref: Settings<ArrowStrip>['ref'] }) {
  const [width, height] = itemSize;
  const arrows = { left: at('../left'), right: at('../right'), itemWidth: width + GAP };
  const strip = view(ArrowStrip, (self) => (
    <node name="strip" size={[652, height]}>
      <VirtualList
        ref={self.list}
        render={render}
        item={item}
        horizontal
        gap={GAP}
        size={[572, height]}
        with={[use(ScrollView_LR, { ...arrows, ref: self.bossSV })]}
      />
      {place(<ArrowBtn to="left" x={-308} active={false} />, { children: <Badge node={self.prevRedDot} y={22} /> })}
      {place(<ArrowBtn to="right" x={308} active={false} />, { children: <Badge node={self.nextRedDot} y={22} /> })}
    </node>
  ));
  return place(place(strip, { with: [use(ArrowStrip, { ref })] }), props);
}
