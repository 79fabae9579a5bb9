import { Layout } from '#engine';
import type { Children, NodeProps } from '#engine/markup';
import { art, Column, Rich, RoundBtn, Text, use, Veil, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { SntSTp } from '#s/m/hero/v/saint/SntSTp';

const WIDTH = 520;
const HUGGING = {
  type: 'vertical',
  resizeMode: 'container',
  align: 'center',
  spacingY: 14,
  paddingTop: 26,
  paddingBottom: 26,
} as const;

const Block = ({ title, node, children }: Pick<NodeProps, 'node'> & { title: string; children?: Children }) => (
  <Column node={node} width={WIDTH} gap={8} align="start">
    <sprite src={art('line')} size={[WIDTH, 4]} />
    <Text role="title" fontSize={28} text={title} />
    {children}
  </Column>
);

export default view(SntSTp, (self) => (
  <node name="SntSTp">
    <Veil name="bg" opacity={225} with={[use(Tap, { handler: self.colse })]} />
    <sprite name="panel" src={art('frame-dark')} width={WIDTH + 60} with={[use(Layout, HUGGING)]}>
      <node size={[WIDTH, 100]}>
        <sprite src={art('cell-4')} size={[100, 100]} x={-210}>
          <sprite name="sIcon" ref={self.sIcon} size={[85, 85]} />
        </sprite>
        <Text name="sName" ref={self.sName} role="title" fontSize={36} align="left" x={-142} y={20} />
        <Text role="light" text="等级：" align="left" x={-142} y={-24} />
        <Text name="lev" ref={self.lev} role="light" align="left" x={-76} y={-24} />
        <sprite name="sknExtIcon" ref={self.sknExtIcon} size={[80, 80]} x={150} />
        <RoundBtn kind="close" name="cloBtn" x={272} y={62} onTap={self.colse} />
      </node>
      <Rich name="proDesc" ref={self.proDesc} role="light" align="left" width={WIDTH} />
      <Block node={self.saintBlocks[0]} title="武圣加成">
        <Rich name="baseDesc" ref={self.baseDesc} role="light" align="left" width={WIDTH} lineHeight={30} />
      </Block>
      <Block node={self.saintBlocks[1]} title="圆满效果">
        <Column name="addList" node={self.addList} width={WIDTH} gap={4}>
          <Text role="light" align="left" size={[WIDTH, 28]} />
        </Column>
      </Block>
    </sprite>
  </node>
));
