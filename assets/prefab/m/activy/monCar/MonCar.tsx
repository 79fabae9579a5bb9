import { BIG, BigPage, Btn, Card, Column, Picture, place, Rich, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { MonCar } from '#s/m/pgCard/v/advert/MonCar';
import { MonIt } from '#s/m/pgCard/v/advert/MonIt';

const BLOCKS = ['首购加赠', '开通即得', '每日领取', '专属特权'];

const block = (title: string) =>
  view(MonIt, (self) => (
    <Card size={[BIG.width, 124]}>
      <Text role="heading" text={title} x={-250} />
      <Rich ref={self.words} align="left" lineHeight={32} x={-172} />
      <ItemRow node={self.items} anchor={[1, 0.5]} x={304} />
    </Card>
  ));

export default view(MonCar, (self) => (
  <BigPage name="MonCar" grows="prices">
    <Picture ref={self.CardSprite} size={[BIG.width, 300]} />
    <Column name="prices" size={[BIG.width, 540]} layout={{ resizeMode: 'children' }}>
      {BLOCKS.map((title, index) => place(block(title), { name: `Price${index + 1}`, node: self.prices[index] }))}
    </Column>
    <Text name="Price5" node={self.prices[4]} text="月卡到期后可再次开通，有效期内未领取的仙玉可补领。" />
    <node size={[BIG.width, 80]}>
      <Btn name="BtnBuy" node={self.BtnBuy} form="l" text="前往开通" onTap={self.buy} />
      <Text name="EndTime" ref={self.EndTime} role="number" fontSize={28} />
    </node>
  </BigPage>
));
