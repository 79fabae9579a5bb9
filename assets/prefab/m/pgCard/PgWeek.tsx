import { BigPage, COLOR, Plate, Row, Text, view } from '#kit';
import { PgWeek } from '#s/m/pgCard/v/PgWeek';
import { CardTop, days, Offer } from './parts';

export default view(PgWeek, (self) => (
  <BigPage name="PgWeek" grows="picture list">
    <CardTop self={self} face="week" vista="spring" title="逍遥周卡">
      <Plate size={[300, 48]} x={110} y={10}>
        <Row height={40}>
          <Text role="light" text="每日可领" />
          <Text ref={self.lbl_Get} role="count" fontSize={32} color={COLOR.gold} />
          <Text role="light" text="仙玉" />
        </Row>
      </Plate>
    </CardTop>
    <Offer self={self} unit="元" />
    {days(self)}
  </BigPage>
));
