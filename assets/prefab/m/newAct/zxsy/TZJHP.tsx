/*
 * Lays out a page of investment tiers with the rewards of a target below them, bound to `TZJHP`.
 * The cards' node starts empty beside a hidden card, and the arrows call `turnLeft` and
 * `turnRight`.
 */
import { ArrowBtn, art, Badge, BIG, BigPage, Card, Heading, place, Rich, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { TZJHP } from '#s/m/newAct/zxsy/v/invest/TZJHP';
import card from './com/InvestItem';

/**
 * A card is 370 wide and so ends at 185 from the middle, which leaves the arrows clear of one that
 * is centred.
 */
const SIDES = { left: -296, right: 296 };

/**
 * The words in `grows` match the names `tiers` and `target` below; keep them in step.
 */
export default view(TZJHP, (self) => (
  <BigPage name="TZJHP" grows="tiers target" gap={10}>
    <ActivityHead ref={self.head} src="i/m/newAct/banner/plan" size={[BIG.width, 200]} />
    <node name="tiers" size={[BIG.width, 580]}>
      <node name="cards" node={self.cards} size={[BIG.width, 560]} />
      {place(card, { node: self.card, active: false })}
      <ArrowBtn name="BtnL" to="left" x={SIDES.left} onTap={self.turnLeft} zIndex={2}>
        <Badge node={self.RedDotL} x={22} y={22} active={false} />
      </ArrowBtn>
      <ArrowBtn name="BtnR" to="right" x={SIDES.right} onTap={self.turnRight} zIndex={2}>
        <Badge node={self.RedDotR} x={22} y={22} active={false} />
      </ArrowBtn>
    </node>
    <Card name="target" size={[BIG.width, 190]}>
      <Heading text="投资目标奖励" line={150} y={68} />
      <ItemRow node={self.LayoutR} side={80} gap={18} y={2} />
      <Rich name="targetText" ref={self.target} fontSize={21} y={-66} />
      <sprite name="gotAll" node={self.gotAll} src={art('seal-claimed')} x={230} y={0} active={false} />
    </Card>
  </BigPage>
));
