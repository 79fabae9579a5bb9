import { COLOR, Plate, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { ZSRSRwd } from '#s/m/newAct/zscs/v/ZSRSRwd';

export default view(ZSRSRwd, (self) => (
  <node name="ZSRSRwd">
    <Plate solid name="band" node={self.band} size={[700, 132]}>
      <sprite ref={self.loot} x={-240} y={16} />
      <Text ref={self.praise} role="title" fontSize={54} x={-100} y={14} />
      <Text ref={self.mulLab} role="title" fontSize={44} x={60} y={14} />
      <ItemCell ref={self.prize} side={84} x={170} y={12} />
      <Text
        name="count"
        ref={self.itemNumLab}
        role="count"
        fontSize={30}
        color={COLOR.gold}
        align="left"
        x={220}
        y={10}
      />
    </Plate>
  </node>
));
