import { Text, tappable, view } from '#kit';
import { SKRkIt } from '#s/m/newAct/honrFm/v/SKRkIt';

/** A row of the domain's rankings. */
export default view(SKRkIt, (self) => (
  <node name="SKRkIt" size={[576, 76]}>
    <sprite ref={self.ground} src="i/com/g/phb_bg1" size={[576, 72]} />
    <sprite ref={self.SpriteRank} size={[50, 50]} x={-246} />
    <Text ref={self.LabelRank} role="heading" x={-246} />
    <Text ref={self.LabelName} role="name" align="left" size={[200, 32]} x={-200} />
    <Text ref={self.LabelSY} align="left" size={[130, 30]} x={10} />
    <Text ref={self.LabelZhan} role="number" align="right" x={274} />
    {tappable(<sprite name="box" node={self.box} src="i/m/ctyWar/boxes" size={[54, 54]} x={250} active={false} />, {
      onTap: self.showPrize,
    })}
  </node>
));
