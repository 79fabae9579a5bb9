import { BIG, BigPage, Btn, Card, Heading, Picture, Plate, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { SwhPlf } from '#s/m/newAct/zhht/v/SwhPlf';

export default view(
  SwhPlf,
  (self) => (
    <BigPage name="SwhPlf" grows="gift">
      <Picture name="picture" ref={self.Mp} src="i/m/newAct/zhht/ZDYL_1" size={[BIG.width, 420]} />
      <Card name="gift" size={[BIG.width, 540]}>
        <Heading text="转端豪礼" y={226} />
        <ItemRow name="prizes" node={self.GiftBox} side={98} gap={24} y={120} />
        <Plate size={[520, 60]} y={-8}>
          <Text name="code" ref={self.GiftCode} role="light" fontSize={27} size={[490, 46]} />
        </Plate>
        <Btn name="copy" form="l" text="复制礼包码" y={-168} onTap={self.copy} />
      </Card>
    </BigPage>
  ),
  { BtnStrs: '转端有礼' },
);
