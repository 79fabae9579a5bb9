import { prefab } from '#engine/markup';
import { art, Btn, Card, COLOR, Picture, Plate, Row, Text, view } from '#kit';
import { Help } from '#prefab/com/widgets';
import { Medal } from '#prefab/m/guanKa/GuanKa';
import { BossText } from '#s/m/boss/ids';
import { WrdBos } from '#s/m/boss/v/world/WrdBos';
import { SubPage } from './parts';

const GROUPS = [
  ['归属奖励', '归属者独得'],
  ['参与奖励', '每次挑战可得'],
  ['幸运奖励', '最后一击可得'],
];

export default view(
  WrdBos,
  (self) => (
    <node name="WrdBos">
      <SubPage grows="picture">
        <Picture src="i/m/boss/world" height={440}>
          <node name="ground" height={440} pin={{ bottom: 0 }}>
            <sprite src={art('dais')} y={-128} />
            <node name="figure" node={self.figure} y={-118} scale={1.3} />
            <Plate size={[420, 40]} y={-188}>
              <Text name="state" ref={self.state} role="light" color={COLOR.gold} />
            </Plate>
          </node>
          <node name="sky" height={440} pin={{ top: 0 }}>
            <Text ref={self.bossName} role="title" fontSize={46} align="left" x={-304} y={176} />
            <Text ref={self.level} role="count" fontSize={24} align="left" x={-300} y={128} />
            <Plate size={[220, 40]} x={148} y={180}>
              <Text ref={self.hours} role="light" />
            </Plate>
            <Help msgId={BossText.worldRules} x={288} y={180} />
          </node>
        </Picture>
        {GROUPS.map(([title, who], index) => (
          <Card deep={index > 0} size={[652, 106]}>
            <Text role="heading" text={title} fontSize={27} x={-236} y={16} />
            <Text role="caption" text={who} fontSize={19} x={-236} y={-20} />
            <Row node={self.rewards[index]} anchor={[0, 0.5]} x={-146} gap={12} />
          </Card>
        ))}
        <node name="foot" size={[652, 124]}>
          <Medal name="goals" icon="prize" text="达标奖励" x={-250} onTap={self.showGoals} />
          <Btn name="enter" node={self.enter} form="l" text="前往挑战" onTap={self.join} />
          <Btn name="closed" node={self.closed} form="l" tone="off" text="尚未开启" onTap={self.sayClosed} />
        </node>
      </SubPage>
    </node>
  ),
  { cell: prefab('p/com/prop/BosRwd') },
);
