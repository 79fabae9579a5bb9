/*
 * Shows a small radar chart of radius 54, whose whole node passes taps to `self.onTap`.
 */
import { tappable, view } from '#kit';
import { HsCtMap } from '#s/m/rahi/huanshou/v/com/HsCtMap';
import { Chart } from '../../parts';

export default view(HsCtMap, (self) =>
  tappable(
    <node name="HsCtMap" size={[150, 150]}>
      <Chart ref={self.radar} radius={54} />
    </node>,
    { onTap: self.onTap },
  ),
);
