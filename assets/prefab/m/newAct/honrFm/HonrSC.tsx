import { art, Badge, BigPage, Btn, COLOR, Picture, Plate, Ribbon, Row, Text, view } from '#kit';
import { Help, Power } from '#prefab/com/widgets';
import { HONOUR_RULES } from '#s/m/sect/honrFm/ids';
import { HonrSC } from '#s/m/sect/honrFm/v/HonrSC';

export default view(HonrSC, (self) => (
  <BigPage name="HonrSC" grows="picture">
    <Picture src="i/m/sect/fam/top_champion" size={[652, 900]}>
      <Ribbon width={420} text="天下第一宗" pin={{ top: 16 }} />
      <Help msgId={HONOUR_RULES.champion} x={-288} pin={{ top: 8 }} />
      <sprite src={art('dais')} y={-140} />
      <sprite node={self.sprNo} src="i/m/sect/fam/vacant" color={COLOR.veil} opacity={170} size={[260, 260]} y={10} />
      <node node={self.champion} active={false}>
        <node name="figure" node={self.figure} scale={1.1} y={-130} />
        <sprite ref={self.realm} x={-240} y={260} />
        <Power ref={self.power} y={-250} />
      </node>
      <Plate solid size={[460, 110]} pin={{ bottom: 24 }}>
        <Text ref={self.sect} role="title" fontSize={34} y={22} />
        <Text ref={self.nick} role="light" fontSize={24} y={-24} />
      </Plate>
    </Picture>
    <Row gap={30}>
      <Btn name="btnGo" form="l" tone="jade" text="前往仙宗战" onTap={self.go}>
        <node node={self.goLight} />
      </Btn>
      <Btn name="btnPraise" node={self.btnPraise} form="l" label={{ ref: self.praises }} onTap={self.praise}>
        <Badge node={self.hint} x={104} y={28} />
      </Btn>
    </Row>
  </BigPage>
));
