import { Check, COLOR, Plate, RoundBtn, Text, view } from '#kit';
import { Edge, Medallion } from '#prefab/m/main/parts';
import { BosABt } from '#s/m/boss/v/bosAre/bar/BosABt';
import { Ownership } from '../com/BosBlg';
import { Controls } from '../com/controls';
import { BossesAndDamage, MEDALS_Y, RightList } from '../com/field';

export default view(BosABt, (self) => (
  <node name="BosABt">
    <Ownership ref={self.BosBlgInst} />
    <BossesAndDamage list={self.bossList} damage={self.SHurtRank} />
    <RightList name="userList" ref={self.userListInst} />
    <Edge side="bottomRight">
      <Plate solid size={[360, 56]} x={176} y={-224}>
        <Text role="light" text="元力" x={-144} />
        <Text name="labPwr" ref={self.labPwr} role="count" fontSize={24} color={COLOR.gold} x={-90} />
        <RoundBtn name="addPwr" kind="plus" x={-34} onTap={self.addPwr} />
        <Check
          name="togAuto"
          ref={self.togAuto}
          text="自动补充"
          color={COLOR.light}
          x={92}
          onChange={self.switchAuto}
        />
      </Plate>
      <Medallion name="cTeamBtn" icon="ally" text="组队" x={104} y={MEDALS_Y} onTap={self.showTeam} />
      <Medallion
        name="incomeBtn"
        node={self.incomeBtn}
        icon="bag"
        text="收益仓库"
        x={206}
        y={MEDALS_Y}
        onTap={self.askWarehouse}
      />
    </Edge>
    <Controls ref={self.controls} />
  </node>
));
