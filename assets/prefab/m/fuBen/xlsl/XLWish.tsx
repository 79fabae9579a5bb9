/*
 * Lists the blessings gained so far beside a glowing emblem.
 */
import { art, Card, DialogPage, Rich, Text, view } from '#kit';
import { XLWish } from '#s/m/fuBen/xlsl/v/XLWish';

/**
 * The rich text and the hint for having none both sit at x 100, so showing them together would
 * overlap them.
 */
export default view(XLWish, (self) => (
  <DialogPage name="XLWish" size={[650, 421]}>
    <Card deep size={[590, 320]}>
      <sprite src={art('rays')} color="#ffd877" size={[240, 240]} x={-170} />
      <sprite src="i/m/fuBen/xlsl/blessing" size={[110, 110]} x={-170} />
      <Rich ref={self.richTxt} fontSize={26} lineHeight={52} x={100} />
      <Text node={self.noDtTip} role="heading" text="通过关卡即可获得祝福" x={100} />
    </Card>
  </DialogPage>
));
