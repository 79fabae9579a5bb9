import { Card, DialogPage, Rich, Row, Text, tappable, use, VirtualList, view } from '#kit';
import { PrizeRankRow } from '#prefab/com/prizeRank';
import { TimeDw } from '#s/com/TimeDw';
import { HarmRank } from '#s/m/newAct/com/v/rank/HarmRank';

export default view(HarmRank, (self) => (
  <DialogPage name="HarmRank" size={[640, 800]} gap={8}>
    <Row name="time" node={self.timeRow} gap={0} height={40}>
      <Text ref={self.timeLb} with={[use(TimeDw, { ref: self.TimeLayout })]} />
      {tappable(
        <node name="tips" size={[56, 56]}>
          <sprite src="i/com/g/img_gth" size={[28, 28]} />
        </node>,
        { onTap: self.showTimes },
      )}
    </Row>
    <VirtualList
      ref={self.sv}
      render={self.renderRow}
      item={<PrizeRankRow />}
      size={[580, 590]}
      gap={4}
      inset={8}
      ground={<Card deep />}
    />
    <Card name="own" size={[580, 64]}>
      <Text text="我的排名：" align="left" x={-266} />
      <Text name="myRank" ref={self.myRank} role="number" fontSize={24} text="未上榜" align="left" x={-154} />
      <Rich ref={self.RichDesc2} fontSize={20} align="right" x={266} />
    </Card>
  </DialogPage>
));
