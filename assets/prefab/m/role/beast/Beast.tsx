/*
 * Lays out the beast page: a scrolling list at the left, the chosen beast on a picture with its
 * pieces, then skills, attributes and the upgrade controls. Beast renders the list rows through
 * `renderBeast` and reaches the rest through refs and node arrays. BEAST_PARTS supplies the
 * numbers for stars, pieces and skills alike, and the arrays are indexed by part minus one. The
 * lower controls exist in an owned and a locked version, of which the locked one starts inactive.
 */
import type { NodeProps } from '#engine/markup';
import {
  ArrowBtn,
  art,
  BIG,
  BigPage,
  Btn,
  Card,
  Column,
  Picture,
  Plate,
  Row,
  Text,
  tappable,
  VirtualList,
  view,
} from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Attrs, Cost, SkillCell } from '#prefab/com/growth';
import { Help, Power } from '#prefab/com/widgets';
import { BEAST_PARTS } from '#s/m/role/beast/kinds';
import { Beast } from '#s/m/role/beast/v/Beast';
import BestLt from '../com/BestLt';

/**
 * The stage height before growth. The list is 80 shorter, matching its top and bottom pins of 40,
 * so it keeps room for the arrow buttons and stretches along with the stage.
 */
const STAGE = 600;
/**
 * The base for dais, figure, rising effect and power, so they shift as a group. The figure's
 * centre is at -70 + 112 = 42, which puts its lower edge at -108, within the dais that spans -124
 * to -32.
 */
const FEET = -70;
const SLOT = 84;

/**
 * Part 3 is the middle: part 1 lies at -200 and part 5 at 200. At a width of 96 the slots leave 4
 * between them, and the outer edges at 248 stay inside the plate's half width of 254. More than
 * five parts would run over the plate.
 */
function Slot({ part, node }: { part: number; node: NodeProps['node'] }) {
  return tappable(
    <node name={`slot${part}`} node={node} size={[96, 116]} x={(part - 3) * 100}>
      <ItemCell name="SpriteIcon" side={SLOT} y={12} />
      <sprite name="shadow" size={[62, 62]} color="#8a7458" opacity={120} y={12} />
      <Text name="LabelName" role="name" fontSize={19} size={[96, 26]} y={-45} />
      <node name="flash" y={12} />
    </node>,
  );
}

/**
 * Each lit star is a child of its unlit one, so hiding the child leaves the empty star visible.
 * The wear button and the worn tag occupy the same corner and would overlap if both were shown. In
 * the skill card, `part * 98 - 230` puts part 1 at -132, whose left edge at -174 clears the
 * divider at -192, while the awakening skill ends at -214. The costs are anchored at their left
 * end, so longer ones extend to the right from the page edge.
 */
export default view(Beast, (self) => (
  <BigPage name="Beast" grows="stage" most={150} gap={10}>
    <node name="stage" size={[BIG.width, STAGE]}>
      <VirtualList
        name="beasts"
        ref={self.scroll_list}
        render={self.renderBeast}
        item={BestLt}
        gap={8}
        size={[120, STAGE - 80]}
        pin={{ left: 0, top: 40, bottom: 40 }}
      />
      <ArrowBtn to="up" name="bUp" onTap={self.scrollUp} pin={{ left: 28, top: -14 }} />
      <ArrowBtn to="down" name="bDown" onTap={self.scrollDown} pin={{ left: 28, bottom: -14 }} />
      <Picture src="i/m/role/beast/top" size={[520, STAGE]} pin={{ right: 0, top: 0, bottom: 0 }}>
        <sprite src={art('dais')} size={[340, 92]} y={FEET - 8} />
        <sprite name="figure" ref={self.nAvatar} size={[300, 300]} y={FEET + 112} />
        <node name="rise" node={self.nRise} y={FEET + 110} scale={2} />
        <Plate solid name="title" size={[200, 80]} pin={{ top: 12 }}>
          <Text ref={self.tName} role="name" fontSize={30} y={16} />
          {BEAST_PARTS.map((star) => (
            <sprite src={art('star-off')} size={[26, 26]} x={(star - 3) * 30} y={-20}>
              <sprite node={self.starNod[star - 1]} src={art('star-on')} size={[26, 26]} />
            </sprite>
          ))}
        </Plate>
        <Help name="bTips" msgId={20100} pin={{ top: 6, right: 6 }} />
        <Btn
          name="bWear"
          node={self.bWear}
          form="s"
          tone="jade"
          text="幻化"
          width={104}
          onTap={self.takeLook}
          pin={{ left: 14, top: 16 }}
        />
        <sprite name="nWeared" node={self.nWeared} src={art('tag')} size={[100, 38]} pin={{ left: 16, top: 20 }}>
          <Text role="count" fontSize={22} text="已幻化" />
        </sprite>
        <Power ref={self.nFV} y={FEET - 62} />
        <Plate solid name="pieces" size={[508, 128]} pin={{ bottom: 8 }}>
          {BEAST_PARTS.map((part) => (
            <Slot part={part} node={self.nEquipList[part - 1]} />
          ))}
        </Plate>
      </Picture>
    </node>
    <Card name="skills" size={[BIG.width, 136]}>
      {tappable(<SkillCell name="awakening" ref={self.nAwakeSkill} named side={84} x={-256} />, {
        onTap: self.showAwakening,
      })}
      <sprite src={art('tag')} size={[52, 26]} x={-284} y={48}>
        <Text role="count" fontSize={17} text="觉醒" />
      </sprite>
      <sprite src={art('line-upright')} size={[4, 104]} x={-192} />
      {BEAST_PARTS.map((part) =>
        tappable(
          <SkillCell name={`skill${part}`} node={self.nSkillList[part - 1]} named side={84} x={part * 98 - 230} />,
        ),
      )}
    </Card>
    <Attrs ref={self.nAttrList} columns={3} />
    <Column name="owned" node={self.nOwned} gap={4}>
      <node name="starRow" size={[BIG.width, 50]}>
        <Cost ref={self.starCost} text="升星消耗" anchor={[0, 0.5]} x={BIG.left + 10} />
        <Btn
          name="btnSX"
          node={self.btnSX}
          form="s"
          tone="jade"
          text="凶兽升星"
          width={150}
          x={BIG.right - 84}
          onTap={self.raiseStar}
        />
        <Text name="fulNod" node={self.fulNod} role="heading" text="凶兽已满星" />
      </node>
      <node name="levelRow" size={[BIG.width, 48]}>
        <Cost ref={self.levelCost} text="强化消耗" anchor={[0, 0.5]} x={BIG.left + 10} />
      </node>
      <Row name="buttons" gap={20}>
        <Btn name="bOKEquip" node={self.bOKEquip} tone="jade" text="一键穿戴" width={190} onTap={self.wearBest} />
        <Btn name="bOKImprove" node={self.bOKImprove} form="l" text="一键强化" width={220} onTap={self.strengthen} />
        <Btn name="bStar" node={self.bStar} tone="jade" text="装备升星" width={190} onTap={self.showStarUp} />
      </Row>
    </Column>
    <Column name="locked" node={self.nLocked} gap={8} active={false}>
      <Text name="tOpenLmt" ref={self.tOpenLmt} size={[BIG.width, 40]} />
      <Cost ref={self.unlockCost} />
      <Btn name="bActive" node={self.bActive} form="l" text="解锁" onTap={self.unlock} />
    </Column>
  </BigPage>
));
