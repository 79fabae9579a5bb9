/** The pieces of the knock-out's pages. */
import type { Sprite } from '#engine';
import type { NodeProps, Settings } from '#engine/markup';
import { Btn, COLOR, Column, Plate, Row, Text, tappable, use, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { Countdown, Head, Help } from '#prefab/com/widgets';
import { part } from '#prefab/m/arena/parts';
import { IconBtn } from '#prefab/m/sect/com/famParts';
import { type KnockTab, ZSZZ_RULES } from '#s/m/newAct/zszz/ids';
import { ZSMark } from '#s/m/newAct/zszz/v/knock/ZSMark';
import { ZSRound } from '#s/m/newAct/zszz/v/knock/ZSRound';
import { ZSWinner } from '#s/m/newAct/zszz/v/knock/ZSWinner';
import { ZSAreaIt } from '#s/m/newAct/zszz/v/ZSAreaIt';
import { ZSTopIt } from '#s/m/newAct/zszz/v/ZSTopIt';
import area from './ZSAreaIt';

const FOLDER = 'i/m/newAct/zszz/';
/**
 * Used as the height of the line and also added to its length, so each end reaches half of it past
 * its point and two lines that meet at a right angle close the corner without a notch.
 */
const THICKNESS = 4;

interface Point {
  x: number;
  y: number;
}

/** A line of a bracket. */
export function Way({ from, to, ref }: { from: Point; to: Point; ref: Settings<Sprite>['ref'] }) {
  // The signs are kept, because the angle below is taken from them; the length comes out the same
  // either way.
  const dx = to.x - from.x;
  const dy = to.y - from.y;
  // The sprite lies flat, is stretched to the distance and then turned about its middle. From (0,
  // 0) to (0, 30) it is 34 long, turned by 90 degrees and centred on (0, 15). Two equal points
  // give a 4 by 4 dot at angle 0.
  return (
    <sprite
      ref={ref}
      src={`${FOLDER}img_di_xianhuise`}
      size={[Math.hypot(dx, dy) + THICKNESS, THICKNESS]}
      angle={(Math.atan2(dy, dx) * 180) / Math.PI}
      x={(from.x + to.x) / 2}
      y={(from.y + to.y) / 2}
    />
  );
}

/** At a junction, where there is only room for a sign. */
export const Signs = ({ ref, ...props }: NodeProps & Pick<Settings<ZSMark>, 'ref'>) => {
  // Both signs start inactive and neither has an offset, so they share one spot and would cover
  // each other if both were switched on.
  const signs = view(ZSMark, (self) => (
    <node name="signs">
      {tappable(
        <sprite name="BtnPlay" node={self.BtnPlay} src={`${FOLDER}mark_play`} size={[38, 38]} active={false} />,
        {
          onTap: self.play,
        },
      )}
      {tappable(<sprite name="BtnBet" node={self.BtnBet} src={`${FOLDER}mark_bet`} size={[38, 38]} active={false} />, {
        onTap: self.bet,
      })}
    </node>
  ));
  return part(signs, ZSMark, ref, props);
};

export const MarkButtons = ({ ref, ...props }: NodeProps & Pick<Settings<ZSMark>, 'ref'>) => {
  // Binds the same two nodes and the same two handlers of `ZSMark` as `Signs` does. A node that
  // `ZSMark` comes to need must therefore be added to both layouts.
  const buttons = view(ZSMark, (self) => (
    <node name="marks">
      <Btn
        name="BtnPlay"
        node={self.BtnPlay}
        form="s"
        tone="jade"
        width={92}
        text="观战"
        onTap={self.play}
        active={false}
      />
      <Btn name="BtnBet" node={self.BtnBet} form="s" width={92} text="竞猜" onTap={self.bet} active={false} />
    </node>
  ));
  return part(buttons, ZSMark, ref, props);
};

/**
 * `player` in matchRow.tsx lays out the same `ZSTopIt` with the same four bindings. Here `SpNull`
 * is a bare node without a picture, and `NodeBat` is bound to a text in spite of its name.
 */
const crowned = view(ZSTopIt, (self) => (
  <node name="top" size={[156, 150]} with={[use(Tap, { handler: self.openCard })]}>
    <Head ref={self.head} side={88} y={30} />
    <node name="SpNull" node={self.SpNull} />
    <Plate solid size={[156, 54]} y={-46}>
      <Column gap={0}>
        <Text ref={self.LabName} role="light" fontSize={18} size={[148, 24]} />
        <Text ref={self.NodeBat} role="count" fontSize={17} color={COLOR.gold} size={[148, 24]} />
      </Column>
    </Plate>
  </node>
));

type WinnerProps = NodeProps & Pick<Settings<ZSWinner>, 'ref' | 'vacancy'> & { rank: string };

/** 156 by 210. `rank` is the place that is to be won. */
export function Winner({ ref, vacancy, rank, ...props }: WinnerProps) {
  // Built inside the function because the layout closes over `rank`. `vacancy` goes to the
  // `ZSWinner` as a setting, while `top` and `marks` tie the nested `ZSTopIt` and `ZSMark` to it.
  const winner = view(
    ZSWinner,
    (self) => (
      <node name="winner" size={[156, 210]}>
        {part(crowned, ZSTopIt, self.top, { y: 20 })}
        <Text node={self.LabRound} role="title" fontSize={46} text={rank} y={50} />
        <MarkButtons ref={self.marks} y={-82} />
      </node>
    ),
    { vacancy },
  );
  return part(winner, ZSWinner, ref, props);
}

/** The head of a page of the knock-out's window. */
export function RoundBar({ tab }: { tab: KnockTab }) {
  // `tab` is passed on to the `ZSRound` as a setting and changes nothing in the layout itself.
  // `BtnGuess` binds the node around the button, so the effect and the button are scaled and
  // switched together. The row of `NodeTaot` stays hidden until it is made active.
  return view(
    ZSRound,
    (self) => (
      <Plate solid name="round" size={[652, 92]} zIndex={5}>
        {part(area, ZSAreaIt, self.AreaIt, { x: -212 })}
        <Row gap={8} x={36} height={40}>
          <Text ref={self.LabState} role="light" fontSize={23} />
          <Countdown ref={self.LabTime} role="count" fontSize={23} color={COLOR.gold} />
          <Row node={self.NodeTaot} gap={4} active={false}>
            <Text role="light" text="次日赛程：" />
            <Countdown ref={self.LabTaot} role="count" color={COLOR.gold} />
          </Row>
        </Row>
        <node node={self.BtnGuess} x={212} scale={0.8}>
          <node name="_eff" node={self._eff} y={12} />
          <IconBtn name="BtnGuess" src={`${FOLDER}icon_guess`} text="竞猜" onTap={self.openBets} />
        </node>
        <Help name="BtnHelp" msgId={ZSZZ_RULES.knockOut} x={288} />
      </Plate>
    ),
    { tab },
  );
}
