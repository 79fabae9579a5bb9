import { art, Badge, Plate, Text, tappable, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { FCEqIt } from '#s/m/fairy/v/gear/FCEqIt';

export default view(FCEqIt, (self) =>
  tappable(
    <node name="FCEqIt" size={[100, 100]}>
      <ItemCell ref={self.cell} side={96} />
      <sprite name="iIcon" ref={self.iIcon} size={[64, 64]} opacity={170} />
      <sprite name="nLock" node={self.nLock} src={art('lock')} />
      <sprite name="nSelected" node={self.nSelected} src={art('cell-chosen')} size={[96, 96]} />
      <Text name="tLevel" ref={self.tLevel} role="count" align="right" x={44} y={33} />
      <node name="layStone" node={self.layStone} />
      <Plate solid size={[108, 28]} y={-65}>
        <Text name="tName" ref={self.tName} role="name" fontSize={19} />
      </Plate>
      <Badge node={self.red} x={42} y={42} />
    </node>,
    { onTap: self.onClick },
  ),
);
