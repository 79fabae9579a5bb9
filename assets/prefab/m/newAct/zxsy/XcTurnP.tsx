/*
 * Lays out the page of a sixteen-wedge prize wheel with a pool of prizes in its hub, bound to
 * `XcTurnP`. The script fills the pool's number, the gift bar, the rolling log and the draw bar
 * through refs. Taps on the buttons laid out here go to its `showOdds`, `showBoard` and
 * `goToShop`.
 */
import { Mask } from '#engine';
import { art, BIG, BigPage, Btn, COLOR, Column, Plate, Rich, Row, Text, use, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { RollingLog } from '#prefab/com/widget/prizeCells';
import { XcTurnP } from '#s/m/newAct/zxsy/v/pool/XcTurnP';
import { ScoreBar, SkipCheck } from '../fndBao/com/hunt';
import { DrawBar } from '../fndBao/fndXan/com/FdXBtn';
import { PrizeWheel } from './com/wheel';

/**
 * Diameter of the round pool. The mask and its backdrop share it, and the ring is 24 wider, so it
 * reaches 12 past the mask on each side and frames the cut edge.
 */
const POOL = 200;

/**
 * `NodeMask` sits inside the ellipse mask, so whatever is put into it is cut to the circle; the
 * ring and the number stand outside and stay whole. `LabGo` is the button's name, but the ref of
 * that name binds its label.
 */
export default view(XcTurnP, (self) => (
  <BigPage name="XcTurnP" grows="head" gap={6}>
    <ActivityHead ref={self.head} src="i/com/vista/sea" size={[BIG.width, 632]}>
      <PrizeWheel
        ref={self.wheel}
        face="i/m/newAct/zxsy/pool"
        wedges={16}
        side={70}
        y={-18}
        hub={
          <node name="pool">
            <node size={[POOL, POOL]} with={[use(Mask, { type: 'ellipse' })]}>
              <sprite src={art('white')} color="#123c52" size={[POOL, POOL]} />
              <node name="NodeMask" node={self.NodeMask} />
            </node>
            <sprite src={art('head-ring')} size={[POOL + 24, POOL + 24]} />
            <Column gap={0} size={[150, 100]} justify="center">
              <Text role="count" text="仙池" fontSize={22} />
              <Text name="LabPool" ref={self.LabPool} role="count" fontSize={42} color={COLOR.gold} text="0" />
            </Column>
          </node>
        }
      />
      <Btn
        name="LabPercent"
        form="s"
        tone="jade"
        text="概率"
        width={96}
        pin={{ left: 10, bottom: 10 }}
        onTap={self.showOdds}
      />
      <Btn
        name="BtnRank"
        form="s"
        tone="red"
        text="排行榜"
        width={106}
        pin={{ right: 10, bottom: 10 }}
        onTap={self.showBoard}
      />
    </ActivityHead>
    <Row height={46} gap={12}>
      <SkipCheck />
      <Rich ref={self.LabDesc} fontSize={20} />
      <Btn
        name="LabGo"
        form="s"
        tone="paper"
        width={170}
        label={{ ref: self.LabGo, fontSize: 20 }}
        onTap={self.goToShop}
      />
    </Row>
    <ScoreBar ref={self.gifts} width={640} />
    <Plate solid size={[BIG.width, 66]}>
      <RollingLog ref={self.log} size={[620, 52]} />
    </Plate>
    <DrawBar ref={self.bar} />
  </BigPage>
));
