import { Card, Text, tappable, view } from '#kit';
import { SkillCell } from '#prefab/com/growth';
import { Countdown } from '#prefab/com/widgets';
import { BufItm } from '#s/m/skill/v/buff/BufItm';

export default view(BufItm, (self) => (
  <Card name="BufItm" width={566}>
    {tappable(<SkillCell ref={self.skilNd} side={80} x={-228} />, { onTap: self.showTip })}
    <Text name="name" ref={self.nameLb} role="name" align="left" x={-174} y={22} />
    <Countdown ref={self.timeLb} prefix="剩余 " fontSize={20} align="right" x={264} y={22} />
    <Text name="text" ref={self.skillDesc} fontSize={21} size={[438, 48]} wrap align="left" x={-174} y={-20} />
  </Card>
));
