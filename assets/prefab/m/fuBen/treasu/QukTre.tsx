import { Btn, Card, DialogPage, Row, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { DIG_SCENES } from '#s/m/fuBen/ids';
import { QukTre } from '#s/m/fuBen/treasu/v/QukTre';

export default view(QukTre, (self) => (
  <DialogPage name="QukTre" size={[650, 470]} gap={20}>
    <Row gap={10}>
      {DIG_SCENES.map((id, at) => (
        <Card name={`scene${id}`} size={[190, 310]}>
          <ItemCell ref={self.cells[at]} y={82} />
          <Text ref={self.names[at]} role="name" y={6} />
          <Text ref={self.counts[at]} role="number" y={-32} />
          <Btn name="dig" node={self.buttons[at]} text="挖十次" width={156} y={-100} />
        </Card>
      ))}
    </Row>
  </DialogPage>
));
