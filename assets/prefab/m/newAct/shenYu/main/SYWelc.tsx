import { BigPage, Btn, COLOR, Picture, Plate, Row, Text, view } from '#kit';
import { Help } from '#prefab/com/widgets';
import { DOMAIN_RULES } from '#s/m/newAct/shenYu/ids';
import { SYWelc } from '#s/m/newAct/shenYu/v/season/SYWelc';

export default view(
  SYWelc,
  (self) => (
    <BigPage name="SYWelc" grows="picture" gap={10}>
      <Picture src="i/m/newAct/shenYu/shenyuloading" height={880}>
        <sprite name="spriteSJ" ref={self.spriteSJ} src="i/m/newAct/shenYu/font_qwsy" pin={{ top: 50 }} />
        <Plate solid size={[420, 84]} pin={{ bottom: 24 }}>
          <Text name="stageLabel" ref={self.stageLabel} role="light" fontSize={26} color={COLOR.gold} y={18} />
          <Row gap={8} y={-18}>
            <Text role="light" fontSize={20} text="本赛季" />
            <Text name="tLabel" ref={self.tLabel} role="count" fontSize={20} />
          </Row>
        </Plate>
        <Help name="BtnHelp" msgId={DOMAIN_RULES.welcome} pin={{ top: 14, right: 14 }} />
      </Picture>
      <Btn name="BtnGo" form="l" text="前往神域" onTap={self.go} />
    </BigPage>
  ),
  { defultTitle: '神域', dontChangeTitleByBtn: true },
);
