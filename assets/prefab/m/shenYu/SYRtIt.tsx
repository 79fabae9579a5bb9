import { art, Card, Rich, Text, tappable, view } from '#kit';
import { SYRtIt } from '#s/m/newAct/shenYu/v/report/SYRtIt';

export default view(SYRtIt, (self) =>
  tappable(
    <Card name="SYRtIt" size={[580, 96]}>
      <sprite src="i/m/newAct/shenYu/img_zhanbao" size={[72, 72]} x={-242} />
      <Rich ref={self.RichDesc} fontSize={24} align="left" x={-192} y={16} />
      <Text ref={self.LabelDay} role="caption" align="left" x={-192} y={-20} />
      <Text name="read" node={self.read} role="caption" text="已读" x={236} />
      <sprite name="new" node={self.fresh} src={art('badge-alert')} x={236} />
    </Card>,
    { onTap: self.open },
  ),
);
