import { art, tappable, view } from '#kit';
import { RahLit } from '#s/m/rahi/v/RahLit';
import { piecePlaces } from '../parts';

export default view(RahLit, (self) =>
  tappable(
    <node name="RahLit" size={[136, 196]}>
      <sprite name="iQuality" ref={self.iQuality} size={[136, 196]} />
      <node name="pieces" y={11}>
        {piecePlaces(56, 38).map((spot, at) => (
          <sprite ref={self.iPartList[at]} size={[56, 38]} {...spot} />
        ))}
        <sprite name="edge" ref={self.iEageList[0]} size={[116, 156]} />
      </node>
      <sprite name="iName" ref={self.iName} y={-80} />
      <sprite name="nLock" node={self.nLock} src={art('lock')} scale={1.4} active={false} />
      <sprite name="nSelect" node={self.nSelect} src={art('cell-chosen')} size={[136, 196]} active={false} />
    </node>,
    { onTap: self.onTap },
  ),
);
