import { Card, DialogPage, Text, VirtualList, view } from '#kit';
import { SKRank } from '#s/m/newAct/honrFm/v/SKRank';
import { SKRkIt } from '#s/m/newAct/honrFm/v/SKRkIt';

const place = view(SKRkIt, (self) => (
  <node name="SKRkIt" size={[576, 76]}>
    <sprite ref={self.ground} src="i/com/g/phb_bg1" size={[576, 72]} />
    <sprite ref={self.SpriteRank} size={[50, 50]} x={-246} />
    <Text ref={self.LabelRank} role="heading" x={-246} />
    <Text ref={self.LabelName} role="name" align="left" size={[200, 32]} x={-200} />
    <Text ref={self.LabelSY} align="left" size={[130, 30]} x={10} />
    <Text ref={self.LabelZhan} role="number" align="right" x={274} />
  </node>
));

export default view(SKRank, (self) => (
  <DialogPage name="SKRank" size={[650, 780]}>
    <VirtualList
      ref={self.list}
      render={self.renderRow}
      item={place}
      size={[592, 660]}
      inset={6}
      ground={<Card deep />}
    />
  </DialogPage>
));
