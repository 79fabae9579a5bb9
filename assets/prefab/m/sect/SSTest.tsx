/*
 * Lays out the beast battle screen: the boss panel and effects in the middle, with the other
 * controls hung on three screen edges. The class reaches the nodes through `self`, while taps go
 * back to its `fold`, `summon`, `autoFgt` and `askToLeave`. The info panel at the top right folds
 * away, leaving a small arrow to bring it back.
 */
import { ArrowBtn, COLOR, Line, Plate, Row, Text, tappable, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Head } from '#prefab/com/widgets';
import { Ownership } from '#prefab/m/boss/com/BosBlg';
import { Caption, Edge } from '#prefab/m/main/parts';
import { SSTest } from '#s/m/sect/beast/v/scene/SSTest';

/**
 * Shared text style, spread first in a tag so that props written after it, such as `color`, win.
 * `as const` keeps the role a literal type rather than a plain string.
 */
const line = { role: 'light', fontSize: 19 } as const;

/**
 * Both arrows call `fold`, so that one method has to handle both directions. `btnUnfold` stands
 * beside the panel, not inside it, or it would vanish with the panel; it starts inactive.
 * `firstPasser` and `firstPrize` cover the same area under the line, so showing both makes them
 * overlap. The three ally plates have no refs and share one name, so they are reached through
 * `allies` by child order; at 72 apart and 66 high they leave gaps of 6.
 */
export default view(SSTest, (self) => (
  <node name="SSTest">
    <Ownership ref={self.bossPanel} />
    <node node={self.hit} scaleX={-1.8} scaleY={1.8} />
    <node node={self.triumph} scale={1.5} y={200} />
    <Edge side="topRight">
      <Plate solid node={self.panel} size={[210, 290]} x={248} y={130}>
        <Text ref={self.layer} role="title" fontSize={32} y={116} />
        <Text {...line} ref={self.passes} y={78} />
        <Text {...line} ref={self.strength} y={52} />
        <Line width={180} y={32} />
        <node node={self.firstPasser}>
          <Head ref={self.firstHead} side={72} y={-16} />
          <Text {...line} color={COLOR.gold} text="首通" x={-68} y={-16} />
          <Text {...line} ref={self.firstName} size={[190, 26]} y={-78} />
          <Text {...line} ref={self.firstPower} color={COLOR.gold} y={-108} />
        </node>
        <node node={self.firstPrize}>
          <Text {...line} color={COLOR.gold} text="首通奖励" y={4} />
          <ItemCell ref={self.prizeCell} side={88} y={-70} />
        </node>
        <ArrowBtn name="btnFold" to="right" onTap={self.fold} x={-124} y={110} />
      </Plate>
      <ArrowBtn name="btnUnfold" node={self.btnUnfold} to="left" onTap={self.fold} x={324} y={240} active={false} />
    </Edge>
    <Edge side="topLeft">
      <node name="allies" node={self.allies} x={-250} y={150}>
        {[0, 1, 2].map((at) => (
          <Plate solid name="HmRnIt" size={[210, 66]} y={-72 * at}>
            <Head side={54} x={-70} />
            <Text {...line} name="nick" size={[134, 26]} x={30} />
          </Plate>
        ))}
      </node>
    </Edge>
    <Edge side="bottom">
      <node name="summoning" node={self.summoning} x={-150} y={-402}>
        <sprite ref={self.summonTip} y={110} />
        {tappable(<sprite name="btnSummon" ref={self.btnSummon} src="i/m/sect/fam/summon" size={[92, 92]} />, {
          onTap: self.summon,
        })}
        <node node={self.summonLight} />
        <Caption text="召唤同门" y={-46} />
        <Row y={66} gap={2}>
          <sprite ref={self.costIcon} size={[30, 30]} />
          <Caption ref={self.costNum} />
        </Row>
      </node>
      {tappable(
        <sprite name="btnAuto" src="i/m/sect/fam/auto" size={[92, 92]} y={-402}>
          <node node={self.autoLight} />
          <Caption ref={self.autoText} y={-46} />
          <Caption ref={self.pause} fontSize={28} y={70} />
        </sprite>,
        { onTap: self.autoFgt },
      )}
      {tappable(
        <sprite name="btnLeave" src="i/m/sect/fam/leave" size={[92, 92]} x={150} y={-402}>
          <Caption text="离开" y={-46} />
        </sprite>,
        { onTap: self.askToLeave },
      )}
    </Edge>
  </node>
));
