import { art, Card, COLOR, Text, tappable, view } from '#kit';
import { SWRPIt } from '#s/m/newAct/shenYu/v/position/SWRPIt';

export default view(SWRPIt, (self) => (
  <Card name="SWRPIt" size={[584, 124]}>
    <sprite ref={self.icon} size={[100, 100]} x={-224} />
    <Text ref={self.godName} role="heading" align="left" x={-156} />
    <sprite name="nod_get" node={self.nod_get} src={art('check-mark')} x={68} />
    <Text
      name="nod_noAchive"
      node={self.nod_noAchive}
      role="caption"
      fontSize={22}
      color={COLOR.caption}
      text="未达成"
      x={68}
    />
    {tappable(<sprite name="box" ref={self.box} size={[92, 92]} x={216} />, { onTap: self.showPrize })}
  </Card>
));
