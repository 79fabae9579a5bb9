import { Badge, BIG, BigPage, Picture, place, Tabs, view } from '#kit';
import { Tree } from '#prefab/com/foldTree';
import { ThreeIntoOne } from '#prefab/com/triad';
import { SWUps } from '#s/m/newAct/shengW/v/SWUps';

const HEIGHT = 900;
const PARTS = [0, 1, 2, 3, 4, 5];

export default view(SWUps, (self) => {
  const parts = (
    <Tabs
      name="parts"
      texts={PARTS.map(() => '')}
      tabWidth={104}
      gap={4}
      refs={PARTS.map((at) => self.partButtons[at])}
      onChange={self.onPart}
    />
  );
  const marked = parts.children.map((tab, at) =>
    place(tab, { children: <Badge node={self.partDots[at]} x={50} y={22} scale={0.8} active={false} /> }),
  );
  return (
    <BigPage name="SWUps" gap={10} grows="bench">
      {{ ...parts, children: marked }}
      <node name="bench" size={[BIG.width, HEIGHT]}>
        <Tree ref={self.tree} size={[216, HEIGHT]} pin={{ left: 0, top: 0, bottom: 0 }} />
        <Picture src="i/m/shengW/altar" size={[428, HEIGHT]} pin={{ right: 0, top: 0, bottom: 0 }}>
          <ThreeIntoOne ref={self.triad} y={20} />
        </Picture>
      </node>
    </BigPage>
  );
});
