import { ArrowBtn, Card, DialogPage, place, Row, Strip, Text, use, view } from '#kit';
import { TXItem } from '#s/m/fuBen/paTa/v/TXItem';
import { TXTRk } from '#s/m/fuBen/paTa/v/TXTRk';
import line, { COLUMNS } from './com/TXItem';

export default view(TXTRk, (self) => (
  <DialogPage name="TXTRk" size={[650, 820]} gap={4}>
    <Strip size={[590, 40]}>
      {Object.entries(COLUMNS).map(([text, x]) => (
        <Text text={text} x={x} />
      ))}
    </Strip>
    {Array.from({ length: 10 }, (_, at) => place(line, { with: [use(TXItem, { ref: self.rows[at] })] }))}
    <Row height={56} gap={24}>
      <ArrowBtn name="btnPrev" node={self.btnPrev} to="left" onTap={self.turnBack} />
      <Text ref={self.pgLab} role="number" text="1/1" />
      <ArrowBtn name="btnNext" node={self.btnNext} to="right" onTap={self.turnOn} />
    </Row>
    <Card deep size={[590, 68]}>
      <Text text="我的排名：" align="left" x={-272} />
      <Text ref={self.rkLab} role="number" text="未上榜" align="left" x={-160} />
      <Text text="最高层数：" align="right" x={190} />
      <Text ref={self.maxLab} role="number" align="left" x={192} />
    </Card>
  </DialogPage>
));
