import { Bar, view } from '#kit';
import { CrsBox } from '#s/m/sect/zoo/v/marks/CrsBox';

/** Fills over a figure while something is caught, picked up or opened. */
export default view(CrsBox, (self) => (
  <node name="CrsBox">
    <node name="light" />
    <Bar ref={self.bar} size={[110, 18]} />
  </node>
));
