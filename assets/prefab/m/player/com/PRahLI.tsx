import { art, tappable, view } from '#kit';
import { piecePlaces } from '#prefab/m/rahi/parts';
import { PRahLI } from '#s/m/player/info/v/aliens/PRahLI';

export default view(PRahLI, (self) =>
  tappable(
    <node name="chpNod" size={[136, 196]}>
      <sprite ref={self.iQuality} size={[136, 196]} />
      {piecePlaces(56, 38).map(({ x, y }, at) => (
        <sprite ref={self.iPartList[at]} size={[56, 38]} x={x} y={y + 11} />
      ))}
      <sprite ref={self.iEageList[0]} size={[116, 156]} y={11} />
      <sprite ref={self.iName} y={-80} />
      <sprite name="nLock" node={self.nLock} src={art('lock')} active={false} />
    </node>,
    { onTap: self.onTap },
  ),
);
