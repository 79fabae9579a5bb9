/** What the escort's dialogs share. */
import type { NodeProps, Settings } from '#engine/markup';
import { art, Btn, Card, Heading, Picture, Plate, Rich, Row, type Tappable, Text, tappable, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Countdown, Head } from '#prefab/com/widgets';
import { NodeSN } from '#s/m/daily/v/escort/NodeSN';
import { SNPIfo } from '#s/m/daily/v/escort/SNPIfo';

/**
 * Shared by the stage picture and the opponent's card so their edges line up; in a dialog 650 wide
 * it leaves 30 on either side.
 */
export const WIDTH = 590;

/**
 * Takes just a `ref`, through which the calling dialog gets hold of the NodeSN component and fills
 * the picture itself.
 */
export function Goddess({ ref }: Pick<Settings<NodeSN>, 'ref'>) {
  return view(
    NodeSN,
    (self) => (
      <Picture name="NodeSN" src="i/m/daily/dlyAct/shenNv/stage" size={[WIDTH, 250]}>
        <sprite src={art('dais')} y={-84} scale={0.6} />
        <node node={self.Anim} y={-82} scale={1.25} />
        <Card size={[160, 46]} x={-200} y={90}>
          <Rich ref={self.Name} fontSize={25} />
        </Card>
        <sprite ref={self.QiFu} x={236} y={72} />
        <Plate node={self.clock} size={[150, 38]} x={205} y={-94}>
          <Countdown ref={self.Time} role="count" prefix="剩余 " timeFm="i:s" endLb="00:00" />
        </Plate>
      </Picture>
    ),
    { ref },
  );
}

/**
 * What a dialog lends to `duel`: places to bind the opponent and loot, a word, and two handlers.
 */
type DuelProps = {
  opponent: Settings<SNPIfo>['ref'];
  loot: NodeProps['node'];
  /**
   * Used twice: 复仇 gives the heading 复仇成功可得 and also the caption of the attack button.
   */
  verb: string;
  onAttack: Tappable['onTap'];
  onCancel: Tappable['onTap'];
};

/** The opponent, what a win brings, and the two buttons. */
export function duel({ opponent, loot, verb, onAttack, onCancel }: DuelProps) {
  // Nested view with its own component, so inside it `self` is the SNPIfo and not the dialog;
  // `opponent` links the two.
  const card = view(
    SNPIfo,
    (self) => (
      <Card name="SNPIfo" size={[WIDTH, 124]}>
        {tappable(<Head ref={self.head} side={96} x={-220} />, { onTap: self.showCard })}
        <Text ref={self.PlyNm} role="name" color="#0295e9" fontSize={26} align="left" x={-150} y={22} />
        <Text ref={self.PlyFv} align="left" x={-150} y={-22} />
        <Text ref={self.JzNm} align="left" x={66} y={-22} />
      </Card>
    ),
    { ref: opponent },
  );
  // Returned as a bare list, so the four pieces become direct children of the dialog and its `gap`
  // spaces them.
  return [
    card,
    <Heading text={`${verb}成功可得`} line={170} />,
    <ItemRow node={loot} side={92} />,
    <Row gap={60}>
      <Btn name="Bt_Cel" tone="paper" text="取消" onTap={onCancel} leaves />
      <Btn name="attack" text={verb} onTap={onAttack} />
    </Row>,
  ];
}
