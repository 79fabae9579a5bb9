/*
 * Shows prizes in a scrolling card above one button. Cells of side 98 wrap at a width of 600, so
 * more prizes add rows and not width. The button's caption comes from lbl_btn.
 */
import { Btn, Card, DialogPage, Scroll, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { ShowPrizePanel } from '#s/m/kuaFu/v/popups/ShowPrizePanel';

export default view(ShowPrizePanel, (self) => (
  <DialogPage name="ShowPrizePanel" size={[720, 560]} gap={20}>
    <Scroll size={[640, 350]} ground={<Card deep />} inset={8} padding={24}>
      <ItemRow node={self.content} wrap side={98} width={600} />
    </Scroll>
    <Btn name="btn_lingqu" form="l" label={{ ref: self.lbl_btn }} onTap={self.colse} />
  </DialogPage>
));
