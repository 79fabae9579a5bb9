import { Card, DialogPage, Picture, Row, Scroll, Text, view } from '#kit';
import { Attrs } from '#prefab/com/growth';
import { SkinName, Stand } from '#prefab/com/skinParts';
import { Power } from '#prefab/com/widgets';
import { TOP } from '#prefab/m/yanJia/parts';
import { PYJSuit } from '#s/m/player/info/v/mecha/PYJSuit';
import Suit from '../com/PYJCIt';
import Piece from '../com/PYJEIt';

export default view(PYJSuit, (self) => (
  <DialogPage name="PYJSuit" size={[660, 960]} gap={8}>
    <Scroll horizontal content={self.suits} size={[420, 130]}>
      {Suit}
    </Scroll>
    <Picture src={TOP} size={[600, 460]}>
      <Stand y={-110}>
        <node node={self.figure} />
      </Stand>
      <SkinName ref={self.namePlate} y={190} />
      <Power ref={self.power} y={-190} />
    </Picture>
    <Row name="pieces" node={self.pieces} gap={8}>
      {Piece}
    </Row>
    <Card size={[600, 146]}>
      <Text name="pieceName" ref={self.pieceName} role="name" y={50} />
      <Attrs ref={self.attrs} width={570} anchor={[0.5, 1]} y={26} />
    </Card>
  </DialogPage>
));
