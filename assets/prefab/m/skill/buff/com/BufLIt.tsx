import { Card, Text, tappable, view } from '#kit';
import { SkillCell } from '#prefab/com/growth';
import { BufLIt } from '#s/m/skill/v/buff/BufLIt';

export default view(BufLIt, (self) => (
  <Card name="BufLIt" size={[440, 96]}>
    {tappable(<SkillCell ref={self.skilNd} side={74} x={-168} />, { onTap: self.showTip })}
    <Text name="name" ref={self.nameLb} role="name" align="left" x={-118} />
    <Text name="rounds" ref={self.roudLb} align="right" x={200} />
  </Card>
));
