import { Row, Text, tappable, use, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { ZSFigIt } from '#s/m/newAct/zszz/v/knock/ZSFigIt';

/** A tap beside the fights closes it. */
export default view(ZSFigIt, (self) => (
  <node name="ZSFigIt" pin="screen" with={[use(Tap, { handler: self.colse })]}>
    <Row name="NodeMore" node={self.NodeMore} gap={10} />
    {tappable(
      <sprite name="NodePlay" node={self.NodePlay} src="i/m/newAct/zszz/img_lv" size={[64, 64]} active={false}>
        <Text name="Label" role="count" fontSize={30} />
      </sprite>,
    )}
  </node>
));
