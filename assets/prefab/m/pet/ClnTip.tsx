import { Card, CloseHint, view } from '#kit';
import { Celebration } from '#prefab/m/grade/celebration';
import { ClnTip } from '#s/m/pet/v/raise/ClnTip';
import { Change } from './com/figures';
import { Dais, PetFigure } from './com/parts';

export default view(ClnTip, (self) => (
  <Celebration name="ClnTip" onTap={self.colse}>
    <sprite name="title" ref={self.title} y={420} />
    <Dais y={110}>
      <PetFigure ref={self.figure} />
    </Dais>
    <Card size={[590, 360]} y={-150}>
      <Change ref={self.change} />
    </Card>
    <CloseHint y={-380} />
  </Celebration>
));
