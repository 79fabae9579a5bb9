import { prefab } from '#engine/markup';
import { BigPage, Btn, Card, COLOR, Picture, Plate, Row, Text, view } from '#kit';
import { Help } from '#prefab/com/widgets';
import { Medal } from '#prefab/m/guanKa/GuanKa';
import { SKY_RULES } from '#s/m/boss/ttBoss/ids';
import { TTBoss } from '#s/m/boss/v/ttBoss/TTBoss';
import { BossName, Dais } from '../com/stage';
import { StageTabs } from './com/parts';

const GROUPS = [
  ['排名奖励', '第一名可得'],
  ['归属奖励', '归属队伍可得'],
  ['击杀大奖', '最后一击可得'],
];

export default view(
  TTBoss,
  (self) => (
    <node name="TTBoss">
      <BigPage grows="picture" gap={10}>
        <Picture src="i/m/boss/ttBoss/top" height={450}>
          <node name="ground" height={450} pin={{ bottom: 0 }}>
            <Dais figure={self.figure} y={-116} />
            <Plate size={[460, 40]} y={-194}>
              <Text name="state" ref={self.state} role="light" color={COLOR.gold} />
            </Plate>
          </node>
          <node name="sky" height={450} pin={{ top: 0 }}>
            <BossName ref={self.bossName} x={-304} y={182} />
            <Text ref={self.measure} role="light" align="left" color={COLOR.gold} x={-300} y={136} />
            <Text ref={self.hours} role="light" align="left" x={-300} y={104} />
            <Help msgId={SKY_RULES} x={288} y={186} />
          </node>
        </Picture>
        <StageTabs tabWidth={200} refOf={(index) => self.stages[index]} onChange={self.onStage} />
        {GROUPS.map(([title, who], index) => (
          <Card deep={index > 0} size={[652, 106]}>
            <Text role="heading" text={title} fontSize={27} x={-236} y={16} />
            <Text role="caption" text={who} fontSize={19} x={-236} y={-20} />
            <Row node={self.rewards[index]} anchor={[0, 0.5]} x={-146} gap={12} />
            {index === 2 && <Text node={self.noKill} role="caption" text="本阶段的首领不会倒下" x={40} />}
          </Card>
        ))}
        <node name="foot" size={[652, 116]}>
          <Medal name="rank" icon="rank" text="队伍排行" x={-250} onTap={self.showRank} />
          <Btn name="enter" node={self.enter} form="l" text="前往挑战" onTap={self.join} />
          <Btn name="closed" node={self.closed} form="l" tone="off" text="尚未开启" onTap={self.join} />
        </node>
      </BigPage>
    </node>
  ),
  { cell: prefab('p/com/prop/BosRwd') },
);
