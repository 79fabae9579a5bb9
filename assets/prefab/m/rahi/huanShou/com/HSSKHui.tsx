/*
 * Lays out the dialog for recycling skill books: a grid of books, check boxes for three grades,
 * and buttons to the shop and to recycle. `HSSKHui` renders the books and handles the filters and
 * taps.
 */
import { Btn, Card, Check, DialogPage, Row, Text, VirtualList, view } from '#kit';
import { HSSKHui } from '#s/m/rahi/huanshou/v/study/HSSKHui';
import { BookCell } from '../../parts';

/**
 * The position of a grade's text is also its index in `toggles`, so reordering the texts changes
 * which toggle each one means.
 */
export default view(HSSKHui, (self) => (
  <DialogPage name="HSSKHui" size={[650, 808]}>
    <VirtualList
      ref={self.list}
      render={self.renderBook}
      item={<BookCell />}
      lanes={5}
      laneGap={20}
      gap={4}
      padding={8}
      inset={8}
      ground={<Card deep />}
      size={[590, 570]}
    >
      <Text node={self.nEmpty} role="heading" text="暂无领域技能书" />
    </VirtualList>
    <Row height={48} gap={50}>
      {['初级', '中级', '高级'].map((text, at) => (
        <Check name={`quality${at}`} text={text} ref={self.toggles[at]} onChange={self.onFilter} />
      ))}
    </Row>
    <Row gap={60}>
      <Btn name="bShop" tone="jade" text="前往商店" onTap={self.onShop} />
      <Btn name="bRecover" text="回收" node={self.recoverButton} onTap={self.onRecover} />
    </Row>
  </DialogPage>
));
