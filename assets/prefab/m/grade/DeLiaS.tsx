/*
 * Lays out the panel for swallowing pills: the pill with its eaten and held counts on top, three
 * gains under it, then a scrolling list of limits and one button. DeLiaS fills the bound labels
 * itself, while the list rows are filled through renderCap.
 */
import { Btn, Card, Heading, Rich, Strip, Text, VirtualList, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { DeLiaS } from '#s/m/grade/v/pills/DeLiaS';
import { ButtonBadge } from './marks';

/**
 * The row that VirtualList repeats. Its label has a name but no ref, because a single ref could
 * not stand for many rows.
 */
const capRow = (
  <Strip name="Node1" size={[560, 42]}>
    <Text name="words" align="left" x={-260} />
  </Strip>
);

/**
 * The index gives both name and ref, so gains[0] is RichAdd1 at x -186 and gains[2] is RichAdd3 at
 * x 186.
 */
export default view(DeLiaS, (self) => (
  <node name="DeLiaS" size={[650, 720]}>
    <Card size={[590, 184]} y={214} />
    <ItemCell name="SpriteProp" ref={self.cell} side={104} x={-216} y={238} />
    <Text name="LabelName" ref={self.pillName} role="name" fontSize={28} align="left" x={-144} y={268} />
    <Text text="已吞噬：" align="left" x={-144} y={218} />
    <Rich name="RichNum" ref={self.eaten} align="left" x={-54} y={218} />
    <Text text="拥有：" align="left" x={90} y={218} />
    <Text name="LabelHave" ref={self.held} role="number" align="left" x={158} y={218} />
    <Strip size={[560, 38]} y={154} />
    {[-186, 0, 186].map((x, at) => (
      <Rich name={`RichAdd${at + 1}`} ref={self.gains[at]} x={x} y={154} />
    ))}
    <Heading text="吞噬上限" y={94} />
    <VirtualList
      name="ScrollView"
      ref={self.list}
      render={self.renderCap}
      item={capRow}
      size={[590, 310]}
      y={-84}
      gap={6}
      inset={12}
      ground={<Card deep />}
    />
    <Btn name="BtnOneKey" node={self.eatBtn} form="l" text="一键吞噬" y={-288} onTap={self.eat}>
      <ButtonBadge node={self.red} on={236} />
    </Btn>
  </node>
));
