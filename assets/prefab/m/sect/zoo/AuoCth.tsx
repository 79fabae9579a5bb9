import { Btn, Card, Check, Column, Paper, Plate, place, Row, Text, use, Veil, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { AuoCth } from '#s/m/sect/zoo/v/pop/AuoCth';
import { CthChoice } from '#s/m/sect/zoo/v/pop/CthChoice';

const choice = view(CthChoice, (self) => (
  <Card name="CthChoice" deep size={[180, 250]}>
    <Column gap={6}>
      <ItemCell ref={self.cell} side={96} named />
      <Text ref={self.count} fontSize={22} />
      <Check name="box" ref={self.box} onChange={self.ticked} />
      <Plate solid size={[126, 32]}>
        <Text ref={self.state} role="light" fontSize={19} />
      </Plate>
    </Column>
  </Card>
));

export default view(AuoCth, (self) => (
  <node name="AuoCth">
    <Veil with={[use(Tap, { handler: self.colse })]} />
    <Paper name="panel" size={[620, 480]}>
      <sprite ref={self.title} y={186} />
      <Row gap={12} y={20}>
        {[0, 1, 2].map((at) =>
          place(choice, { name: `choice${at}`, with: [use(CthChoice, { ref: self.choices[at] })] }),
        )}
      </Row>
      <Btn name="start" form="l" label={{ ref: self.startLabel }} y={-170} onTap={self.begin} />
    </Paper>
  </node>
));
