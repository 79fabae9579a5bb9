import { Card, COLOR, Text, tappable, view } from '#kit';
import { HRkItm } from '#s/m/boss/v/multi/HRkItm';

export default view(HRkItm, (self) => (
  <Card name="HRkItm" size={[586, 86]}>
    <sprite node={self.owner} src="i/m/boss/owner" x={-236} />
    <Text ref={self.rank} role="heading" fontSize={34} x={-236} />
    <Text ref={self.nick} role="name" color={COLOR.text} size={[220, 34]} x={-66} />
    <Text ref={self.hurt} role="number" color={COLOR.red} size={[140, 32]} x={120} />
    {tappable(<sprite name="reward" src="i/m/boss/bar/goal" size={[68, 68]} x={238} />, { onTap: self.reward })}
  </Card>
));
