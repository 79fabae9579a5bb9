import { Picture, tappable, view } from '#kit';
import { GfAtPh } from '#s/m/main/v/lead/GfAtPh';

export default view(GfAtPh, (self) => (
  <node name="GfAtPh">
    {tappable(
      <Picture name="bgSp" src="i/com/vista/festival" size={[340, 130]} y={-85}>
        <node name="aniNd" node={self.aniNd} x={-108} />
        <sprite ref={self.desc1} x={54} y={22} />
        <sprite ref={self.desc2} x={54} y={-30} />
      </Picture>,
      { onTap: self.open },
    )}
  </node>
));
