import { DialogPage, Rich, Row, tappable, view } from '#kit';
import { Clock } from '#prefab/com/clock';
import { PrizePlaces } from '#prefab/com/prizeRank';
import { HarmRank } from '#s/m/newAct/com/v/rank/HarmRank';

export default view(HarmRank, (self) => (
  <DialogPage name="HarmRank" size={[640, 800]} gap={8}>
    <Row name="time" node={self.timeRow} gap={0} height={40}>
      <Clock ref={self.TimeLayout} role="body" prefix="剩余时间：" format="d天H时i分" />
      {tappable(
        <node name="tips" size={[56, 56]}>
          <sprite src="i/com/g/img_gth" size={[28, 28]} />
        </node>,
        { onTap: self.showTimes },
      )}
    </Row>
    <PrizePlaces ref={self.places} size={[580, 634]} />
    <Rich ref={self.RichDesc2} fontSize={20} />
  </DialogPage>
));
