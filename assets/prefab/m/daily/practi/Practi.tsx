/*
 * Lays out the practice page from top to bottom: the book's picture with arrows, the level bar
 * with its upgrade button, five activity prizes along a segmented bar, and a scrolling list of
 * tasks. The Practi component receives the nodes and fills them, while PraItm drives a single task
 * row. The list is the part that grows with the page.
 */
import { ArrowBtn, art, Badge, Btn, Card, Picture, Plate, Rich, Row, Text, tappable, VirtualList, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Help, Power, SmoothBar } from '#prefab/com/widgets';
import { Practi } from '#s/m/daily/v/practice/Practi';
import { PraItm } from '#s/m/daily/v/practice/PraItm';
import { SubPage } from '../parts';

/**
 * Indexes of the five prizes; the same index picks the bar segment, the prize node and the item
 * cell.
 */
const TIERS = [0, 1, 2, 3, 4];
/**
 * Distance between neighbouring prizes and also the length of a bar segment, so the segments join
 * without gaps.
 */
const TIER_STEP = 116;
/**
 * Gives the x of a prize, which is the right end of its segment. Tier 0 lies at 116 - 310 = -194
 * and tier 4 at 580 - 310 = 270. A segment is centred half a step to the left, so the first spans
 * -310 to -194 and the second begins where it ends.
 */
const tierX = (tier: number) => (tier + 1) * TIER_STEP - 310;

/**
 * Row pattern that the virtual list repeats, with a PraItm on each copy.
 */
const task = view(PraItm, (self) => (
  <Card height={72}>
    <Text ref={self.TaskN} role="name" color="#8d4a2c" align="left" x={-300} />
    <Text ref={self.TaskJU} role="number" x={-90} />
    <Text role="caption" text="每次活跃" align="right" x={90} />
    <Text ref={self.TaskP} role="number" align="left" x={98} />
    <Btn name="Bt_Go" node={self.Bt_Go} tone="jade" form="s" text="前往" x={246} onTap={self.go} />
  </Card>
));

/**
 * The left arrow and 已满级 start hidden, as counterparts to the right arrow and the upgrade button.
 * Segments are placed before the prizes so that the prizes draw over the bar. `click` is tappable
 * but gets no handler here.
 */
export default view(Practi, (self) => (
  <SubPage name="Practi" grows="list">
    <Picture src="i/m/daily/practi/top" height={300}>
      <node name="TS_XX" node={self.TS_XX} y={28} />
      <sprite src={art('board-teal')} size={[44, 170]} x={-284} y={46}>
        <Text ref={self.TS_N} role="title" fontSize={26} lineHeight={30} width={28} />
      </sprite>
      <ArrowBtn to="left" node={self.Bt_L} x={-180} y={20} onTap={self.showOwnBook} active={false} />
      <ArrowBtn to="right" node={self.Bt_R} x={180} y={20} onTap={self.showNextBook} />
      <Power ref={self.ZLND} y={-112} />
      <Plate size={[380, 40]} y={-112} active={false}>
        <Rich ref={self.TS_JS} role="light" />
      </Plate>
      <Help msgId={20061} x={288} y={112} />
    </Picture>
    <Row size={[652, 62]} gap={14} justify="center">
      <Text ref={self.TS_L} role="number" fontSize={28} color="#8d4a2c" size={[84, 40]} />
      <SmoothBar ref={self.TS_Pro} size={[350, 28]} />
      <Btn name="BT_SJ" node={self.BT_SJ} text="升级" onTap={self.levelUp}>
        <Badge name="img_hongdian" x={78} y={22} />
      </Btn>
      <Text node={self.ymj} role="heading" text="已满级" size={[176, 40]} active={false} />
    </Row>
    <Card deep height={186}>
      <sprite ref={self.HYD_Sp} x={-250} y={64} />
      <Text ref={self.HYD_Cot} role="number" fontSize={30} align="left" x={-184} y={64} />
      <Text ref={self.HYD_Des} role="caption" align="right" x={306} y={64} />
      {TIERS.map((tier) => (
        <SmoothBar
          ref={self.HYD_pro[tier]}
          tone="amber"
          label={{ active: false }}
          size={[TIER_STEP, 16]}
          x={tierX(tier) - TIER_STEP / 2}
          y={-50}
        />
      ))}
      {TIERS.map((tier) => (
        <node name={`tier${tier}`} node={self.HYD_PrL[tier]} x={tierX(tier)}>
          <ItemCell ref={self.prizes[tier]} side={76} y={2} />
          <Text name="LabelProgress" role="number" color="#8d4a2c" fontSize={19} y={-72} />
          <sprite name="SpriteGain" src={art('seal-claimed')} scale={0.75} y={10} />
          {tappable(<sprite name="click" src={art('cell-chosen')} size={[80, 80]} y={2} />)}
          <Badge name="img_hongdian" x={34} y={36} />
        </node>
      ))}
    </Card>
    <VirtualList ref={self.scroll_list} render={self.renderTask} item={task} height={362} gap={6} />
  </SubPage>
));
