import { art, Badge, Btn, Card, COLOR, Grid, Picture, Plate, RoundBtn, Row, Text, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { SupSal } from '#s/m/newAct/gftAct/v/sale/SupSal';

const DAYS = [1, 2, 3, 4, 5, 6, 7];

export default view(SupSal, (self) => (
  <Popup self={self} name="SupSal" size={[650, 790]} title="" label={{ ref: self.title }}>
    <Picture src="i/com/top/autumn" size={[590, 210]}>
      <Text role="title" text="一次购买 天天全领" y={36} />
      <Plate size={[420, 60]} y={-44}>
        <Row height={50}>
          <Text role="light" text="原价" />
          <Text ref={self.oriLb} role="light">
            <sprite src={art('white')} color={COLOR.red} size={[44, 3]} />
          </Text>
          <Text role="light" text="元　现价" />
          <Text ref={self.currLb} role="count" fontSize={40} color={COLOR.gold} />
          <Text role="light" text="元" />
        </Row>
      </Plate>
      <RoundBtn kind="help" name="btnHlp" onTap={self.showRules} pin={{ right: 8, top: 8 }} />
    </Picture>
    <Grid size={[590, 332]} gap={10} justify="center">
      {DAYS.map((day, index) => (
        <Card name={`day${day}`} node={self.awad[index]} size={[138, 160]}>
          <Text role="name" text={`第${day}天`} y={54} />
          <sprite src="i/m/bag/itIcon/505" size={[92, 92]} y={-18} />
          <sprite name="SpriteState" y={-24} active={false} />
        </Card>
      ))}
    </Grid>
    <Text name="tipsLL" ref={self.tipsLL} role="number" size={[590, 32]} />
    <node size={[590, 84]}>
      <Btn name="buy" node={self.btnSal} form="l" text="立即购买" onTap={self.buy} />
      <Btn name="get" node={self.btnKey} form="l" text="领取" onTap={self.claim}>
        <Badge name="redNd" x={104} y={26} />
      </Btn>
      <sprite name="gainNd" node={self.gainNd} src={art('seal-claimed')} scale={0.8} />
    </node>
  </Popup>
));
