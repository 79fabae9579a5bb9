/*
 * Lays out one card of a list: a face, a name with a vow, the gift asked for and a button.
 */
import { Btn, Card, place, Row, Text, tappable, use, view } from '#kit';
import Face from '#prefab/m/com/NodHed';
import { NodHed } from '#s/com/v/NodHed';
import { FbPnIt } from '#s/m/marry/v/wall/FbPnIt';

/**
 * The shared Face is placed with its own NodHed component, and self.head refers to that component.
 * Tapping the face calls showCard, apart from propose on the button.
 */
export default view(FbPnIt, (self) => (
  <Card name="FbPnIt" size={[590, 136]}>
    {tappable(place(Face, { name: 'face', x: -232, with: [use(NodHed, { ref: self.head })] }), {
      onTap: self.showCard,
    })}
    <Text name="nick" ref={self.nick} role="name" align="left" x={-168} y={38} />
    <Text name="vow" ref={self.vow} fontSize={21} lineHeight={28} color="#b03a5b" align="left" x={-168} y={-16} />
    <Row name="amount" gap={2} x={208} y={36}>
      <Text role="caption" text="聘礼" />
      <sprite name="icon" ref={self.icon} size={[30, 30]} />
      <Text name="count" ref={self.amount} role="number" />
    </Row>
    <Btn name="propose" tone="red" text="求缘" width={136} x={208} y={-20} onTap={self.propose} />
  </Card>
));
