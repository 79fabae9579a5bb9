import type { NodeProps, RichTextProps } from '#engine/markup';
import { art, Plate, Rich, Row, Text, type TextProps, view } from '#kit';
import { AttrNext } from '#s/m/hero/v/AttrNext';

type SideProps = Pick<NodeProps, 'node'> & { title: RichTextProps['ref']; lines: TextProps };

const Side = ({ node, title, lines }: SideProps) => (
  <node node={node} size={[270, 140]}>
    <Rich ref={title} role="light" fontSize={23} y={48} />
    <Text role="light" lineHeight={28} y={-16} {...lines} />
  </node>
);

export default view(AttrNext, (self) => (
  <Plate solid name="AttrNext" size={[652, 152]}>
    <Row height={140}>
      <Side node={self.nCurr} title={self.tCurrTitle} lines={{ ref: self.tCurrAttr }} />
      <sprite name="nArrow" node={self.nArrow} src={art('arrow')} />
      <Side node={self.nNext} title={self.tNextTitle} lines={{ ref: self.tNextAttr, color: '#46ff69' }} />
    </Row>
  </Plate>
));
