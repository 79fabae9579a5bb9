import { Badge, Btn, Card, DialogPage, place, Row, Text, VirtualList, view } from '#kit';
import { POSITIONS } from '#s/m/fairy/ids';
import { FayFSl } from '#s/m/fairy/v/merged/FayFSl';
import Head from './com/FayItm';
import { Seat } from './com/parts';

const BUTTON = { form: 's', width: 144, x: 196, y: 12 } as const;

const row = (
  <Card size={[590, 108]}>
    {place(Head, { x: -232, scale: 0.88 })}
    <Text name="LabelName" role="name" fontSize={25} align="left" x={-174} y={20} />
    <Text name="LabelLv" role="number" align="left" x={-54} y={20} />
    <Text name="LabelBat" align="left" x={-174} y={-20} />
    <Btn name="BtnUp" {...BUTTON}>
      <Badge x={64} y={16} />
    </Btn>
    <Btn name="BtnChange" tone="jade" {...BUTTON} />
    <Btn name="BtnDown" tone="paper" {...BUTTON} />
    <Text name="LabelState" role="caption" x={196} y={-28} />
  </Card>
);

export default view(
  FayFSl,
  (self) => (
    <DialogPage name="FayFSl" size={[650, 780]} gap={8}>
      <node name="seats" size={[590, 116]}>
        {POSITIONS.map((at) => (
          <Seat name={`Tog${at}`} ref={self.seats[at - 1]} x={99 * (at - 3.5)} y={8} scale={0.94} />
        ))}
      </node>
      <VirtualList ref={self.ListM} render={self.onListVRenderMain} item={row} size={[590, 526]} gap={6}>
        <Text name="nobody" node={self.nobody} role="heading" text="暂无可上阵的天仙" />
      </VirtualList>
      <Row name="sources" height={40}>
        <Text text="获取天仙：" />
        <Row name="LabelResouce" node={self.LabelResouce} height={34} gap={16} />
      </Row>
    </DialogPage>
  ),
  { title: '天仙合体' },
);
