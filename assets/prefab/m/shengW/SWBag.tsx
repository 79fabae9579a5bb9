import { BigPage, Btn, Card, Plate, Row, Text, VirtualList, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { SWBag } from '#s/m/newAct/shengW/v/SWBag';

const HEIGHT = 880;

export default view(SWBag, (self) => (
  <BigPage
    name="SWBag"
    grows="bagSW"
    gap={12}
    over={
      <Plate solid name="nothing" node={self.nothing} size={[300, 56]}>
        <Text role="light" fontSize={24} text="暂无圣物" />
      </Plate>
    }
  >
    <VirtualList
      name="bagSW"
      ref={self.bagSW}
      render={self.renderItem}
      item={<ItemCell named side={104} />}
      lanes={5}
      laneGap={18}
      gap={4}
      padding={10}
      inset={8}
      ground={<Card deep />}
      size={[652, HEIGHT]}
    />
    <Row name="foot" height={72} gap={40}>
      <Plate solid name="input_shuru" size={[220, 50]}>
        <Text name="bagCount" ref={self.bagCount} role="count" fontSize={24} />
      </Plate>
      <Btn name="BtnFen" form="l" text="分解" onTap={self.onSmelt} />
    </Row>
  </BigPage>
));
