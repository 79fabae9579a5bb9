import type { NodeProps } from '#engine/markup';
import { Bar, BigPage, Btn, Card, Heading, Picture, Plate, Row, Text, type TextProps, tappable, use, view } from '#kit';
import { Help } from '#prefab/com/widgets';
import { Lock } from '#prefab/m/main/parts';
import { Dot } from '#prefab/m/redDot/RedDot';
import { LockMark } from '#s/com/LockMark';
import { RId } from '#s/m/redDot/RId';
import { FAMILY_RULES, FamilyBadge } from '#s/m/sect/fam/ids';
import { SFam } from '#s/m/sect/fam/v/SFam';
import { FamCptFn } from '#s/m/sect/famCpt/ids';
import { Grades, IconBtn } from './com/famParts';

const Figure = ({ text, value, ...props }: NodeProps & { text: string; value: TextProps['ref'] }) => (
  <Card size={[157, 84]} {...props}>
    <Text role="number" ref={value} fontSize={26} size={[140, 34]} y={15} />
    <Text role="caption" fontSize={20} text={text} y={-18} />
  </Card>
);

export default view(SFam, (self) => (
  <BigPage name="SFam" grows="picture">
    <Picture src="i/m/sect/fam/top_home" size={[652, 440]}>
      <sprite src="i/m/sect/house_family" size={[290, 290]} y={70} />
      <Help msgId={FAMILY_RULES} x={-286} pin={{ top: 8 }} />
      <IconBtn name="btn_Prize" src="i/m/sect/box" text="等级奖励" onTap={self.openPrizes} x={262} pin={{ top: 14 }}>
        <Dot id={FamilyBadge.Fam_LevelPrize} x={32} y={38} />
      </IconBtn>
      <IconBtn
        name="btn_Arena"
        src="i/m/sect/fam/arena"
        text="家族竞技"
        onTap={self.openArena}
        x={262}
        pin={{ top: 130 }}
        with={[use(LockMark, { functionId: FamCptFn.arena })]}
      >
        <Lock x={-30} y={38} />
      </IconBtn>
      <Plate solid size={[628, 136]} pin={{ bottom: 12 }}>
        <sprite name="symbol" ref={self.symbol} size={[108, 108]} x={-244} />
        <Text ref={self.famName} role="title" fontSize={34} align="left" size={[250, 42]} x={-170} y={40} />
        <Text ref={self.leader} role="light" align="left" x={-170} />
        <Text ref={self.level} role="count" fontSize={24} align="left" x={-170} y={-38} />
        <Bar ref={self.growth} size={[390, 26]} label={{ ref: self.growthText }} x={100} y={-38} />
        <Row node={self.headsOnly} x={200} y={36} active={false}>
          <Btn name="btn_Rename" form="s" tone="jade" width={96} text="改名" onTap={self.rename} />
          <Btn name="btn_Badge" form="s" tone="jade" width={96} text="族徽" onTap={self.changeBadge} />
        </Row>
      </Plate>
    </Picture>
    <Row>
      <Figure text="家族成员" value={self.members} />
      <Figure text="家族战力" value={self.power} />
      <Figure text="我的贡献" value={self.contribution} />
      {tappable(<Figure name="btn_Online" text="在线加成 ?" value={self.online} />, { onTap: self.explainOnline })}
    </Row>
    <Heading text="家族技能" />
    <Card deep size={[652, 166]}>
      <Grades node={self.bonuses} />
    </Card>
    <Card size={[652, 110]}>
      <sprite src="i/m/sect/fam/halo" x={-268} />
      <Text role="heading" align="left" text="家族光环" x={-216} y={20} />
      <Text ref={self.halo} role="name" fontSize={21} align="left" size={[380, 30]} x={-216} y={-20} />
      <Btn
        name="btn_Halo"
        node={self.btnHalo}
        active={false}
        form="s"
        tone="jade"
        text="光环刷新"
        onTap={self.refreshHalo}
        x={246}
      />
    </Card>
    <Row gap={20} height={100}>
      <Btn name="btn_Pgl" tone="jade" text="等级加成" onTap={self.compareLevels} />
      <Btn name="btn_Donate" form="l" text="家族捐献" onTap={self.donate}>
        <Dot id={RId.Sect_FamDnt} x={104} y={28} />
      </Btn>
      <Btn name="btn_Pgl1" tone="jade" text="家族特权" onTap={self.listRights} />
    </Row>
  </BigPage>
));
