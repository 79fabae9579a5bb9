import { Card, DialogPage, Heading, Rich, view } from '#kit';
import { Attrs } from '#prefab/com/growth';
import { Trio } from '#prefab/m/hero/parts';
import { PHrBtA } from '#s/m/player/info/v/heroes/PHrBtA';

export default view(PHrBtA, (self) => (
  <DialogPage name="PHrBtA" size={[660, 820]} gap={10}>
    <Trio role1={self.role1} role2={self.role2} role3={self.role3} title={self.circleName} />
    <Rich name="circleDesc" ref={self.circleDesc} fontSize={24} />
    <Heading text="战阵属性" line={190} />
    <Attrs ref={self.curAtrr} width={600} />
    <Heading text="战阵特技" line={190} />
    <Card deep size={[600, 120]}>
      <Rich name="currAtrr" ref={self.currAtrr} fontSize={21} width={560} />
    </Card>
  </DialogPage>
));
