import { art, Text, tappable, view } from '#kit';
import { PGhItm } from '#s/m/player/info/v/zorvan/PGhItm';

export default view(PGhItm, (self) =>
  tappable(
    <node name="PGhItm" size={[122, 116]}>
      <sprite ref={self.bg} size={[88, 88]} y={12}>
        <sprite ref={self.icon} size={[76, 76]} />
        <sprite name="sel" node={self.sel} src={art('cell-chosen')} size={[98, 98]} />
        <Text ref={self.lv} node={self.unlock} role="count" fontSize={18} align="right" x={40} y={-31} />
      </sprite>
      <Text ref={self.LabelName} fontSize={20} size={[120, 26]} y={-46} />
    </node>,
  ),
);
