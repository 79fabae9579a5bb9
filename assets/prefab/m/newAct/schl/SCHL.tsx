import { art, Bar, Btn, Card, Picture, Plate, RoundBtn, Tabs, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Popup } from '#prefab/com/popup';
import { SCHL } from '#s/m/newAct/schl/v/SCHL';

export default view(SCHL, (self) => (
  <Popup self={self} name="SCHL" size={[660, 880]} title="累充豪礼" gap={14}>
    <Tabs
      name="stages"
      texts={['第一重礼', '第二重礼', '第三重礼']}
      tabWidth={190}
      refs={[0, 1, 2].map((at) => self.stages[at])}
      onChange={self.chooseStage}
    />
    <Picture src="i/m/newAct/schl/banner" size={[600, 300]}>
      <node name="showcase" node={self.showcase} y={-78} />
      <RoundBtn kind="help" onTap={self.showRules} pin={{ right: 10, top: 10 }} />
    </Picture>
    <Tabs
      name="days"
      texts={['第一天', '第二天', '第三天']}
      tabWidth={180}
      refs={[0, 1, 2].map((at) => self.days[at])}
      onChange={self.chooseDay}
    />
    <Card deep size={[600, 130]}>
      <ItemRow node={self.items} side={98} gap={16} />
    </Card>
    <Bar ref={self.bar} tone="amber" size={[460, 28]} label={{ ref: self.progress, fontSize: 19 }} />
    <node name="foot" size={[600, 84]}>
      <Btn name="pay" node={self.payBtn} form="l" text="前往充值" onTap={self.recharge} />
      <Btn name="get" node={self.getBtn} form="l" text="领取" onTap={self.claim}>
        <Plate name="left" size={[190, 34]} y={46}>
          <Text ref={self.timeLeft} role="light" fontSize={19} />
        </Plate>
      </Btn>
      <sprite name="got" node={self.got} src={art('seal-claimed')} />
    </node>
  </Popup>
));
