import { DialogPage, Picture, Text, view } from '#kit';
import { Countdown } from '#prefab/com/widgets';
import { TCTip } from '#s/m/arena/topCpt/v/TCTip';

export default view(TCTip, (self) => (
  <DialogPage name="TCTip" size={[650, 480]} buttons>
    <Picture src="i/com/top/moon" size={[590, 200]}>
      <sprite src="i/m/arena/wzzb/versus" x={-190} />
      <Text role="title" fontSize={48} text="预选赛进行中" x={50} />
    </Picture>
    <Text fontSize={24} text="积分前十六名晋级淘汰赛，是否前往？" />
    <Countdown ref={self.timeLabel} prefix="剩余时间：" />
  </DialogPage>
));
