import { Btn, Card, Paper, RoundBtn, Row, Text, TitlePlate, use, Veil, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { ZSBOSS } from '#s/m/sect/zoo/v/pop/ZSBOSS';

export default view(ZSBOSS, (self) => (
  <node name="ZSBOSS">
    <Veil with={[use(Tap, { handler: self.colse })]} />
    <Paper name="panel" size={[640, 690]}>
      <TitlePlate label={{ ref: self.title }} y={330} />
      <RoundBtn kind="close" x={296} y={322} onTap={self.colse} leaves />
      <Card size={[580, 270]} y={140}>
        <Text ref={self.help} fontSize={21} align="left" width={540} lineHeight={32} x={-270} />
      </Card>
      <Card node={self.seizing} deep size={[580, 180]} y={-106}>
        <Text role="heading" text="守住珍宠可得" y={64} />
        <ItemRow node={self.kept} side={78} y={-18} />
      </Card>
      <node node={self.rareBeast} y={-106}>
        <Card deep size={[284, 180]} x={-148}>
          <Text role="heading" text="每次挑战" y={64} />
          <ItemRow node={self.fought} side={74} gap={8} y={-18} />
        </Card>
        <Card deep size={[284, 180]} x={148}>
          <Text role="heading" text="最后一击" y={64} />
          <ItemRow node={self.slain} side={74} gap={8} y={-18} />
        </Card>
      </node>
      <Row gap={40} y={-258}>
        <Btn name="personal" text="个人排行" onTap={self.showPersonal} />
        <Btn name="sects" tone="jade" text="仙宗排行" onTap={self.showSects} />
      </Row>
    </Paper>
  </node>
));
