/*
 * Offers three blessings side by side, with a button below to draw another set and the icon and
 * amount of its cost. The small blessing view is placed three times, and each copy reports its
 * XLBuff component into self.wishArr, through which the dialog reaches the cards.
 */
import { art, Btn, Card, DialogPage, place, Rich, Row, Text, tappable, use, view } from '#kit';
import { XLBuff } from '#s/m/fuBen/xlsl/v/XLBuff';
import { XLElf } from '#s/m/fuBen/xlsl/v/XLElf';

/**
 * The whole card takes the tap, and sltMark comes last so that the chosen frame draws over the
 * content.
 */
const blessing = view(XLBuff, (self) =>
  tappable(
    <Card size={[188, 270]}>
      <sprite src={art('rays')} color="#ffd877" size={[170, 170]} y={56} />
      <sprite ref={self.skillSp} size={[92, 92]} y={56} />
      <Text ref={self.title} role="heading" y={-30} />
      <Rich ref={self.richTxt} fontSize={20} width={160} y={-86} />
      <sprite node={self.sltMark} src={art('cell-chosen')} size={[184, 266]} />
    </Card>,
    { onTap: self.choose },
  ),
);

/**
 * The index serves both as name suffix and as slot, so blessing2 fills wishArr[2].
 */
export default view(XLElf, (self) => (
  <DialogPage name="XLElf" size={[650, 510]} gap={16}>
    <Row gap={12}>
      {[0, 1, 2].map((at) =>
        place(blessing, { name: `blessing${at}`, with: [use(XLBuff, { ref: self.wishArr[at] })] }),
      )}
    </Row>
    <Row>
      <Btn name="refreshBtn" node={self.refreshBtn} text="换一批" tone="jade" onTap={self.offerOthers} />
      <sprite ref={self.costSp} size={[34, 34]} />
      <Text ref={self.costLab} role="number" />
    </Row>
  </DialogPage>
));
