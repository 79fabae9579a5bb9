/*
 * Builds the gilding page: the anvil with the piece, the current and next level, the attributes,
 * and the cost with its button. EqpDJin fills it through refs and receives taps in gild.
 */
import { BIG, BigPage, Btn, Card, COLOR, Heading, Row, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Attrs, Cost } from '#prefab/com/growth';
import { EqpDJin } from '#s/m/eqpDev/v/gilding/EqpDJin';
import { Anvil, Arrow, FullMark, Rank } from './parts';

/**
 * The arrow and the next level share nextSection, so they can be hidden together when there is
 * nothing further to show.
 */
export default view(EqpDJin, (self) => (
  <BigPage grows="picture" gap={14}>
    <Anvil self={self} top="gilding" light="#fff0a0" rules={20070}>
      <Rank text="镀金预览" />
    </Anvil>
    <Card size={[BIG.width, 136]}>
      <Row gap={26}>
        <ItemCell ref={self.leftItem} />
        <Text ref={self.cLv} role="heading" fontSize={42} />
        <Row node={self.nextSection} gap={26}>
          <Arrow />
          <Text ref={self.nLv} role="heading" fontSize={42} color={COLOR.green} />
        </Row>
      </Row>
    </Card>
    <Heading text="镀金属性" />
    <Attrs ref={self.attrs} />
    <Cost ref={self.cost} />
    <Btn name="btnDj" node={self.btnDj} form="l" text="镀金" onTap={self.gild} />
    <FullMark node={self.spFull} />
  </BigPage>
));
