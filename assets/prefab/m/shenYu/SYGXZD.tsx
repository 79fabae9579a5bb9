import { BigPage, Btn, Card, COLOR, Heading, Picture, Plate, RoundBtn, Row, Text, TitlePlate, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { SYGXZD } from '#s/m/newAct/shenYu/v/beast/SYGXZD';

export default view(
  SYGXZD,
  (self) => (
    <node name="SYGXZD">
      <node name="GXZD_P" node={self.GXZD_P}>
        <BigPage grows="picture" gap={14}>
          <Picture ref={self.SpriteBg} src="i/m/newAct/shenYu/img_wanwuguixu" height={520}>
            <TitlePlate label={{ ref: self.fbName }} x={-170} pin={{ top: 14 }} />
            <Plate solid size={[430, 50]} pin={{ bottom: 18 }}>
              <Text name="LabelTime" ref={self.LabelTime} role="count" fontSize={23} color={COLOR.gold} />
            </Plate>
            <RoundBtn kind="help" name="BtnHelp" x={290} pin={{ top: 8 }} onTap={self.showRules} />
          </Picture>
          <Heading text="首领奖励" />
          <Card height={150}>
            <ItemRow name="LayoutR" node={self.LayoutR} side={92} fits={5} gap={30} />
          </Card>
          <Text ref={self.words} width={590} />
          <Row height={80} gap={20}>
            <Btn name="BtnAchive" node={self.BtnAchive} tone="jade" text="成就奖励" onTap={self.showAchievements} />
            <Btn name="BtnGo" node={self.BtnGo} form="l" text="前往" onTap={self.onClick4} />
            <Btn name="BtnRank" node={self.BtnRank} tone="jade" text="排行奖励" onTap={self.showRanks} />
          </Row>
        </BigPage>
      </node>
      <node name="SYSH_P" node={self.SYSH_P} />
    </node>
  ),
  { BtnStrs: '关隘之战,云顶天宫,阵营神兽' },
);
