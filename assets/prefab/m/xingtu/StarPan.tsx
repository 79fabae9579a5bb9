import { art, BigPage, Card, Heading, Picture, RoundBtn, Row, Scroll, Text, tappable, view } from '#kit';
import { Attrs } from '#prefab/com/growth';
import { Help, Power } from '#prefab/com/widgets';
import { STAR_ART, STAR_RULES } from '#s/m/xingtu/ids';
import { StarPan } from '#s/m/xingtu/v/StarPan';
import { Field, SkyBtn } from './pieces';

const CIRCLE_Y = -14;
const SKILL = [84, 84] as const;

export default view(
  StarPan,
  (self) => (
    <BigPage name="StarPan" grows="picture" most={320} gap={10}>
      <Picture ref={self.bg_gear} height={700}>
        <sprite name="orbits" src={`${STAR_ART}orbits`} size={[540, 540]} y={CIRCLE_Y} />
        <Text name="kind" ref={self.kindLab} role="title" fontSize={32} y={CIRCLE_Y + 14} />
        <Text name="currLvLab" ref={self.currLvLab} role="count" fontSize={22} y={CIRCLE_Y - 20} />
        <Field ref={self.P_Circle} y={CIRCLE_Y} />
        <Power ref={self.fvNd} pin={{ top: 16 }} />
        <Scroll name="gears" content={self.tab_bar} size={[92, 224]} gap={4} x={-270} pin={{ top: 10 }}>
          {tappable(
            <node size={[92, 50]}>
              <sprite name="gearSltNd" src={art('button-glow')} size={[92, 50]} />
              <sprite src={art('button-jade-s-up')} size={[88, 46]} />
              <Text name="name" role="count" fontSize={22} />
              <sprite name="suo" src={art('lock')} size={[22, 26]} x={36} y={12} />
            </node>,
            { onTap: self.onGearTab },
          )}
        </Scroll>
        <Help name="btn_help" msgId={STAR_RULES.chart} x={282} pin={{ top: 10 }} />
        <SkyBtn name="btn_totalStar" icon="btn_total" text="总星级" x={276} pin={{ top: 80 }} onTap={self.showTotal} />
        <SkyBtn
          name="btn_Show"
          node={self.btn_Show}
          icon="img_yincangxx2"
          x={-276}
          pin={{ bottom: 14 }}
          onTap={self.toggleInfo}
        />
        <SkyBtn
          name="btn_Hide"
          node={self.btn_Hide}
          icon="img_yincangxx"
          x={-276}
          pin={{ bottom: 14 }}
          onTap={self.toggleInfo}
        />
        <SkyBtn name="btn_Reset" icon="btn_reset" text="重置" x={-194} pin={{ bottom: 14 }} onTap={self.reset} />
        <SkyBtn
          name="btn_superStar"
          node={self.btn_superStar}
          icon="btn_super"
          text="超星系"
          x={272}
          pin={{ bottom: 14 }}
          onTap={self.showSuperStar}
        />
      </Picture>
      <Card height={124}>
        <Text role="heading" text={'本阶\n技能'} lineHeight={32} x={-276} />
        <Row name="skillBox" node={self.skillBox} anchor={[0, 0.5]} x={-228} gap={14}>
          {tappable(
            <sprite name="skNd" src="i/com/b/sk_1" size={SKILL}>
              <sprite name="skIcon" size={[76, 76]} />
              <Text name="lv" role="count" align="right" x={40} y={-28} />
            </sprite>,
            { onTap: self.onSkill },
          )}
        </Row>
        <sprite src={art('line-upright')} size={[4, 96]} x={84} />
        <Text role="heading" text={'选用\n技能'} lineHeight={32} x={146} />
        <sprite src={art('cell-0')} size={SKILL} x={246}>
          <RoundBtn kind="plus" name="btn_addSkill" node={self.btn_addSkill} size={SKILL} onTap={self.chooseSkill} />
          {tappable(
            <sprite name="sltSkBg" node={self.sltSkBg} src="i/com/b/sk_4" size={SKILL}>
              <sprite name="sltSkSp" ref={self.sltSkSp} size={[76, 76]} />
              <Text name="labSkName" ref={self.labSkName} role="count" y={-36} />
            </sprite>,
            { onTap: self.chooseSkill },
          )}
        </sprite>
      </Card>
      <Card deep height={154}>
        <Heading text="本阶属性" y={50} />
        <Attrs ref={self.attrBox} active={false} width={620} anchor={[0.5, 1]} y={24} />
        <Text
          name="attrTip"
          node={self.attrTip}
          role="caption"
          fontSize={22}
          text="点击发光的星位，激活后获得属性"
          y={-16}
          active={false}
        />
      </Card>
    </BigPage>
  ),
  { BtnStrs: '主角,宠物,天仙,战神,仙童,英雄,异兽,偃甲,神龙', defultTitle: '星图', dontChangeTitleByBtn: true },
);
