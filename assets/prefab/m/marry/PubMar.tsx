/*
 * Lays out a form with a vow field, a choice of three gifts and a publish button. The choice runs
 * through a ToggleContainer on the row, which reports changes to self.onTogCheck.
 */
import { ToggleContainer } from '#engine';
import { art, Btn, Card, DialogPage, Field, Heading, Row, Text, toggling, use, view } from '#kit';
import { PubMar } from '#s/m/marry/v/wall/PubMar';

/**
 * Size of one gift card; three of them with two gaps of 20 take 3 * 168 + 40 = 544 of the dialog's
 * 650.
 */
const GIFT = [168, 160] as const;

/**
 * The index names the card and picks its icon and count, so card 0 matches giftIcons[0] and
 * lbl_gift[0]. It is also the one checked at the start.
 */
export default view(PubMar, (self) => (
  <DialogPage name="PubMar" size={[650, 600]} gap={18}>
    <Heading text="祈缘誓言" />
    <Field
      name="vow"
      ref={self.ebox_vow}
      size={[570, 70]}
      align="center"
      placeholder="写下你的誓言"
      box={{ maxLength: 30 }}
    />
    <Heading text="期望聘礼" />
    <Row name="gifts" node={self.togC_name} gap={20} with={[use(ToggleContainer, { checkEvent: self.onTogCheck })]}>
      {[0, 1, 2].map((at) =>
        toggling(
          <Card deep name={String(at)} size={GIFT}>
            <sprite name="icon" ref={self.giftIcons[at]} size={[80, 80]} y={28} />
            <Text name="count" ref={self.lbl_gift[at]} role="number" fontSize={26} x={20} y={-44} />
            <sprite name="off" src={art('check-box')} x={-44} y={-44} />
            <sprite name="on" src={art('check-box')} x={-44} y={-44}>
              <sprite src={art('check-mark')} />
            </sprite>
          </Card>,
          { checked: at === 0 },
        ),
      )}
    </Row>
    <Btn name="btn_push" node={self.btn_push} form="l" text="发布" onTap={self.publish} />
  </DialogPage>
));
