/*
 * Celebrates an awakened beast over the whole screen, with the beast beside the role on a dais and
 * a plate with its quality and name. A tap on the veil closes it through `self.colse`.
 */
import { art, CloseHint, COLOR, Plate, Ribbon, Text, turning, use, Veil, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { BestGt } from '#s/m/role/beast/v/BestGt';

/**
 * Order is depth here: the veil and rays come first and stay behind the figures.
 */
export default view(BestGt, (self) => (
  <node name="BestGt">
    <Veil name="nClose" opacity={235} with={[use(Tap, { handler: self.colse })]} />
    <sprite src={art('rays')} color={COLOR.gold} size={[680, 680]} y={60} with={[turning(24)]} />
    <Ribbon text="凶兽觉醒" y={380} />
    <sprite src={art('dais')} size={[520, 140]} y={-130} />
    <sprite name="beast" ref={self.nBeast} size={[340, 340]} x={-70} y={10} />
    <node name="role" node={self.nAni} x={150} y={-140} />
    <Plate solid size={[280, 64]} y={-260}>
      <sprite name="quality" ref={self.iQua} x={-100} />
      <Text ref={self.tName} role="title" x={16} />
    </Plate>
    <CloseHint size={[290, 40]} label={{ ref: self.tTips }} y={-360} />
  </node>
));
