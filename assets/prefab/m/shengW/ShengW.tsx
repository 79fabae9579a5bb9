import { art, BigPage, Btn, Card, Picture, Plate, RoundBtn, Row, Text, tappable, view } from '#kit';
import { Cost, SkillCell } from '#prefab/com/growth';
import { Edge, MainBtn, StageBtn, Stand } from '#prefab/com/skinParts';
import { Power } from '#prefab/com/widgets';
import { MARK_SKILLS } from '#s/m/newAct/shengW/ids';
import { ShengW } from '#s/m/newAct/shengW/v/ShengW';
import { RelicSlot } from './parts';

const STAGE = 640;
const PARTS = [0, 1, 2, 3, 4, 5];

export default view(
  ShengW,
  (self) => (
    <BigPage name="ShengW" grows="picture" gap={8}>
      <Picture src="i/m/shengW/shrine" height={STAGE}>
        <Stand y={-110} />
        <node name="NodeAni" node={self.NodeAni} scale={1.35} y={40} />
        {PARTS.map((at) => (
          <RelicSlot name={`part${at + 1}`} ref={self.slots[at]} x={at % 2 ? 252 : -252} y={200 - 154 * (at >> 1)} />
        ))}
        <Edge side="top" height={STAGE}>
          <Plate solid size={[280, 48]} y={284}>
            <Text name="LabelLv" ref={self.LabelLv} role="title" fontSize={30} />
          </Plate>
          <RoundBtn kind="help" name="BtnHelp" x={290} y={284} onTap={self.onHelp} />
        </Edge>
        <Edge side="bottom" height={STAGE}>
          <StageBtn name="BtnGMing" src="i/m/shengW/resonance" text="共鸣" x={-262} y={-264} onTap={self.onResonance} />
          <StageBtn
            name="BtnBag"
            node={self.BtnBag}
            src="i/m/shengW/bag"
            text="圣物"
            x={262}
            y={-264}
            onTap={self.onBag}
          />
          <Power ref={self.power} y={-284} />
        </Edge>
      </Picture>
      <Card height={146}>
        {MARK_SKILLS.map((pos, at) =>
          tappable(
            <SkillCell
              node={self.skillTaps[at]}
              name={`skill${pos}`}
              ref={self.skills[at]}
              side={88}
              x={(at - 1) * 200}
              y={14}
            >
              <Plate solid size={[112, 30]} y={-60}>
                <Text name="line" ref={self.skillLines[at]} role="light" fontSize={20} />
                <sprite name="SpriteUp" node={self.raises[at]} src={art('arrow-up')} x={38} active={false} />
              </Plate>
            </SkillCell>,
          ),
        )}
      </Card>
      <Card height={178}>
        <Cost ref={self.cost} text="强化消耗" y={50} />
        <Row name="buttons" gap={18} y={-28}>
          <MainBtn
            name="BtnAwake"
            node={self.BtnAwake}
            width={190}
            tone="jade"
            label={{ ref: self.awakeWord }}
            onTap={self.onAwake}
          />
          <MainBtn name="BtnUp" node={self.BtnUp} width={200} text="一键强化" onTap={self.onUp} />
          <Btn
            name="BtnOnekey"
            node={self.BtnOnekey}
            form="l"
            width={190}
            tone="paper"
            text="一键穿戴"
            onTap={self.onWearAll}
          />
        </Row>
      </Card>
    </BigPage>
  ),
  { BtnStrs: '灵宠,天仙,战神,仙童,偃甲,英雄', defultTitle: '圣物', dontChangeTitleByBtn: true },
);
