/** What the pages of the camp votes share. */
import type { NodeProps, Settings } from '#engine/markup';
import { art, Badge, Bar, BIG, Btn, boxOf, COLOR, Plate, place, Text, tappable, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { CampStage } from '#s/m/newAct/rdbp/v/CampStage';
import { VoteStep } from '#s/m/newAct/rdbp/v/VoteStep';
import { VoteSteps } from '#s/m/newAct/rdbp/v/VoteSteps';

type Ref<View> = Pick<Settings<View>, 'ref'>;
type Bound = Parameters<Parameters<typeof view<CampStage>>[1]>[0];

const EMBLEM = 'i/com/rich/camp_';

function camp(self: Bound, at: 1 | 2) {
  const side = at === 1 ? -1 : 1;
  const join = at === 1 ? self.joinFirst : self.joinSecond;
  return (
    <node name={`camp${at}`} x={side * 170}>
      {tappable(<node name={`choose${at}`} size={[220, 250]} y={10} />, { onTap: join })}
      <node name="figure" node={self[`figure${at}`]} y={-98} />
      <sprite name="lead" node={self[`lead${at}`]} src="i/m/newAct/rdbp/lead" x={side * -96} y={110} active={false} />
      <sprite name="mine" node={self[`mine${at}`]} src="i/m/newAct/rdbp/mine" x={side * 104} y={40} active={false} />
      <Plate solid size={[236, 48]} y={-122}>
        <sprite src={`${EMBLEM}${at}`} size={[40, 40]} x={-92} />
        <Text name="campName" ref={self[`name${at}`]} role="light" color={COLOR.gold} align="left" x={-66} />
        <Text name="total" ref={self[`score${at}`]} role="count" align="right" x={106} />
      </Plate>
      <Btn name={`join${at}`} node={self[`join${at}`]} form="s" width={150} text="加入阵营" y={-164} onTap={join} />
    </node>
  );
}

/** The two camps, on a picture. */
export function Camps({ ref, ...props }: NodeProps & Ref<CampStage>) {
  const stage = view(
    CampStage,
    (self) => (
      <node name="camps" size={[640, 380]}>
        {camp(self, 1)}
        {camp(self, 2)}
        <sprite name="versus" src="i/m/newAct/rdbp/versus" y={20} />
      </node>
    ),
    { ref },
  );
  return place(stage, props);
}

const step = (side: number, boxed?: boolean) =>
  view(VoteStep, (self) => (
    <node name="step" size={[side, side]}>
      <sprite
        name="due"
        node={self.due}
        src={art('glow')}
        color={COLOR.gold}
        size={[side * 1.7, side * 1.7]}
        active={false}
      />
      {boxed ? (
        <sprite name="box" ref={self.box} size={[side, side]} />
      ) : (
        <ItemCell name="item" node={self.item} side={side} />
      )}
      <sprite name="got" node={self.got} src={art('seal-claimed')} scale={side / 110} active={false} />
      <Badge node={self.dot} x={side / 2 - 4} y={side / 2 - 4} active={false} />
      {tappable(<node name="take" size={[side, side]} />, { onTap: self.tap })}
      <Text name="score" ref={self.score} role="number" fontSize={18} y={-side / 2 - 44} />
    </node>
  ));

/** Rewards on the way of a score: items, or the boxes of a camp. */
export function Steps({ ref, boxed, ...props }: NodeProps & Ref<VoteSteps> & { boxed?: boolean }) {
  const [width] = boxOf(props, [BIG.width - 90, 0]);
  const side = boxed ? 46 : 72;
  const steps = view(
    VoteSteps,
    (self) => (
      <node name="steps" size={[width, side + 56]}>
        <Bar ref={self.bar} tone={boxed ? 'red' : 'amber'} width={width} y={8 - side / 2} />
        <node name="marks" node={self.steps} size={[width, side]} y={28} />
        {place(step(side, boxed), { node: self.step, active: false })}
      </node>
    ),
    { ref },
  );
  return place(steps, props.size ? { ...props, size: undefined } : props);
}
