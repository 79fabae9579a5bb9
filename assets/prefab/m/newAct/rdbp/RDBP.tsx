import { BIG, BigPage, Btn, Card, COLOR, Plate, Row, Text, tappable, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { Uses } from '#prefab/m/newAct/bjys/com/uses';
import { RDBP } from '#s/m/newAct/rdbp/v/RDBP';
import { Camps, Steps } from './com/vote';

type Bound = Parameters<Parameters<typeof view<RDBP>>[1]>[0];

const SMALL = { form: 's', width: 118, tone: 'paper' } as const;

function camp(self: Bound, at: 1 | 2) {
  const onTap = at === 1 ? self.showFirstBox : self.showSecondBox;
  return (
    <node name={`campBoxes${at}`} size={[310, 140]} x={at === 1 ? -160 : 160}>
      {tappable(
        <node name={`box${at}`} size={[64, 80]} x={-118} y={6}>
          <sprite src={`i/m/bag/itIcon/${at === 1 ? 506 : 507}`} size={[56, 56]} y={8} />
          <Text name="boxCount" ref={self[`boxCount${at}`]} role="number" fontSize={20} y={-32} />
        </node>,
        { onTap },
      )}
      <Steps ref={self[`boxes${at}`]} boxed width={190} x={24} y={-4} />
    </node>
  );
}

export default view(RDBP, (self) => (
  <BigPage name="RDBP" grows="head" gap={8}>
    <ActivityHead rules ref={self.head} src="i/m/newAct/rdbp/arena" size={[BIG.width, 390]}>
      <Camps ref={self.stage} />
      <Plate solid name="settling" node={self.settling} size={[210, 38]} y={-66} active={false}>
        <Text role="light" color={COLOR.gold} text="结算中，停止投票" fontSize={20} />
      </Plate>
    </ActivityHead>
    <Card name="camps" size={[BIG.width, 140]}>
      <Text name="note" ref={self.note} role="caption" fontSize={19} />
      <node name="campRewards" node={self.campRewards} y={-10}>
        {camp(self, 1)}
        {camp(self, 2)}
      </node>
    </Card>
    <Card name="own" size={[BIG.width, 196]}>
      <Text text="我的热度" align="left" x={-302} y={72} />
      <Text name="myScore" ref={self.myScore} role="number" fontSize={26} align="left" x={-196} y={72} />
      <Row height={46} gap={8} x={118} y={70}>
        <Btn name="btnRank1" {...SMALL} text="蓬莱榜" width={98} onTap={self.showFirstRank} />
        <Btn name="btnRank2" {...SMALL} text="昆仑榜" width={98} onTap={self.showSecondRank} />
        <Btn name="btnLog" {...SMALL} text="结算记录" width={98} onTap={self.askLog} />
        <Btn name="btnShout" {...SMALL} text="拉票" tone="jade" width={78} onTap={self.canvass} />
      </Row>
      <Steps ref={self.steps} width={540} x={-14} y={-26} />
    </Card>
    <Uses ref={self.uses} />
  </BigPage>
));
