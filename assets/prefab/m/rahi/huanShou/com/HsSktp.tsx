/*
 * Describes one skill in a tip: its cell and names, then the effect, the next level's effect and
 * the condition for raising it. `HsSktp` writes the texts.
 */
import { Line, place, Row, Text, use, view } from '#kit';
import { HSskIm } from '#s/m/rahi/huanshou/v/com/HSskIm';
import { HsSktp } from '#s/m/rahi/huanshou/v/com/HsSktp';
import { Tip, TipText } from '../../parts';
import SkillCell from './HSskIm';

/**
 * The `with` entry gives `self.cell` the `HSskIm` component of the placed cell. The last two
 * blocks also have nodes, so each can be hidden together with its title.
 */
export default view(HsSktp, (self) => (
  <Tip self={self} name="HsSktp" size={[540, 410]}>
    <Row size={[480, 92]} gap={18}>
      {place(SkillCell, { with: [use(HSskIm, { ref: self.cell })] })}
      <node size={[360, 92]}>
        <Text ref={self.tName} role="title" fontSize={34} align="left" x={-180} y={20} />
        <Text ref={self.tHeading} role="light" align="left" x={-180} y={-24} />
        <Text ref={self.tLevel} role="light" align="left" x={-30} y={-24} />
      </node>
    </Row>
    <Line width={480} />
    <TipText title="技能效果" ref={self.rDesc} />
    <TipText node={self.nNext} title="下级效果" ref={self.rNext} />
    <TipText node={self.nCondition} title="升级条件" label={{ ref: self.tCondition }} ref={self.rCondition} />
  </Tip>
));
