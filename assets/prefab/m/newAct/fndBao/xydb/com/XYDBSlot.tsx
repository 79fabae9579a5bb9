import { COLOR, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { XYDBSlot } from '#s/m/newAct/fndBao/v/score/XYDBSlot';

export default view(XYDBSlot, (self) => (
  <node name="XYDBSlot" size={[100, 100]}>
    <ItemCell ref={self.prize} side={92} />
    <sprite name="share" node={self.share} src="i/com/kit/cell-7" size={[92, 92]} active={false}>
      <sprite ref={self.icon} size={[40, 40]} y={20} />
      <Text role="count" text="宝池" fontSize={17} y={-12} />
      <Text name="percent" ref={self.percent} role="count" color={COLOR.gold} fontSize={23} y={-32} />
    </sprite>
  </node>
));
