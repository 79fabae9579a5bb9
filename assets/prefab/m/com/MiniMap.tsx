import { art, COLOR, view } from '#kit';
import { MiniMap } from '#s/m/com/v/MiniMap';

export default view(MiniMap, (self) => (
  <node name="MiniMap" size={[200, 200]}>
    <sprite name="map" ref={self.mapSpr} />
    <sprite name="rim" src={art('frame-art')} pin={{ left: -4, right: -4, top: -4, bottom: -4 }} />
    <sprite name="center" src={art('star-on')} size={[24, 24]} active={false} />
    <node name="role" node={self.roleDot}>
      <sprite name="c" src={art('glow')} size={[100, 100]} color={COLOR.gold} active={false} />
      <sprite src={art('badge-dot')} size={[16, 16]} />
    </node>
  </node>
));
