/*
 * Builds the page for casting souls into equipment. The anvil shows the piece, the tabs choose one
 * of four souls, and two cards compare the current stage with the next. EqpCSl gets separate nodes
 * for the payment block and the mark for a finished soul.
 */
import type { NodeProps } from '#engine/markup';
import { BIG, BigPage, Btn, Card, COLOR, Column, Row, Tabs, Text, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Cost } from '#prefab/com/growth';
import { EqpCSl } from '#s/m/eqpDev/v/soul/EqpCSl';
import { Anvil, Arrow, Emblem, FullMark } from './parts';

/**
 * One side of the comparison. The colour goes to both texts, so the next stage can stand out in
 * green, and the remaining props, including the node ref, go to the card.
 */
function Stage({ color, ...props }: NodeProps & { color: string }) {
  return (
    <Card size={[292, 176]} {...props}>
      <Text name="level" role="heading" color={color} y={58} />
      <ItemCell side={88} x={-82} y={-20} />
      <Text name="attrs" color={color} align="left" fontSize={21} width={160} x={-22} y={-20} />
    </Card>
  );
}

/**
 * hunArr follows the order of the tab texts.
 */
export default view(EqpCSl, (self) => (
  <BigPage grows="picture" gap={10}>
    <Anvil self={self} top="soul" light="#d8b0ff" rules={20072}>
      <Emblem name="zhIcon" ref={self.zhIcon} label={{ ref: self.zhTxt }} x={-152} onTap={self.showPower} />
      <Emblem name="btnHeL" src="i/m/eqpDev/worn-suit" text="精炼套装" x={152} onTap={self.showWornSuits} />
    </Anvil>
    <Tabs
      name="souls"
      texts={['凡魂', '灵魂', '仙魂', '神魂']}
      tabWidth={152}
      refs={[0, 1, 2, 3].map((at) => self.hunArr[at])}
      onChange={self.onSoul}
    />
    <Row gap={6}>
      <Stage node={self.nowCard} color={COLOR.text} />
      <Arrow node={self.arrow} scale={0.7} />
      <Stage node={self.nextCard} color={COLOR.green} />
    </Row>
    <Column node={self.nodeNO} gap={6}>
      <Text ref={self.allBack} color={COLOR.red} fontSize={20} size={[BIG.width, 28]} />
      <Cost ref={self.cost} />
      <Btn name="btnZh" node={self.btnZh} form="l" text="铸魂" onTap={self.cast} />
    </Column>
    <FullMark node={self.nodeFull} />
  </BigPage>
));
