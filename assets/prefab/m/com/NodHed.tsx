import { place, use, view } from '#kit';
import Badge from '#prefab/com/NodVip';
import { Head } from '#prefab/com/widgets';
import { NodHed } from '#s/com/v/NodHed';
import { NodVip } from '#s/com/v/NodVip';

export default view(NodHed, (self) => (
  <node name="NodHed" size={[96, 110]}>
    <Head ref={self.head} y={7} />
    {place(Badge, { y: -40, with: [use(NodVip, { ref: self.vip })] })}
  </node>
));
