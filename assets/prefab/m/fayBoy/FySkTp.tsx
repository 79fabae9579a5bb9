import { Rich, Text, view } from '#kit';
import { POTENTIAL_MARK } from '#s/m/fayBoy/ids';
import { FySkTp } from '#s/m/fayBoy/v/com/FySkTp';
import { SkillHead, Steps, TIP_WIDTH, Tip } from './parts';

export default view(FySkTp, (self) => (
  <Tip self={self} name="FySkTp">
    <SkillHead self={self}>
      <sprite name="skinExtIcon" src={POTENTIAL_MARK} size={[36, 36]} x={-164} y={36} />
      <Text role="number" text="潜能技能" align="left" x={-134} y={-24} />
    </SkillHead>
    <Rich name="plain" ref={self.defaulSkill} width={TIP_WIDTH} active={false} />
    <Steps node={self.skillLayout} active={false} />
  </Tip>
));
