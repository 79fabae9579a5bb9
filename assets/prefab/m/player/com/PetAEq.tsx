import { art, Plate, Row, Text, tappable, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { SOCKETS } from '#s/com/equip/kinds';
import { PetAEq } from '#s/m/player/info/v/fairyGear/PetAEq';

export default view(PetAEq, (self) =>
  tappable(
    <node name="PetAEq" size={[100, 100]}>
      <ItemCell ref={self.cell} side={96} />
      <sprite name="iIcon" ref={self.iIcon} size={[64, 64]} opacity={170} />
      <sprite name="nLock" node={self.nLock} src={art('lock')} />
      <Text name="tLevel" ref={self.tLevel} role="count" align="right" x={44} y={33} />
      <Row name="layStone" node={self.layStone} gap={0} y={-38}>
        {SOCKETS.map((socket) => (
          <Plate solid size={[21, 21]}>
            <sprite name="stone" ref={self.stoneList[socket - 1]} size={[20, 20]} />
          </Plate>
        ))}
      </Row>
      <Plate solid size={[108, 28]} y={-65}>
        <Text name="tName" ref={self.tName} role="name" fontSize={19} />
      </Plate>
    </node>,
    { onTap: self.onTap },
  ),
);
