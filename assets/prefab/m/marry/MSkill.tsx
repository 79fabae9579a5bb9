import { Btn, DialogPage, Picture, Row, Text, view } from '#kit';
import { Cost } from '#prefab/com/growth';
import { Red, Section, TopMark } from '#prefab/m/marry/com/pieces';
import { MSkill } from '#s/m/marry/v/com/MSkill';
import Skill from './com/MarSklIt';

export default view(MSkill, (self) => (
  <DialogPage name="MSkill" size={[650, 772]} gap={18}>
    <Picture src="i/m/marry/ring" size={[580, 170]}>
      <Row name="skills" node={self.row} gap={18} scale={1.25}>
        {Skill}
      </Row>
    </Picture>
    <Text name="name" ref={self.skillName} role="name" fontSize={30} />
    <Section titleRef={self.titles[0]} textRef={self.texts[0]} />
    <Section node={self.second} titleRef={self.titles[1]} textRef={self.texts[1]} />
    <Cost ref={self.cost} />
    <Btn name="activate" node={self.btnAct} form="l" text="激活" onTap={self.raise}>
      <Red x={106} y={28} />
    </Btn>
    <Btn name="raise" node={self.btnUp} form="l" text="升级" onTap={self.raise}>
      <Red x={106} y={28} />
    </Btn>
    <TopMark node={self.n_Full} />
  </DialogPage>
));
