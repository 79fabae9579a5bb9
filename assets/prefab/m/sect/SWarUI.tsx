/*
 * Lays out the contest for sect master as a stage in the picture and a text strip below it. Stage
 * and strip are views with classes of their own, SWTopUI and SWBotUI, built once as constants and
 * set into the page. The page class itself handles just the posts button, so the fight, worship
 * and tribute taps go straight to the stage's class.
 */
import type { NodeProps } from '#engine/markup';
import { art, BigPage, Btn, Card, COLOR, Column, Heading, Picture, Plate, Rich, Text, view } from '#kit';
import { Help } from '#prefab/com/widgets';
import { SWarUI } from '#s/m/sect/contest/v/SWarUI';
import { SWBotUI } from '#s/m/sect/contest/v/SWBotUI';
import { SWTopUI } from '#s/m/sect/contest/v/SWTopUI';
import { SECT_RULES } from '#s/m/sect/ids';

/**
 * One side of the duel. Figure, name and result have no refs, so class code finds them by node
 * name under the side's own node; renaming one breaks that lookup. The caller's props follow `y`,
 * so they can move the side.
 */
const Side = ({ text, ...props }: NodeProps & { text: string }) => (
  <node y={-90} {...props}>
    <sprite src={art('dais')} scale={0.6} y={-8} />
    <node name="figure" />
    <Plate solid size={[270, 68]} y={-84} />
    <Text role="title" fontSize={26} text={text} y={-69} />
    <Text name="name" role="light" fontSize={19} size={[250, 26]} y={-100} />
    <sprite name="result" x={-80} y={30} />
  </node>
);

/**
 * `single` and `duel` are two scenes over the same area, meant to be switched rather than shown
 * together. The four buttons have no offsets and so lie on one spot: more than one active at a
 * time would hide the others and take their taps.
 */
const stage = view(SWTopUI, (self) => (
  <node name="SWTopUI">
    <node name="single" node={self.single}>
      <sprite src={art('rays')} color={COLOR.gold} opacity={120} size={[560, 560]} y={40} />
      <sprite src={art('dais')} y={-124} />
      <node name="avatar" node={self.avatar} y={-110} scale={1.2} />
      <sprite name="badge" ref={self.badge} y={310} />
      <Plate solid node={self.plate} size={[300, 44]} y={-206}>
        <Text ref={self.leaderName} role="light" fontSize={24} color={COLOR.gold} size={[280, 32]} />
      </Plate>
    </node>
    <node name="duel" node={self.duel}>
      <Side name="master" node={self.masterSide} text="宗主" x={-176} />
      <Side name="candidate" node={self.candidateSide} text="候选人" x={176} />
      <node name="versus" node={self.versus} y={40} />
      <Text role="title" fontSize={72} text="战" y={40} />
      <Text ref={self.score} role="title" fontFamily="serif" fontSize={34} y={290} />
    </node>
    <node name="buttons" y={-296}>
      <Btn name="b_TZBoss" node={self.b_TZBoss} form="l" text="挑战神兽" onTap={self.fightBeast} />
      <Btn name="b_TZLead" node={self.b_TZLead} form="l" text="挑战宗主" onTap={self.fightRound} />
      <Btn name="b_Worship" node={self.b_Worship} form="l" text="膜拜" onTap={self.worship} />
      <Btn name="b_Tribute" node={self.b_Tribute} form="l" text="领取供奉" onTap={self.takeTribute} />
    </node>
  </node>
));

/**
 * Title, text, own line and clock are stacked in a centred column, so their heights decide where
 * each one lands.
 */
const strip = view(SWBotUI, (self) => (
  <Card name="SWBotUI" size={[652, 236]}>
    <Column size={[620, 210]} gap={16} justify="center">
      <Heading line={180} label={{ ref: self.title }} />
      <Rich ref={self.text} fontSize={24} width={610} />
      <Text ref={self.own} />
      <Text ref={self.clock} role="number" fontSize={23} />
    </Column>
  </Card>
));

export default view(SWarUI, (self) => (
  <BigPage name="SWarUI" grows="picture">
    <Picture src="i/m/sect/top_contest" size={[652, 750]}>
      {stage}
      <Btn name="btnPosts" form="s" tone="jade" text="职位排行" onTap={self.openPosts} x={-250} pin={{ top: 20 }} />
      <Help msgId={SECT_RULES.contest} x={284} pin={{ top: 10 }} />
    </Picture>
    {strip}
  </BigPage>
));
