/*
 * Lays out the rebate wheel page: a head with the rules, the wheel with a button for the log, and
 * a card with words, a progress bar and the button to press. `RebateTurnTable` turns the wheel and
 * writes the texts through the refs.
 */
import { Badge, Bar, BIG, BigPage, Btn, Card, Rich, Text, view } from '#kit';
import { OfferHead } from '#prefab/m/newAct/gftAct/head';
import { RebateTurnTable } from '#s/m/newAct/gftAct/v/rebate/RebateTurnTable';

/**
 * Also the stem of the rim's and hub's picture paths, so the three pictures have to be moved or
 * renamed together.
 */
const WHEEL = 'i/m/newAct/gftAct/rebate-wheel';
/**
 * Eight slots of 45 degrees fill the circle; another count needs another angle below.
 */
const SLOTS = [0, 1, 2, 3, 4, 5, 6, 7];

/**
 * The multiples and icons are children of `face` and turn with it, while the rim and hub are its
 * siblings and stay still. Negative angles run clockwise: slot 0 is at the top and slot 2, at -90,
 * on the right.
 */
export default view(RebateTurnTable, (self) => (
  <BigPage name="RebateTurnTable" grows="head wheel">
    <OfferHead rules ref={self.head} vista="festival" title="返利转盘" line="充值转一转，仙玉翻倍返" icon={1} />
    <node name="wheel" size={[BIG.width, 560]}>
      <node scale={1.2}>
        <sprite name="face" node={self.face} src={WHEEL}>
          {SLOTS.map((slot) => (
            <node angle={-45 * slot}>
              <Text ref={self.multiples[slot]} role="count" fontSize={29} y={152} />
              <sprite src="i/m/bag/itIcon/1" size={[46, 46]} y={108} />
            </node>
          ))}
        </sprite>
        <sprite src={`${WHEEL}-rim`} />
        <sprite src={`${WHEEL}-hub`} />
      </node>
      <Btn name="log" form="s" tone="jade" text="获奖记录" x={264} y={-254} onTap={self.showLog} />
    </node>
    <Card size={[BIG.width, 176]}>
      <Rich name="words" ref={self.words} y={46} />
      <Bar ref={self.bar} size={[340, 30]} x={-130} y={-28} label={{ ref: self.progress }} />
      <Btn name="press" form="l" label={{ ref: self.btnText }} x={188} y={-28} onTap={self.press}>
        <Badge node={self.red} x={104} y={26} active={false} />
      </Btn>
    </Card>
  </BigPage>
));
