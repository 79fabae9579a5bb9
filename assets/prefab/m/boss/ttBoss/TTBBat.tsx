import { prefab } from '#engine/markup';
import { COLOR, Text, view } from '#kit';
import { Edge, Medallion } from '#prefab/m/main/parts';
import { TTBBat } from '#s/m/boss/v/ttBoss/bar/TTBBat';
import { Ownership } from '../com/BosBlg';
import { CONTROLS_Y, Controls } from '../com/controls';
import { MEDALS_Y, RightList } from '../com/field';

const LEFT = -308;

export default view(
  TTBBat,
  (self) => (
    <node name="TTBBat">
      <Ownership ref={self.BosBlgInst} />
      <RightList name="bossList" ref={self.rkInst} scale={1} x={230} y={-24} />
      <Edge side="topLeft">
        <Medallion
          name="prevRwdBtn"
          node={self.prevRwdBtn}
          icon="rank"
          text="队伍排行"
          x={LEFT}
          y={120}
          onTap={self.showRk}
        />
        <Medallion name="killMstTip" icon="prize" text="奖励预览" x={LEFT} y={16} onTap={self.killMstTip} />
        <Medallion name="helpBtn" icon="task" text="规则" x={LEFT} y={-88} onTap={self.showRules} />
      </Edge>
      <Edge side="bottomLeft">
        <Medallion name="teamInspire" text="全队鼓舞" x={LEFT + 98} y={CONTROLS_Y} onTap={self.teamInsp}>
          <sprite src="i/m/boss/bar/inspire" size={[74, 74]} zIndex={-1} />
          <Text ref={self.ipeLab} role="count" fontSize={18} color={COLOR.gold} y={50} />
        </Medallion>
      </Edge>
      <Edge side="bottomRight">
        <Medallion name="cTeamBtn" icon="ally" text="组队" x={206} y={MEDALS_Y} onTap={self.showTeam} />
        <Medallion
          name="teamUpBtn"
          node={self.teamUpBtn}
          icon="pet"
          text="布阵"
          x={308}
          y={MEDALS_Y}
          onTap={self.showLineUp}
        />
      </Edge>
      <Controls ref={self.controls} without={['inspire', 'enemies']} />
    </node>
  ),
  { rankButton: prefab('p/m/boss/ttBoss/com/RankBtn') },
);
