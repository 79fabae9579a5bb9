/*
 * Lays out one task card with a chest, a shared progress bar, the two partners' own figures and an
 * end mark on the right.
 */
import { art, Bar, BIG, Btn, Card, Text, tappable, view } from '#kit';
import { MrTkIt } from '#s/m/marry/v/home/MrTkIt';

/**
 * Common place and width for the two buttons; the claimed seal reuses just the x.
 */
const SIDE = { x: 236, width: 140 };

/**
 * The three marks lie on the same spot, so one is meant to show at a time: 0 go, 1 claim, 2 done.
 * The bar is 340 wide around -22 and so starts at -192, flush with the texts.
 */
export default view(MrTkIt, (self) => (
  <Card name="MrTkIt" size={[BIG.width, 136]}>
    {tappable(
      <sprite name="chest" src={art('cell-3')} size={[98, 98]} x={-258}>
        <sprite name="icon" ref={self.icon} size={[80, 80]} />
      </sprite>,
      { onTap: self.showPrize },
    )}
    <Text name="name" ref={self.taskName} role="name" align="left" x={-192} y={38} />
    <Bar ref={self.bar} tone="red" size={[340, 24]} x={-22} label={{ ref: self.progress }} />
    <Text role="caption" fontSize={20} text="我：" align="left" x={-192} y={-38} />
    <Text name="own" ref={self.own} role="number" align="left" x={-152} y={-38} />
    <Text role="caption" fontSize={20} text="伴侣：" align="left" x={-30} y={-38} />
    <Text name="partner" ref={self.partner} role="number" align="left" x={30} y={-38} />
    <Btn name="go" node={self.marks[0]} tone="jade" text="前往" {...SIDE} onTap={self.go} />
    <Btn name="claim" node={self.marks[1]} text="领取" {...SIDE} onTap={self.claim} />
    <sprite name="done" node={self.marks[2]} src={art('seal-claimed')} scale={0.8} x={SIDE.x} />
  </Card>
));
