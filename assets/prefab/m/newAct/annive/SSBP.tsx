/*
 * Lays out a contest between two camps: the stage with both sides, a tug bar for their shares, the
 * player's own score with its reward steps, and the voting controls. SSBP moves the bar's halves,
 * the meeting spark and the percentages through their nodes and refs.
 */
import { art, BIG, BigPage, Btn, Card, Row, Text, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { Camps, Steps } from '#prefab/m/newAct/rdbp/com/vote';
import { SSBP } from '#s/m/newAct/annive/v/SSBP';

/** Of one half of the tug bar. */
const HALF = 290;

/**
 * Each half is anchored at its outer end, at -290 and 290, so a change of width moves only the
 * inner end; at full size both meet at 0. The track is 596 wide, which leaves a rim of 8 on each
 * side. The spark and the percentages have no x here, so they start in the middle until the class
 * places them.
 */
export default view(SSBP, (self) => (
  <BigPage name="SSBP" grows="head" gap={10}>
    <ActivityHead rules ref={self.head} src="i/m/newAct/annive/stage" size={[BIG.width, 480]}>
      <Camps ref={self.stage} y={-20} />
    </ActivityHead>
    <Card name="tug" size={[BIG.width, 104]}>
      <sprite src={art('bar-track')} size={[2 * HALF + 16, 46]} />
      <sprite name="half1" node={self.half1} src={art('bar-blue')} size={[HALF, 38]} anchor={[0, 0.5]} x={-HALF} />
      <sprite name="half2" node={self.half2} src={art('bar-red')} size={[HALF, 38]} anchor={[1, 0.5]} x={HALF} />
      <sprite name="meeting" node={self.meeting} src="i/m/newAct/annive/spark" size={[70, 70]} />
      <Text name="percent1" ref={self.percent1} role="count" fontSize={22} />
      <Text name="percent2" ref={self.percent2} role="count" fontSize={22} />
    </Card>
    <Card name="own" size={[BIG.width, 206]}>
      <Text text="我的人气" align="left" x={-302} y={74} />
      <Text name="myScore" ref={self.myScore} role="number" fontSize={26} align="left" x={-196} y={74} />
      <Btn name="btnRwd" form="s" tone="paper" text="阵营奖励" x={246} y={74} onTap={self.preview} />
      <Steps ref={self.steps} width={540} x={-14} y={-26} />
    </Card>
    <Card name="votes" size={[BIG.width, 170]}>
      <sprite name="voteIcon" ref={self.voteIcon} size={[92, 92]} x={-250} y={10} />
      <Text name="voteCount" ref={self.voteCount} role="number" fontSize={24} x={-250} y={-56} />
      <Row height={76} gap={20} x={70}>
        <Btn name="btnShout" tone="jade" text="拉票" width={150} onTap={self.canvass} />
        <Btn name="btnVote" node={self.btnVote} form="l" text="投票" onTap={self.vote} />
      </Row>
    </Card>
  </BigPage>
));
