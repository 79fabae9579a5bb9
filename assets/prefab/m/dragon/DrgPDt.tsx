/*
 * Compares two star stages in a popup, with an arrow between two cards of the same build. The
 * cards come from one local function, so they differ in index alone.
 */
import { art, Card, Heading, Rich, Row, Text, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { DrgPDt } from '#s/m/dragon/v/DrgPDt';
import { StarSlots } from './parts';

/**
 * The top anchor makes text grow downwards from its y. Attributes start at 80, so three lines end
 * at -16 and a fourth would reach the heading at -50.
 */
const lines = { fontSize: 21, lineHeight: 32, width: 260, anchor: [0.5, 1] } as const;

export default view(DrgPDt, (self) => {
  // The parts inside have names but no refs, and both cards use the same names, so a lookup has to
  // start from sides[at].
  const side = (at: number) => (
    <Card name={`star_layer_${at + 1}`} node={self.sides[at]} size={[284, 460]}>
      <Text name="title" role="heading" fontSize={36} y={192} />
      <StarSlots name="LayoutStar1" y={150} />
      <Heading text="属性" line={80} y={104} />
      <Rich name="attrs" {...lines} y={80} />
      <Heading text="技能" line={80} y={-50} />
      <Rich name="skills" {...lines} y={-76} />
    </Card>
  );
  return (
    <Popup self={self} name="DrgPDt" size={[680, 570]} title="升星详情">
      <Row gap={6}>
        {side(0)}
        <sprite name="img_node" node={self.img_node} src={art('arrow')} />
        {side(1)}
      </Row>
    </Popup>
  );
});
