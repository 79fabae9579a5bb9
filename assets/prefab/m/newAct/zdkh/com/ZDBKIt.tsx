import { Btn, Card, Row, Strip, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { ZDBKIt } from '#s/m/newAct/zdkh/v/ZDBKIt';

export default view(ZDBKIt, (self) => (
  <Card name="ZDBKIt" size={[204, 230]}>
    <Strip size={[186, 34]} y={90} />
    <Text name="name" ref={self.iNameLab} role="name" fontSize={21} size={[178, 28]} y={90} />
    <ItemCell ref={self.itemNode} side={84} y={24} />
    <Text name="times" ref={self.exNumb} role="caption" fontSize={19} y={-34} />
    <Btn name="exchange" node={self.exBtn} form="s" width={160} y={-76} onTap={self.buy}>
      <Row gap={4} height={36} y={2}>
        <sprite ref={self.exSpr} size={[32, 32]} />
        <Text ref={self.cPrizeLab} role="number" fontSize={24} color="#7c3408" />
      </Row>
    </Btn>
    <sprite name="soldOut" node={self.payOutSpr} src="i/m/newAct/com/sold-out" scale={0.7} y={-76} />
  </Card>
));
