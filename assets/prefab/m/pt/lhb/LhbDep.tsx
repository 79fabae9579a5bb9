import { art, Btn, Card, Plate, Rich, Row, Tabs, Text, tappable, VirtualList, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { LhbDep } from '#s/m/pt/v/lhb/LhbDep';
import { LhbDIt } from '#s/m/pt/v/lhb/LhbDIt';
import { INNER } from '../poster';
import { Balance } from './parts';

const tier = view(LhbDIt, (self) =>
  tappable(
    <node name="LhbDIt" size={[192, 132]}>
      <Card ref={self.ground} size={[192, 132]} />
      <Row height={40} gap={4} y={6}>
        <sprite ref={self.icon} src="i/m/bag/itIcon/1_h" size={[36, 36]} />
        <Text ref={self.amountLb} role="number" fontSize={34} />
      </Row>
      <Plate ref={self.priceTag} size={[110, 32]} y={-40}>
        <Text ref={self.priceLb} role="count" />
      </Plate>
      <sprite ref={self.conditionTag} src={art('tag')} size={[88, 30]} x={48} y={48}>
        <Text ref={self.conditionLb} role="count" fontSize={18} />
      </sprite>
      <sprite node={self.mark} src={art('cell-chosen')} size={[192, 132]} />
    </node>,
    { onTap: self.press },
  ),
);

export default view(LhbDep, (self) => (
  <Popup self={self} name="LhbDep" size={[660, 820]} title="提现">
    <Balance money={self.moneyLb} />
    <Tabs texts={['游戏直充', '微信提现']} tabWidth={180} onChange={self.togSlt} />
    <VirtualList ref={self.list} render={self.renderTier} item={tier} lanes={3} size={[INNER, 284]} />
    <Card deep size={[INNER, 140]}>
      <Rich ref={self.rules} align="left" width={560} fontSize={21} x={-280} />
    </Card>
    <Rich ref={self.limit} />
    <Btn name="withdraw" text="立即提现" form="l" onTap={self.withdraw} />
  </Popup>
));
