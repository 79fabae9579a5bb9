/*
 * Sets two players side by side; each is 196 wide, so 144 stays free between them for the versus
 * sprite.
 */
import { view } from '#kit';
import { part } from '#prefab/m/arena/parts';
import { ZSPlay } from '#s/m/newAct/zszz/v/ZSPlay';
import { ZSTopIt } from '#s/m/newAct/zszz/v/ZSTopIt';
import side from './ZSTopIt';

export default view(ZSPlay, (self) => (
  <node name="ZSPlay" size={[560, 220]}>
    {part(side, ZSTopIt, self.own, { x: -170 })}
    {part(side, ZSTopIt, self.other, { x: 170 })}
    <sprite node={self.versus} src="i/m/arena/wzzb/versus" y={30} />
  </node>
));
