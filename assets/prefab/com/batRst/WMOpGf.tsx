import { Card, Column, DialogPage, Heading, Row, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { WMOpGf } from '#s/m/result/v/WMOpGf';

export default view(WMOpGf, (self) => (
  <DialogPage size={[700, 400]} buttons>
    <Heading label={{ ref: self.lbl_mapName, fontSize: 32 }} line={170} />
    <Card node={self.node_good} deep size={[560, 140]}>
      <Row gap={28}>
        <ItemCell ref={self.cell} />
        <Column align="start" size={[200, 76]} justify="center">
          <Text ref={self.lbl_name} role="name" fontSize={26} />
          <Text ref={self.lbl_num} />
        </Column>
      </Row>
    </Card>
  </DialogPage>
));
