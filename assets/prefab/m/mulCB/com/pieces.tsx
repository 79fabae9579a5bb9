/** The slots and list items of the gift boards. */
import type { Bindings, NodeProps, Settings } from '#engine/markup';
import { BIG, Card, COLOR, place, Rich, Row, Text, tappable, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Holder, placeColours } from '#prefab/m/xinFCB/com/places';
import type { GiftCard } from '#s/m/mulCB/v/board/GiftCard';
import type { GiftPage } from '#s/m/mulCB/v/board/GiftPage';
import { GiftSlot } from '#s/m/mulCB/v/board/GiftSlot';
import { MCBMI1 } from '#s/m/mulCB/v/board/MCBMI1';
import { MCBMI2 } from '#s/m/mulCB/v/board/MCBMI2';
import { MCBMI3 } from '#s/m/mulCB/v/board/MCBMI3';
import { MCBMI4 } from '#s/m/mulCB/v/board/MCBMI4';

/**
 * The ref is typed for GiftSlot, so a page binds the slot as a whole and not its labels one by
 * one.
 */
type SlotProps = NodeProps & Pick<Settings<GiftSlot>, 'ref'> & { side?: number; onDark?: boolean };

/** Its origin is the middle of the head. */
export function Slot({ ref, side = 80, onDark, ...props }: SlotProps) {
  // Texts start 8 past the edge of the head: 48 for a side of 80, 35 for a side of 54.
  const x = side / 2 + 8;
  // The name goes this far above the middle and the value row as far below, so the pair stays
  // centred on the head: 17 for a side of 80.
  const y = side / 5 + 1;
  // Sides of 58 and 54, used for supporters, get the smaller size; the usual 80 gets 21.
  const fontSize = side > 60 ? 21 : 18;
  const role = onDark ? 'light' : 'body';
  // The caption and value share a row, so the value follows the caption however long it is.
  const slot = view(
    GiftSlot,
    (self) => (
      <node name="slot">
        <Holder ref={self.portrait} side={side} />
        <Text ref={self.nick} role={role} fontSize={fontSize} align="left" size={[190, 28]} x={x} y={y} />
        <Row gap={6} height={24} anchor={[0, 0.5]} x={x} y={-y}>
          <Text ref={self.caption} role={onDark ? 'light' : 'caption'} fontSize={18} />
          <Text
            ref={self.value}
            role={onDark ? 'count' : 'number'}
            fontSize={19}
            color={onDark ? COLOR.gold : COLOR.greenInk}
          />
        </Row>
      </node>
    ),
    { ref },
  );
  // Only the position and similar props are left by now, as ref, side and onDark were used above.
  return place(slot, props);
}

/**
 * Works for any row class with these two members, so the receiver and sender rows share the link
 * and differ only in where it goes.
 */
const sendLink = (self: Pick<Bindings<GiftCard>, 'sendLink' | 'send'>, x: number, y: number) =>
  tappable(<Rich name="send" ref={self.sendLink} fontSize={21} x={x} y={y} />, { onTap: self.send });

/**
 * Receiver rows need the extra 30 in height for two supporters below the help title.
 */
const TALL = [BIG.width, 176] as const;
const USUAL = [BIG.width, 146] as const;

/**
 * Supporter heads are 54 high and 58 apart, at y 10 and -48. The lower one ends at -75, inside the
 * card's edge at -88.
 */
export const receiverRow = view(MCBMI1, (self) => (
  <Card name="MCBMI1" size={TALL}>
    {placeColours(self, TALL)}
    <Slot ref={self.holder} x={-264} y={-4} />
    <Text ref={self.giverCount} role="caption" align="left" x={-302} y={-62} />
    {sendLink(self, -80, -60)}
    <sprite ref={self.helpIcon} size={[34, 34]} x={66} y={62} />
    <Text ref={self.helpTitle} role="heading" fontSize={25} align="left" x={90} y={62} />
    {[0, 1].map((at) => (
      <Slot ref={self.supporters[at]} side={54} x={74} y={10 - 58 * at} />
    ))}
  </Card>
));

/**
 * The prizes hang from their right end at 308 and grow to the left, towards the holder's name.
 */
export const senderRow = view(MCBMI3, (self) => (
  <Card name="MCBMI3" size={USUAL}>
    {placeColours(self, USUAL)}
    <Slot ref={self.holder} x={-264} y={-20} />
    {sendLink(self, 250, 48)}
    <ItemRow node={self.mainPrize} gap={8} anchor={[1, 0.5]} x={308} y={-18} />
  </Card>
));

/**
 * Typed for MCBMI2 but also given the bindings of MCBMI4, so a member used here must exist in both
 * classes with a fitting type.
 */
function prizes(self: Bindings<MCBMI2>, name: string, plain: boolean) {
  // Both prize rows are anchored on the left, at -304 and 110, so the main prizes have 414 of
  // width before they run into the support prizes.
  return (
    <Card name={name} size={USUAL}>
      {placeColours(self, USUAL, plain)}
      <ItemRow node={self.mainPrize} gap={8} anchor={[0, 0.5]} x={-304} y={-20} />
      <Text ref={self.supportCaption} role="heading" fontSize={25} align="left" x={110} y={48} />
      <ItemRow node={self.supportPrize} gap={8} anchor={[0, 0.5]} x={110} y={-20} />
    </Card>
  );
}

/**
 * This row and the preview row differ in class, card name and the plain flag that goes on to
 * placeColours; the layout is the same.
 */
export const prizeRow = view(MCBMI2, (self) => prizes(self, 'MCBMI2', false));
export const previewRow = view(MCBMI4, (self) => prizes(self, 'MCBMI4', true));

/**
 * Asks for just the three members of GiftPage that it binds, so the main board and the prize
 * preview can both pass their self.
 */
export function ownPlace(
  self: Pick<Bindings<GiftPage>, 'myCaption' | 'myValue' | 'myRank'>,
  buttons?: NodeProps['children'],
) {
  // The buttons are anchored at the right and extend to the left, so leaving one out closes the
  // gap and keeps the others at the edge.
  return (
    <Card name="own" deep size={[BIG.width, 88]}>
      <Row gap={10} anchor={[0, 0.5]} x={-306} y={16}>
        <Text ref={self.myCaption} fontSize={21} />
        <Text name="myValue" ref={self.myValue} role="number" />
      </Row>
      <Row gap={10} anchor={[0, 0.5]} x={-306} y={-16}>
        <Text text="我的排名" fontSize={21} />
        <Text name="myRank" ref={self.myRank} role="number" color="#ffffff" />
      </Row>
      <Row gap={8} height={62} anchor={[1, 0.5]} x={312}>
        {buttons}
      </Row>
    </Card>
  );
}
