/*
 * Builds the forest page: a scrolling trail of stages over a backdrop, a time line with help on
 * top, and two rows of actions below. The list takes point as its cell and self.renderPoint to
 * serve it, while taps inside a cell go to that cell's own XLPoint. The page's buttons call XLSL
 * directly. Red dots with an RId are bound to that id, whereas the plain badges have none.
 */
import {
  art,
  Badge,
  BIG,
  BigPage,
  Btn,
  Column,
  Picture,
  Plate,
  Rich,
  Row,
  Text,
  tappable,
  VirtualList,
  view,
} from '#kit';
import { Help, PassedTag } from '#prefab/com/widgets';
import { Medallion } from '#prefab/m/main/parts';
import { Dot } from '#prefab/m/redDot/RedDot';
import { FOREST_ART, FOREST_RULES } from '#s/m/fuBen/xlsl/ids';
import { XLPoint } from '#s/m/fuBen/xlsl/v/XLPoint';
import { XLSL } from '#s/m/fuBen/xlsl/v/XLSL';
import { RId } from '#s/m/redDot/RId';

/**
 * The three stones climb to the right, at (-38, 2), (0, 36) and (38, 70). In the offers column one
 * string is both the node's name and the end of its picture path, so renaming an offer also
 * changes the art it loads. FOREST_ART is joined without a separator and must bring its own. The
 * const assertion keeps each entry a tuple, so name, node and onTap keep their separate types.
 */
const point = view(XLPoint, (self) => (
  <node name="XLPoint" size={[620, 170]}>
    <node node={self.path}>
      {[-1, 0, 1].map((step) => (
        <sprite src={`${FOREST_ART}stone`} x={38 * step} y={36 + 34 * step} />
      ))}
    </node>
    {tappable(
      <node name="guard" node={self.guard} size={[170, 166]}>
        <sprite node={self.current} src={art('glow')} color="#ffd877" size={[240, 200]} />
        <sprite src={art('dais')} size={[190, 52]} y={-42} />
        <node node={self.figure} y={-36} scale={1.25} />
        <PassedTag node={self.passed} y={6} />
        <Plate solid size={[110, 34]} y={-68}>
          <Text ref={self.title} role="light" />
        </Plate>
      </node>,
      { onTap: self.challenge },
    )}
    <Column node={self.offers} gap={4}>
      {(
        [
          ['blessing', self.blessing, self.openBuf],
          ['box', self.box, self.openBox],
          ['elf', self.elf, self.openElf],
        ] as const
      ).map(([name, node, onTap]) =>
        tappable(
          <sprite name={name} node={node} src={FOREST_ART + name} size={[72, 72]}>
            <Badge x={28} y={26} />
            <sprite name="had" src={art('check-mark')} x={20} y={-18} />
          </sprite>,
          { onTap },
        ),
      )}
    </Column>
  </node>
));

/**
 * Cells of 170 with no gap touch each other, which lets the trail run on from stage to stage; the
 * 720 high list shows about four at once. The auto button gets its caption through autoText and
 * carries the atFgt2 node on its left, so both can change while it stays in place.
 */
export default view(XLSL, (self) => (
  <BigPage name="XLSL" grows="picture/list" gap={10}>
    <Picture src={`${FOREST_ART}forest`} size={[BIG.width, 806]}>
      <VirtualList
        name="list"
        ref={self.list}
        render={self.renderPoint}
        item={point}
        gap={0}
        padding={10}
        size={[620, 720]}
        y={-38}
      />
      <Plate solid size={[636, 72]} pin={{ top: 7 }}>
        <Rich ref={self.timeDesc} role="light" fontSize={20} x={-24} />
        <Help msgId={FOREST_RULES} x={282} />
      </Plate>
    </Picture>
    <Plate solid size={[BIG.width, 104]}>
      <Row gap={36} y={6}>
        <Medallion name="teamB" icon="pet" text="队伍" onTap={self.openTeam}>
          <Dot id={RId.FB_XLSL_Team} x={26} y={30} />
        </Medallion>
        <Medallion name="zhuFuB" icon="skill" text="祝福" onTap={self.openBlessings} />
        <Medallion name="cureB" icon="realm" text="复活" onTap={self.cure} />
        <Medallion name="shopB" icon="shop" text="商店" onTap={self.openShop} />
        <Medallion name="getAllBox" node={self.getAllBox} icon="prize" text="一键开箱" onTap={self.openAllBoxes}>
          <Badge x={26} y={30} />
        </Medallion>
      </Row>
    </Plate>
    <Row gap={14}>
      <Btn name="resetB" node={self.resetButton} text="重置" tone="paper" width={120} onTap={self.openReset}>
        <Dot id={RId.FB_XLSL_Reset} x={50} y={24} />
      </Btn>
      <Text ref={self.tmsLab} role="caption" size={[170, 30]} />
      <Btn name="sweepB" node={self.sweepButton} text="扫荡" tone="jade" width={120} onTap={self.sweep} />
      <Btn name="atFgtB" node={self.autoButton} width={190} label={{ ref: self.autoText }} onTap={self.toggleAuto}>
        <node node={self.atFgt2} x={-76} scale={0.5} />
      </Btn>
    </Row>
  </BigPage>
));
