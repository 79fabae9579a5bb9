/*
 * Draws a square skill cell that is tappable as a whole.
 */
import { art, Text, tappable, view } from '#kit';
import { MSItem } from '#s/m/marry/v/ring/MSItem';

/**
 * Level and unlearned text share y -34, so one replaces the other; the level starts hidden and the
 * cell therefore begins as unlearned.
 */
export default view(MSItem, (self) =>
  tappable(
    <sprite name="skill" src={art('cell-4')} size={[104, 104]}>
      <sprite name="icon" ref={self.icon} size={[86, 86]} />
      <Text name="level" ref={self.level} role="count" y={-34} active={false} />
      <Text name="unlearned" node={self.unlearned} role="count" text="未学习" y={-34} />
      <sprite name="chosen" node={self.frame} src={art('cell-chosen')} size={[108, 108]} active={false} />
    </sprite>,
    { onTap: self.choose },
  ),
);
