/*
 * Asks for confirmation before refining, with a rich text, three check boxes and buttons to cancel
 * or go on, bound to `HSLhTip`.
 */
import { Btn, Card, Check, DialogPage, Rich, Row, view } from '#kit';
import { HSLhTip } from '#s/m/rahi/huanshou/v/com/HSLhTip';

/**
 * The boxes are named from 1 but fill `toggles` from 0: box "1" is `toggles[0]` at x -186, and box
 * "3" is `toggles[2]` at 186.
 */
export default view(HSLhTip, (self) => (
  <DialogPage name="HSLhTip" size={[650, 500]} gap={18}>
    <Row height={120} gap={20}>
      <sprite src="i/m/rahi/huanShou/btn_refine" size={[104, 104]} />
      <Rich ref={self.rTips} align="left" width={440} />
    </Row>
    <Card deep size={[590, 110]}>
      {[0, 1, 2].map((at) => (
        <Check name={String(at + 1)} text="幻兽" x={(at - 1) * 186} ref={self.toggles[at]} onChange={self.onToggle} />
      ))}
    </Card>
    <Row gap={60}>
      <Btn name="bCancel" tone="paper" text="取消" leaves onTap={self.colse} />
      <Btn name="bSubmit" text="炼化" onTap={self.onSubmit} />
    </Row>
  </DialogPage>
));
