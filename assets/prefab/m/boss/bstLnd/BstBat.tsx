import { prefab } from '#engine/markup';
import { view } from '#kit';
import { BstBat } from '#s/m/boss/v/bstLnd/bar/BstBat';
import { Ownership } from '../com/BosBlg';
import { Controls } from '../com/controls';
import { BossesAndDamage, RightList } from '../com/field';

export default view(
  BstBat,
  (self) => (
    <node name="BstBat">
      <Ownership ref={self.BosBlgInst} />
      <BossesAndDamage list={self.bossList} damage={self.SHurtRank} />
      <RightList name="userList" ref={self.userListInst} />
      <Controls ref={self.controls} />
    </node>
  ),
  { cltPro: prefab('p/m/com/CltPro') },
);
