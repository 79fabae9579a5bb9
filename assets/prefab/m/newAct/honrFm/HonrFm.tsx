import { art, Badge, BigPage, Btn, COLOR, Picture, Plate, place, Ribbon, Row, Text, use, view } from '#kit';
import { Help } from '#prefab/com/widgets';
import { HONOUR_RULES } from '#s/m/sect/honrFm/ids';
import { HonrFm } from '#s/m/sect/honrFm/v/HonrFm';
import { HonrRole } from '#s/m/sect/honrFm/v/HonrRole';

const SEATS = [
  [0, 130],
  [-215, 50],
  [215, 50],
  [-130, -260],
  [130, -260],
];

const card = view(HonrRole, (self) => (
  <node>
    <sprite src={art('dais')} size={[190, 52]} y={-34} />
    <node name="figure" node={self.figure} scale={0.72} y={-22} />
    <sprite
      node={self.silhouette}
      src="i/m/sect/fam/vacant"
      color={COLOR.veil}
      opacity={170}
      size={[130, 130]}
      y={30}
    />
    <Plate solid size={[184, 62]} y={-82}>
      <Text ref={self.title} role="title" fontSize={24} y={13} />
      <Text ref={self.nick} role="light" fontSize={19} size={[170, 26]} y={-14} />
    </Plate>
    <Row y={-140} gap={4}>
      <Btn
        name="btnPraise"
        node={self.btnPraise}
        form="s"
        tone="paper"
        label={{ ref: self.praises }}
        onTap={self.praise}
      />
      <Btn name="btnAppoint" node={self.btnAppoint} form="s" tone="jade" text="授命" onTap={self.appoint} />
      <Btn name="btnClear" node={self.btnClear} form="s" tone="red" width={80} text="撤销" onTap={self.clear} />
    </Row>
  </node>
));

export default view(HonrFm, (self) => (
  <BigPage name="HonrFm" grows="picture">
    <Picture src="i/m/sect/fam/top_honour" size={[652, 900]}>
      <Ribbon width={480} label={{ ref: self.family, fontSize: 34 }} pin={{ top: 16 }} />
      <Help msgId={HONOUR_RULES.family} x={-288} pin={{ top: 8 }} />
      {SEATS.map(([x, y], at) =>
        place(card, { name: `seat${at}`, x, y, with: [use(HonrRole, { ref: self.roleArr[at] })] }),
      )}
    </Picture>
    <Row gap={30}>
      <Btn name="btnGo" node={self.btnGo} form="l" tone="jade" text="前往争夺" onTap={self.go}>
        <node node={self.goLight} />
      </Btn>
      <Btn name="btnSalary" form="l" text="家族俸禄" onTap={self.openSalary}>
        <Badge node={self.rwdRD} x={104} y={28} />
      </Btn>
    </Row>
  </BigPage>
));
