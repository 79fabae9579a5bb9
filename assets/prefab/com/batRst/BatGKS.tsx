import { Plate, Rich, view } from '#kit';
import { BatGKS } from '#s/m/result/v/BatGKS';
import { Banner, Setback, TITLE_Y } from './parts';

export default view(BatGKS, (self) => (
  <Setback self={self} title={<Banner text="挑战结束" y={TITLE_Y} />}>
    <Plate name="NodeRank" node={self.NodeRank} solid size={[590, 110]}>
      <Rich name="RichDesc" ref={self.RichDesc} role="light" fontSize={23} lineHeight={36} />
    </Plate>
  </Setback>
));
