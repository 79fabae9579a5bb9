import { art, Plate, Text, tappable, view } from '#kit';
import { PHrPSk } from '#s/m/player/info/v/heroes/PHrPSk';

export default view(PHrPSk, (self) =>
  tappable(
    <node name="PHrPSk" size={[112, 124]}>
      <sprite name="face" node={self.face} src={art('cell-4')} size={[92, 92]} y={14}>
        <sprite ref={self.iIcon} size={[78, 78]} />
        <sprite ref={self.sknExt} size={[34, 34]} x={-32} y={32} />
        <Text ref={self.tLevel} role="count" fontSize={18} align="right" x={40} y={-30} />
        <Plate solid name="nLimit" node={self.nLimit} size={[92, 28]} zIndex={1}>
          <Text ref={self.tLimit} role="light" fontSize={18} size={[86, 26]} />
        </Plate>
      </sprite>
      <Text ref={self.tName} role="name" fontSize={20} size={[112, 26]} y={-48} />
    </node>,
    { onTap: self.onTap },
  ),
);
