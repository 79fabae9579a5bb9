/*
 * Compares the book's current attributes with those of the next level and lists its bonuses below,
 * in a popup.
 */
import { art, Card, Column, Heading, Plate, Rich, Row, Text, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { TgsTip } from '#s/m/daily/v/practice/TgsTip';

/**
 * The column is anchored at its top edge, so added rows extend downwards from y -66. Its one plate
 * serves as the pattern, with texts known by the names `Label1` and `Label2`.
 */
export default view(TgsTip, (self) => (
  <Popup self={self} size={[650, 560]} title="天书属性">
    <Rich ref={self.CurNam} fontSize={28} y={200} />
    <Row gap={20} y={86}>
      <Card deep size={[240, 170]}>
        <Text role="heading" text="当前属性" y={58} />
        <Text ref={self.curcnt} lineHeight={34} y={-18} />
      </Card>
      <sprite node={self.JT} src={art('arrow')} />
      <Card deep node={self.NexN} size={[240, 170]}>
        <Text role="heading" text="下级属性" y={58} />
        <Text ref={self.NexCnt} color="#12a710" lineHeight={34} y={-18} />
      </Card>
    </Row>
    <Heading text="天书加成" y={-34} />
    <Column node={self.AtrCnt} anchor={[0.5, 1]} y={-66}>
      <Plate solid size={[570, 48]}>
        <Rich name="Label1" role="light" align="left" x={-268} />
        <Text name="Label2" role="light" color="#ffd877" align="right" x={268} />
      </Plate>
    </Column>
  </Popup>
));
