import { art, BIG, BigPage, Btn, Card, COLOR, Picture, Plate, Row, Text, VirtualList, view } from '#kit';
import { ItemCell, ItemRow } from '#prefab/com/bag/BgItem';
import { Cost } from '#prefab/com/growth';
import { OfferHead } from '#prefab/m/newAct/gftAct/head';
import { FndTre } from '#s/m/newAct/small/v/dice/FndTre';

const WIDE = 6;
const HIGH = 5;
const STEP_X = 104;
const STEP_Y = 100;
const steps = (length: number) => Array.from({ length: length - 1 }, (_, at) => at);
/** Clockwise from the upper left. */
const RING = [
  ...steps(WIDE).map((at) => [at, 0]),
  ...steps(HIGH).map((at) => [WIDE - 1, at]),
  ...steps(WIDE).map((at) => [WIDE - 1 - at, HIGH - 1]),
  ...steps(HIGH).map((at) => [0, HIGH - 1 - at]),
];

export default view(FndTre, (self) => (
  <BigPage name="FndTre" grows="head board held">
    <OfferHead rules ref={self.head} vista="desert" title="遗迹探宝" line="掷骰前行，步步有宝" icon={503} />
    <Card deep name="board" size={[BIG.width, 524]}>
      <Picture src="i/com/top/abyss" size={[410, 296]}>
        <sprite src="i/m/newAct/small/die" size={[130, 130]} y={70} />
        <Plate size={[340, 42]} y={-20}>
          <Text ref={self.points} role="light" text="停在哪格，便得哪格" size={[320, 32]} />
        </Plate>
        <Btn name="once" text="掷1次" x={-96} y={-96} onTap={self.throwOnce} />
        <Btn name="five" tone="jade" text="掷5次" x={96} y={-96} onTap={self.throwFive} />
      </Picture>
      {RING.map(([column, line], index) => (
        <ItemRow
          name={`grid${index}`}
          node={self.grids[index]}
          side={88}
          x={(column - (WIDE - 1) / 2) * STEP_X}
          y={((HIGH - 1) / 2 - line) * STEP_Y}
        />
      ))}
      <sprite name="pawn" node={self.pawn} src={art('cell-chosen')} size={[96, 96]} active={false}>
        <sprite src="i/m/newAct/small/pawn" x={-22} y={30} />
      </sprite>
    </Card>
    <Row gap={12} height={48}>
      <Text text="每掷一次" />
      <Cost ref={self.cost} />
    </Row>
    <Card name="held" size={[BIG.width, 140]}>
      <VirtualList
        ref={self.heldList}
        render={self.renderHeld}
        item={<ItemCell side={92} />}
        horizontal
        size={[440, 110]}
        x={-90}
      />
      <Text node={self.empty} role="heading" color={COLOR.caption} text="寻得的宝物会先存放在这里" />
      <Btn name="takeAll" node={self.takeBtn} text="全部领取" x={226} active={false} onTap={self.takeAll} />
    </Card>
  </BigPage>
));
