import { Btn, Card, COLOR, Text, tappable, view } from '#kit';
import { Head } from '#prefab/com/widgets';
import { RkCRIt } from '#s/m/boss/rnkCpt/v/RkCRIt';

export default view(RkCRIt, (self) => (
  <Card name="RkCRIt" size={[574, 96]}>
    <sprite ref={self.crown} size={[56, 56]} x={-246} />
    <Text ref={self.place} role="heading" fontFamily="serif" x={-246} />
    {tappable(<Head ref={self.head} side={70} x={-176} />, { onTap: self.showCard })}
    <Text ref={self.nick} role="name" color={COLOR.text} fontSize={22} align="left" size={[220, 30]} x={-128} y={18} />
    <node name="vip" node={self.vip} x={-92} y={-18} scale={0.8} />
    <Text ref={self.damage} role="number" fontSize={23} align="left" x={-44} y={-18} />
    <Btn
      name="btnDetail"
      node={self.btnDetail}
      tone="jade"
      form="s"
      text="战况"
      width={92}
      x={152}
      onTap={self.showDetail}
    />
    {tappable(<sprite name="btnReward" node={self.btnReward} src="i/m/boss/bar/goal" size={[64, 64]} x={240} />, {
      onTap: self.showReward,
    })}
  </Card>
));
