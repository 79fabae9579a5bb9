import { Rich, Strip, view } from '#kit';
import { PgeItm } from '#s/m/vip/v/PgeItm';

export function privilegeLine(width: number, height: number) {
  return view(PgeItm, (self) => (
    <Strip name="PgeItm" size={[width, height]}>
      <sprite name="mark" ref={self.mark} x={42 - width / 2} />
      <Rich ref={self.text} align="left" x={84 - width / 2} />
    </Strip>
  ));
}

export default privilegeLine(560, 50);
