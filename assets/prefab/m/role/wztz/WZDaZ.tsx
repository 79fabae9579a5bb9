/*
 * Fits WZDaZ into the shared composing page, adding a decompose button as a child, so that it lies
 * on the picture.
 */
import { Btn, view } from '#kit';
import { WZDaZ } from '#s/m/role/WZTZ/v/WZDaZ';
import { Composing } from '../suitParts';

export default view(WZDaZ, (self) => (
  <Composing name="WZDaZ" tree={self.tree} parts={self.parts} triad={self.triad} verb="打造">
    <Btn
      name="nRse"
      node={self.nRse}
      tone="paper"
      form="s"
      width={110}
      text="分解"
      onTap={self.decompose}
      x={146}
      pin={{ top: 20 }}
    />
  </Composing>
));
