import { Column, Heading, Rich, Text, view } from '#kit';
import { FyBSTp } from '#s/m/fayBoy/v/com/FyBSTp';
import { SkillHead, Steps, TIP_WIDTH, Tip } from './parts';

export default view(FyBSTp, (self) => (
  <Tip self={self} name="FyBSTp">
    <SkillHead self={self}>
      <Text ref={self.kindLb} role="number" align="left" x={-134} y={-24} />
    </SkillHead>
    <Heading text="当前效果" line={170} />
    <Rich name="now" ref={self.now} width={TIP_WIDTH} />
    <Column node={self.nextNd} gap={10}>
      <Heading text="下级效果" line={170} />
      <Rich name="next" ref={self.next} width={TIP_WIDTH} />
    </Column>
    <Text name="limit" ref={self.limitLb} />
    <Steps node={self.skillLayout} />
  </Tip>
));
