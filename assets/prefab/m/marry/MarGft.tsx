import { Btn, Card, COLOR, Heading, Picture, Plate, place, Row, Text, use, view } from '#kit';
import { ItemCell, ItemRow } from '#prefab/com/bag/BgItem';
import { Popup } from '#prefab/com/popup';
import Face from '#prefab/m/com/NodHed';
import { NodHed } from '#s/com/v/NodHed';
import { MarGft } from '#s/m/marry/v/wall/MarGft';
import RingCell from './com/MrGfIt';

/** Whom the player weds or turns away is as dear as what he pays. */

export default view(MarGft, (self) => (
  <Popup self={self} name="MarGft" size={[650, 850]} title="求缘" label={{ ref: self.heading }}>
    <Picture src="i/m/marry/home" size={[590, 230]}>
      {place(Face, { y: 42, with: [use(NodHed, { ref: self.head })] })}
      <Plate solid size={[460, 76]} y={-62}>
        <Text name="nick" ref={self.nick} role="light" fontSize={24} color={COLOR.gold} y={16} />
        <Text name="words" ref={self.words} role="light" y={-16} />
      </Plate>
    </Picture>
    <Heading text="缘戒与聘礼" line={180} />
    <Row gap={60}>
      <ItemCell ref={self.ringCell} named />
      <ItemCell ref={self.giftCell} named />
    </Row>
    <Heading label={{ ref: self.extraTitle }} line={130} />
    <Card deep size={[590, 164]}>
      <Row name="spares" node={self.spareCells}>
        {RingCell}
      </Row>
      <ItemRow node={self.extraCells} side={88} gap={24} y={10} />
      <Text name="none" ref={self.noExtras} role="caption" fontSize={22} />
    </Card>
    <Btn name="send" node={self.asking} form="l" text="求缘" onTap={self.propose} />
    <Row name="answers" node={self.answering} gap={48}>
      <Btn name="refuse" form="l" tone="paper" text="婉拒" onTap={self.refuse} />
      <Btn name="accept" form="l" text="我愿意" onTap={self.accept} />
    </Row>
  </Popup>
));
