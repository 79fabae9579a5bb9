import { Text, view } from '#kit';
import { FlySuc } from '#s/m/xiuXan/v/flyUp/FlySuc';
import { Rise } from '../parts';

export default view(FlySuc, (self) => (
  <Rise
    self={self}
    name="FlySuc"
    title="i/m/xiuXan/flyUp/img_feishengchenggong"
    figure={<sprite ref={self.figure} y={105} scale={0.9} />}
  >
    <Text ref={self.suit} role="title" fontSize={32} y={-346} />
  </Rise>
));
