import { Card, DialogPage, Picture, Text, type TextProps, view } from '#kit';
import { Power } from '#prefab/com/widgets';
import { QMZH } from '#s/m/qmdj/v/QMZH';

const Level = ({ desc, attr }: Record<'desc' | 'attr', TextProps['ref']>) => (
  <Card size={[540, 84]}>
    <Text ref={desc} fontSize={24} align="left" x={-246} />
    <Text ref={attr} role="number" fontSize={24} align="right" x={246} />
  </Card>
);

export default view(QMZH, (self) => (
  <DialogPage name="QMZH" size={[600, 470]} gap={10}>
    <Picture src="i/m/qmdj/soul" size={[540, 196]}>
      <Power ref={self.fightValue} y={-64} />
    </Picture>
    <Level desc={self.currDesc} attr={self.currAttr} />
    <Level desc={self.nextDesc} attr={self.nextAttr} />
  </DialogPage>
));
