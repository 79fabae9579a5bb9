/*
 * Lays out one slot of a prize wheel for `XYPTNd`: the item, its glow and share, and the marks for
 * chosen and gained. The wheel also uses it as the hidden template for slots. Choosing a prize and
 * changing it are two nodes with one handler, `choose`.
 */
import type { NodeProps } from '#engine/markup';
import { art, Cell, COLOR, place, Text, tappable, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { XYPTNd } from '#s/m/newAct/zxsy/v/turn/XYPTNd';

/** A slot of a prize wheel, for a wheel that has its slots in the layout. */
export function WheelSlot({ side = 72, ...props }: NodeProps & { side?: number }) {
  // Nearly all sizes follow `side`: at 72 the selection glow is 172.8 wide, its frame 86 and the
  // check mark 43.2. The tag for changing keeps its 56 by 28 at any size.
  const slot = view(XYPTNd, (self) => (
    <node name="XYPTNd" size={[side, side]}>
      <sprite
        name="sel"
        node={self.sel}
        src={art('glow')}
        color="#fff6a8"
        size={[side * 2.4, side * 2.4]}
        active={false}
      >
        <sprite src={art('cell-chosen')} size={[side + 14, side + 14]} />
      </sprite>
      <ItemCell name="p" node={self.prize} side={side} />
      <node name="glow" node={self.glow} scale={side / 110} />
      <Text name="Label" ref={self.share} role="count" fontSize={side * 0.28} color={COLOR.gold} active={false} />
      {tappable(
        <Cell name="choose" node={self.choice} side={side} quality={5} active={false}>
          <sprite src={art('round-plus')} size={[side / 2, side / 2]} y={side * 0.1} />
          <Text role="count" text="自选" fontSize={17} y={side * -0.3} />
        </Cell>,
        { onTap: self.choose },
      )}
      {tappable(
        <sprite name="change" node={self.change} src={art('tag')} size={[56, 28]} y={side * 0.58} active={false}>
          <Text role="count" text="更换" fontSize={17} />
        </sprite>,
        { onTap: self.choose },
      )}
      <sprite
        name="SpriteGain"
        node={self.gained}
        src={art('check-mark')}
        size={[side * 0.6, side * 0.6]}
        active={false}
      />
    </node>
  ));
  // `side` was taken out above, so the rest goes to the placed node.
  return place(slot, props);
}

export default <WheelSlot />;
