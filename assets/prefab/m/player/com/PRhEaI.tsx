import { view } from '#kit';
import { piecePlaces } from '#prefab/m/rahi/parts';
import { PRhEaI } from '#s/m/player/info/v/aliens/PRhEaI';

export default view(PRhEaI, (self) => (
  <node name="PRhEaI">
    {piecePlaces(112, 76).map((spot, at) => (
      <sprite ref={self.iPartList[at]} size={[112, 76]} {...spot} />
    ))}
    <sprite ref={self.iEageList[0]} size={[232, 312]} />
    <node name="nEffect" node={self.nEffect} scale={5} opacity={120} />
  </node>
));
