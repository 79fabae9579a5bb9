import type { NodeProps } from '#engine/markup';
import { place, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { FdXHd } from '#s/m/newAct/fndBao/v/draw/FdXHd';

/** A prize of a treasure hunt, on a dark ground. */
export function HuntPrize({ side = 88, ...props }: NodeProps & { side?: number }) {
  const prize = view(FdXHd, (self) => (
    <node name="FXItem" size={[side + 26, side + 40]}>
      <ItemCell ref={self.cell} side={side} named onDark />
      <sprite name="qua" ref={self.qua} scale={0.6} x={-side * 0.28} y={side * 0.56} active={false} />
      <sprite name="jiaQua" ref={self.jiaQua} scale={0.7} x={-side * 0.28} y={side * 0.56} active={false} />
    </node>
  ));
  return place(prize, props);
}

export default <HuntPrize />;
