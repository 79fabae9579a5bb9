/*
 * Lays out the skill master dialog: grade and fight value on a picture, then the current and next
 * effects, then the upgrade button or a note that the top is reached.
 */
import type { NodeProps } from '#engine/markup';
import { Badge, Btn, Card, COLOR, DialogPage, Heading, Picture, Rich, Text, view } from '#kit';
import { SklMst } from '#s/m/sect/xians/v/SklMst';

/**
 * `need` and `attrs` have no refs, since two cards share these names; look them up under `current`
 * or `next`, not from the dialog's root.
 */
const Grade = ({ text, ...props }: NodeProps & { text: string }) => (
  <Card size={[590, 150]} {...props}>
    <Heading text={text} line={160} y={46} />
    <Rich name="need" y={2} />
    <Text name="attrs" color={COLOR.greenInk} y={-40} />
  </Card>
);

/**
 * The fight caption ends at x 100 and its number starts at 108, so a longer number grows to the
 * right.
 */
export default view(SklMst, (self) => (
  <DialogPage name="SklMst" size={[650, 749]} gap={16}>
    <Picture src="i/m/sect/top_skills" size={[590, 220]}>
      <sprite src="i/m/sect/house_skills" size={[200, 200]} x={-150} />
      <Text ref={self.grade} role="title" fontFamily="serif" fontSize={54} x={110} y={30} />
      <Text role="light" fontSize={26} text="战力" align="right" x={100} y={-40} />
      <Text ref={self.fight} role="count" fontSize={28} color={COLOR.gold} align="left" x={108} y={-40} />
    </Picture>
    <Grade name="current" node={self.current} text="当前效果" />
    <Grade name="next" node={self.next} text="下阶效果" />
    <Btn name="btnUp" node={self.btnUp} form="l" text="升阶" onTap={self.raise}>
      <Badge x={108} y={28} />
    </Btn>
    <Text node={self.atTop} role="heading" text="已达最高阶" />
  </DialogPage>
));
