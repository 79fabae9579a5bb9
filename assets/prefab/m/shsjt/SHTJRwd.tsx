import { Btn, Card, Rich, Row, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Popup } from '#prefab/com/popup';
import { SHTJRwd } from '#s/m/shsjt/v/SHTJRwd';

export default view(SHTJRwd, (self) => (
  <Popup self={self} name="SHTJRwd" size={[620, 490]} title="升级奖励" gap={14}>
    <Rich name="ContRT" ref={self.ContRT} width={560} fontSize={20} />
    <Row height={32} gap={50}>
      <Rich name="CurrLvRT" ref={self.CurrLvRT} />
      <Rich name="LvTipRT" ref={self.LvTipRT} />
    </Row>
    <Card deep size={[556, 150]}>
      <ItemRow name="rewards" node={self.rewards} side={92} fits={5} height={112} gap={16} />
      <Text name="NoDtTip" node={self.NoDtTip} role="caption" fontSize={22} text="暂无可领取的奖励" />
    </Card>
    <Btn name="GetBtn" node={self.GetBtn} form="l" text="领取" onTap={self.claim} />
  </Popup>
));
