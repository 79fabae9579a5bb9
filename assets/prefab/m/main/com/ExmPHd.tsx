import { art, tappable, view } from '#kit';
import { ExmPHd } from '#s/m/kuaFu/extrem/v/ExmPHd';

export default view(ExmPHd, (self) =>
  tappable(
    <node name="ExmPHd" size={[96, 96]}>
      <sprite src={art('cell-4')} size={[88, 88]} />
      <sprite name="head" ref={self.head} size={[76, 76]} />
      <sprite name="key" ref={self.key} x={32} y={28} active={false} />
    </node>,
    { onTap: self.tapped },
  ),
);
