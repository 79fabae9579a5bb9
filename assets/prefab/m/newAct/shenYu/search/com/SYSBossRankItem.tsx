import { Card, Row, Text, tappable, view } from '#kit';
import { SYSBossRankItem } from '#s/m/newAct/shenYu/search/v/SYSBossRankItem';

const CHESTS = [1, 2, 3, 4];

export default view(SYSBossRankItem, (self) => (
  <Card name="SYSBossRankItem" size={[568, 98]}>
    <sprite name="SpriteRank" ref={self.SpriteRank} size={[56, 56]} x={-240} />
    <Text name="LabelRank" ref={self.LabelRank} role="heading" fontFamily="serif" x={-240} />
    <sprite name="totem" ref={self.totem} size={[70, 70]} x={-164} />
    <node name="Layout" x={-112}>
      <Text name="LabelName" ref={self.LabelName} role="name" align="left" size={[200, 34]} y={16} />
      <Row name="Node" node={self.score} height={30} anchor={[0, 0.5]} gap={4} y={-20}>
        <Text role="caption" text="伤害" />
        <Text name="LabelScore" ref={self.LabelScore} role="number" />
      </Row>
    </node>
    {tappable(
      <node name="SpriteReward" size={[84, 84]} x={232}>
        {CHESTS.map((place, at) => (
          <sprite
            name={`imgR${place}`}
            node={self.chests[at]}
            src={`i/m/newAct/shenYu/search/chest_${place}`}
            size={[72, 72]}
          />
        ))}
      </node>,
      { onTap: self.showReward },
    )}
  </Card>
));
