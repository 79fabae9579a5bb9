/** A match of the knock-out, side by side. */
import type { NodeProps } from '#engine/markup';
import { Bar, Card, COLOR, Text, use, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { Head } from '#prefab/com/widgets';
import { part } from '#prefab/m/arena/parts';
import { ZSM32I } from '#s/m/newAct/zszz/v/knock/ZSM32I';
import { ZSTopIt } from '#s/m/newAct/zszz/v/ZSTopIt';
import { MarkButtons } from './knockParts';

/** On paper; `way` is -1 with the head at the left edge, 1 at the right. */
export const player = (way: -1 | 1, width: number) =>
  view(
    ZSTopIt,
    (self) => {
      // Mirrors the side by sign. With a width of 260 the head stands at 94 and the text at 50
      // from the middle, to the left for -1 and to the right for 1.
      const text = { align: way < 0 ? 'left' : 'right', x: way * (width / 2 - 80) } as const;
      return (
        <node name="player" size={[width, 76]} with={[use(Tap, { handler: self.openCard })]}>
          <Head ref={self.head} side={68} x={way * (width / 2 - 36)} />
          <sprite name="SpNull" node={self.SpNull} src="i/m/sect/fam/vacant" scale={0.4} x={way * (width / 2 - 36)} />
          <Text ref={self.LabName} role="name" fontSize={20} size={[width - 84, 28]} y={14} {...text} />
          <Text ref={self.NodeBat} role="caption" size={[width - 84, 26]} y={-14} {...text} />
        </node>
      );
    },
    { ink: COLOR.greenInk, ownInk: '#b85300' },
  );

/** With `open`, the support of both sides below. `foot` is free room at the bottom. */
export function MatchRow({
  open,
  width,
  foot = 0,
  ...props
}: NodeProps & { open?: boolean; width: number; foot?: number }) {
  // Keeps 120 for the middle. With a width of 640 each half is 260 wide and centred at 60 + 130 -
  // 8 = 182, so it ends 8 short of the card's edge and 104 stay free between the two.
  const half = (width - 120) / 2;
  // Seat 0 is the left side and seat 1 the right, for `sides`, `results` and `rates` alike. `foot`
  // makes the card taller and lifts the content by half of it, so the room appears below: open
  // with a foot of 40, the card is 164 high and the bar lies at -24, 58 above the lower edge
  // instead of 18. `support` and `rates` are bound only with `open`, so a closed row has no such
  // nodes to fill.
  return view(ZSM32I, (self) => (
    <Card name="match" size={[width, (open ? 124 : 96) + foot]} {...props}>
      <node y={(open ? 14 : 0) + foot / 2}>
        {([-1, 1] as const).map((way, seat) => (
          <node x={way * (60 + half / 2 - 8)}>
            {part(player(way, half), ZSTopIt, self.sides[seat])}
            <sprite ref={self.results[seat]} size={[34, 34]} x={way * (half / 2 - 8)} y={-26} active={false} />
          </node>
        ))}
        <sprite node={self.versus} src="i/m/arena/wzzb/versus" scale={0.42} y={23} />
        <Text ref={self.LabBet} fontSize={19} color="#c8321f" size={[108, 28]} y={23} />
        <MarkButtons ref={self.marks} y={-18} />
      </node>
      {open && (
        <Bar ref={self.support} tone="jade" size={[width - 190, 16]} y={foot / 2 - 44}>
          <Text ref={self.rates[0]} role="number" fontSize={18} x={-(width - 190) / 2 - 36} />
          <Text ref={self.rates[1]} role="number" fontSize={18} x={(width - 190) / 2 + 36} />
        </Bar>
      )}
    </Card>
  ));
}
