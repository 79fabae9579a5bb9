import type { Element, NodeProps, Settings } from '#engine/markup';
import { art, boxOf, Card, COLOR, FACE, place, Scroll, type Size2, Strip, Text, view } from '#kit';
import { FoldTree } from '#s/com/v/FoldTree';

const INSET = 8;

function Face({ name, src, size, color }: { name: 'on' | 'off'; src: string; size: Size2; color: string }) {
  const isRoot = size[1] > 50;
  const letters = { fontFamily: isRoot ? FACE.brush : FACE.serif, fontSize: isRoot ? 30 : 22, color };
  return (
    <sprite name={name} src={art(src)} size={size}>
      <Text {...letters} size={[size[0] - 76, size[1] - 12]} x={8} y={1} />
      <sprite src={art('arrow')} scale={isRoot ? 0.5 : 0.4} angle={name === 'on' ? -90 : 0} x={28 - size[0] / 2} />
    </sprite>
  );
}

function branchOf(size: Size2, form: string, on: 'amber' | 'jade') {
  return (
    <node size={size}>
      <Face name="off" src={`button-paper-${form}-up`} size={size} color={COLOR.text} />
      <Face name="on" src={`button-${on}-${form}-up`} size={size} color={on === 'amber' ? '#7c3408' : '#ffffff'} />
    </node>
  );
}

function plainLeaf(size: Size2) {
  const room: Size2 = [size[0] - 24, 34];
  return (
    <node size={size}>
      <Strip name="off" size={size}>
        <Text size={room} />
      </Strip>
      <Card name="on" size={size}>
        <Text role="name" size={room} />
      </Card>
    </node>
  );
}

/** A folding tree in a well. A `leaf` of your own needs the children "on" and "off". */
export function Tree({ ref, leaf, ...props }: NodeProps & Pick<Settings<FoldTree>, 'ref'> & { leaf?: Element }) {
  const [width, height] = boxOf(props, [230, 800]);
  const inner = width - 2 * INSET - 8;
  const tree = view(
    FoldTree,
    (self) => (
      <node name="tree" size={[width, height]}>
        <Scroll
          content={self.content}
          size={[width, height]}
          pin="parent"
          gap={6}
          inset={INSET}
          ground={<Card deep />}
        />
        {place(branchOf([inner, 62], 'm', 'amber'), { name: 'root', node: self.root, active: false })}
        {place(branchOf([inner - 20, 46], 's', 'jade'), { name: 'branch', node: self.branch, active: false })}
        {place(leaf ?? plainLeaf([inner - 20, 50]), { name: 'leaf', node: self.leaf, active: false })}
      </node>
    ),
    { ref },
  );
  return place(tree, props);
}
