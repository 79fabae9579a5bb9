import { prefab } from '#engine/markup';
import { COLOR, Plate, Text, view } from '#kit';
import { Edge } from '#prefab/m/main/parts';
import { BstBat } from '#s/m/boss/v/bstLnd/bar/BstBat';
import { Ownership } from '../com/BosBlg';
import { Controls } from '../com/controls';
import { BossesAndDamage, MEDALS_Y, RightList } from '../com/field';

export default view(
  BstBat,
  (self) => (
    <node name="BstBat">
      <Ownership ref={self.BosBlgInst} />
      <BossesAndDamage list={self.bossList} damage={self.SHurtRank} />
      <RightList name="userList" ref={self.userListInst} />
      <Edge side="bottomRight">
        <Plate solid size={[280, 44]} x={110} y={MEDALS_Y}>
          <Text name="leftLab" ref={self.leftLab} role="light" color={COLOR.gold} />
        </Plate>
      </Edge>
      <Controls ref={self.controls} />
    </node>
  ),
  { cltPro: prefab('p/m/com/CltPro') },
);
