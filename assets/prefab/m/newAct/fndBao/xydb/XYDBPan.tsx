import { art, BIG, BigPage, Btn, Card, COLOR, Picture, Plate, place, Rich, Row, Text, use, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { RollingLog } from '#prefab/com/widget/prizeCells';
import { XYDBPan } from '#s/m/newAct/fndBao/v/score/XYDBPan';
import { XYDBSlot } from '#s/m/newAct/fndBao/v/score/XYDBSlot';
import { FirstPrizeBubble, ScoreBar } from '../com/hunt';
import { DrawBar } from '../fndXan/com/FdXBtn';
import slot from './com/XYDBSlot';

/** Two rows of five, with the pool between them. */
const PLACES = Array.from({ length: 10 }, (_, at) => ({ x: ((at % 5) - 2) * 122, y: at < 5 ? 132 : -132 }));

export default view(XYDBPan, (self) => (
  <BigPage name="XYDBPan" grows="pool" gap={8}>
    <ActivityHead ref={self.head} src="i/com/top/jade" size={[BIG.width, 206]}>
      <FirstPrizeBubble ref={self.firstPrize} x={170} y={22} />
    </ActivityHead>
    <Picture name="pool" src="i/com/vista/jade" size={[BIG.width, 404]}>
      {PLACES.map((at, index) => place(slot, { ...at, with: [use(XYDBSlot, { ref: self.itemArr[index] })] }))}
      <Plate solid size={[600, 132]}>
        <ItemCell ref={self.ccItemSp} side={72} x={-244} y={12} />
        <Text ref={self.ccDescLab} role="light" fontSize={17} x={-230} y={-46} />
        <sprite src={art('glow')} color={COLOR.gold} size={[300, 130]} opacity={120} />
        <Text role="light" text="当前宝池" y={40} />
        <Text name="ccValueLab" ref={self.ccValueLab} role="title" fontSize={50} y={-8} />
        <Row height={30} gap={4} x={214} y={14}>
          <Text role="light" text="最高可得" fontSize={19} />
        </Row>
        <Text name="ccPerLab" ref={self.ccPerLab} role="title" fontSize={36} x={214} y={-22} />
      </Plate>
    </Picture>
    <Row gap={12} height={46}>
      <Btn name="GLNode" form="s" tone="paper" width={130} text="概率" onTap={self.showOdds} />
      <Btn name="myLogBtn" form="s" tone="paper" width={130} text="我的记录" onTap={self.showOwnLog} />
      <Rich ref={self.richText} fontSize={20} />
    </Row>
    <ScoreBar ref={self.gifts} width={640} />
    <Card size={[BIG.width, 92]}>
      <Plate solid size={[636, 78]}>
        <RollingLog ref={self.log} size={[600, 64]} />
      </Plate>
    </Card>
    <DrawBar ref={self.bar} />
  </BigPage>
));
