import type { Sprite } from '#engine';
import type { NodeProps, Settings } from '#engine/markup';
import { art, COLOR, Strip, Text, turning } from '#kit';
import { Hover } from '#prefab/m/xiuXan/parts';

type FurnaceProps = NodeProps & { pill: Settings<Sprite>['ref']; side: number; effect: NodeProps['node'] };

/** A pill hovers over its mouth. */
export function Furnace({ pill, side, effect, ...props }: FurnaceProps) {
  const y = 100 + side / 2;
  return (
    <node name="furnace" {...props}>
      <sprite src={art('pedestal')} y={-112} scale={0.8} />
      <sprite src={art('rays')} size={[3 * side, 3 * side]} color={COLOR.gold} y={y} with={[turning(20)]} />
      <sprite src="i/m/xiaDan/furnace" />
      <Hover y={y}>
        <sprite name="pill" ref={pill} size={[side, side]} />
      </Hover>
      <node name="effect" node={effect} y={y} />
    </node>
  );
}

/** The pattern that `showLines` fills. */
export function AttrLine({ width, height = 40 }: { width: number; height?: number }) {
  return (
    <Strip name="line" size={[width, height]}>
      <Text name="tName" align="left" x={18 - width / 2} />
      <Text name="tAttr" role="number" align="right" x={width / 2 - 18} />
    </Strip>
  );
}
