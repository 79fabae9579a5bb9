import type { NodeProps } from '#engine/markup';
import {
  art,
  Bar,
  BIG,
  BigPage,
  Btn,
  Card,
  COLOR,
  Column,
  Heading,
  Plate,
  RoundBtn,
  Row,
  type Tappable,
  Text,
  tappable,
  view,
} from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { SSBOSS } from '#s/m/newAct/ssBoss/v/SSBOSS';

const DIGITS = { role: 'count', fontSize: 30, color: COLOR.gold } as const;

function SideButton({ icon, text, onTap, ...props }: NodeProps & Tappable & { icon: string; text: string }) {
  return tappable(
    <node size={[84, 96]} {...props}>
      <sprite src={icon} size={[70, 70]} y={8} />
      <Text role="count" text={text} y={-32} />
    </node>,
    { onTap },
  );
}

export default view(SSBOSS, (self) => (
  <BigPage name="SSBOSS" grows="head" gap={10}>
    <ActivityHead rules ref={self.head} src="i/m/newAct/ssBoss/lair" height={640}>
      <sprite src={art('dais')} scale={0.95} y={-186} />
      <node name="ShowBos" node={self.ShowBos}>
        <node name="AimNode" node={self.AimNode} y={-172} />
        <Plate solid size={[260, 36]} y={-244}>
          <Text ref={self.RankTimeLabel} role="light" />
        </Plate>
      </node>
      <Plate solid name="HideBos" node={self.HideBos} size={[360, 150]} y={-50} active={false}>
        <Text role="title" text="噬神兽已逃跑" y={30} />
        <Row name="GG_Img1" node={self.GG_Img1} gap={4} y={-32}>
          <Text ref={self.BossTimeM} {...DIGITS} />
          <Text role="light" text="分" />
          <Text ref={self.BossTimeS} {...DIGITS} />
          <Text role="light" text="秒后再次现身" />
        </Row>
        <Text name="GG_Img2" node={self.GG_Img2} role="light" fontSize={24} text="本期挑战已全部结束" y={-32} />
      </Plate>
      <Bar
        name="BarHpNode"
        ref={self.BarHpNode}
        tone="red"
        width={520}
        label={{ ref: self.BarLabel }}
        pin={{ bottom: 24 }}
      />
      <Plate solid size={[250, 140]} pin={{ left: 14, top: 60 }}>
        {[0, 1, 2].map((at) => (
          <node node={self.RankNodeList[at]} y={42 - 42 * at}>
            <sprite src={`i/com/rank/${at + 1}`} size={[38, 38]} x={-96} />
            <Text name="label" role="light" fontSize={20} align="left" size={[184, 28]} x={-70} />
          </node>
        ))}
      </Plate>
      <Column size={[84, 400]} gap={4} pin={{ right: 14, top: 80 }}>
        <SideButton name="BtnRank" icon="i/com/tier/6" text="排行" onTap={self.showRanking} />
        <SideButton name="BtnReward" icon="i/m/bag/itIcon/503" text="奖励" onTap={self.showRanking} />
        <SideButton name="BtnTask" node={self.BtnTask} icon="i/m/bag/itIcon/403" text="任务" onTap={self.showTasks} />
        <SideButton name="BtnStore" node={self.BtnStore} icon="i/m/bag/itIcon/506" text="商店" onTap={self.showStore} />
      </Column>
    </ActivityHead>
    <Card name="own" deep size={[BIG.width, 52]}>
      <Row name="SH_Img1" node={self.SH_Img1} gap={10} anchor={[0, 0.5]} x={-300}>
        <Text text="最高伤害" />
        <Text name="SHLabel" ref={self.SHLabel} role="number" fontSize={24} />
      </Row>
      <Text name="SH_Img2" node={self.SH_Img2} text="本轮尚未挑战" align="left" x={-300} />
      <Row gap={10} anchor={[1, 0.5]} x={300}>
        <Text text="我的排名" />
        <Text name="RLabel" ref={self.RLabel} role="number" fontSize={24} />
      </Row>
    </Card>
    <Heading text="挑战奖励" />
    <ItemRow node={self.LayoutR} side={98} fits={5} gap={20} />
    <Row gap={4} height={48}>
      <Text text="剩余次数：" fontSize={24} />
      <Text name="NumLabel" ref={self.NumLabel} role="number" fontSize={26} />
      <RoundBtn kind="plus" name="BtnAdd" onTap={self.doAddBuyTs} />
    </Row>
    <Btn name="BtnBattle" node={self.BtnBattle} form="l" text="挑战" onTap={self.doBattle} />
  </BigPage>
));
