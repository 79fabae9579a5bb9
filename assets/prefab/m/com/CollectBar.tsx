import type { Bindings } from '#engine/markup';
import { Bar, Plate, Text, view } from '#kit';
import { CollectBar } from '#s/m/com/v/CollectBar';
import type { TimedBar } from '#s/m/com/v/TimedBar';

/** By title index. */
const TITLES = ['采集中…', '开启中…', '准备中…', '挖掘中…'];

export function TimedBarLook({ self, name }: { self: Bindings<TimedBar>; name: string }) {
  return (
    <Plate name={name} size={[300, 84]}>
      {TITLES.map((text, index) => (
        <Text node={self.SLab[index]} role="title" fontSize={26} text={text} y={17} active={index === 0} />
      ))}
      <Bar ref={self.MProgress} tone="amber" size={[264, 24]} y={-18} label={{ ref: self.MLab }} />
    </Plate>
  );
}

export default view(CollectBar, (self) => <TimedBarLook self={self} name="CollectBar" />);
