import { art, BigPage, Btn, Card, COLOR, Picture, Plate, Row, Text, view } from '#kit';
import { Help } from '#prefab/com/widgets';
import { DOMAIN_RULES } from '#s/m/newAct/shenYu/ids';
import { SYWelc } from '#s/m/newAct/shenYu/v/season/SYWelc';

const STAGES = [
  { name: '外域纷争', icon: 'img_guixuzd' },
  { name: '内域争霸', icon: 'img_neiyu' },
  { name: '休战结算', icon: 'img_shenyu' },
];

export default view(
  SYWelc,
  (self) => (
    <BigPage name="SYWelc" grows="picture" gap={10}>
      <Picture src="i/m/newAct/shenYu/shenyuloading" height={500}>
        <sprite name="spriteSJ" ref={self.spriteSJ} src="i/m/newAct/shenYu/font_qwsy" y={170} />
        <Plate solid size={[420, 84]} y={-190}>
          <Text name="stageLabel" ref={self.stageLabel} role="light" fontSize={26} color={COLOR.gold} y={18} />
          <Row gap={8} y={-18}>
            <Text role="light" fontSize={20} text="本赛季" />
            <Text name="tLabel" ref={self.tLabel} role="count" fontSize={20} />
          </Row>
        </Plate>
        <Help name="BtnHelp" msgId={DOMAIN_RULES.welcome} x={290} y={214} />
      </Picture>
      {STAGES.map(({ name, icon }, at) => (
        <Card name={`stage${at + 1}`} height={112}>
          <sprite
            node={self.marks[at]}
            src={art('white')}
            color={COLOR.gold}
            opacity={90}
            pin={{ left: 7, right: 7, top: 7, bottom: 7 }}
          />
          <sprite src={`i/m/newAct/shenYu/${icon}`} size={[78, 78]} x={-268} />
          <Text role="name" text={name} align="left" x={-212} y={26} />
          <Text ref={self.times[at]} role="number" fontSize={19} align="right" x={304} y={26} />
          <Text ref={self.words[at]} role="body" fontSize={20} align="left" size={[510, 34]} x={-212} y={-20} />
        </Card>
      ))}
      <Btn name="BtnGo" form="l" text="前往神域" onTap={self.go} />
    </BigPage>
  ),
  { defultTitle: '神域', dontChangeTitleByBtn: true },
);
