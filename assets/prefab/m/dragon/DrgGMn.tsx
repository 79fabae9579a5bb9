/*
 * Lays out the dragon's soul page: five slots around the dragon, buttons for wishing, exchange and
 * the bag, and tabs with a card that describes a soul's skill. The slots are copies of one small
 * view, each with its own DrgSlot component, while DrgGMn holds references to them and handles the
 * page's buttons. Slot and tab with the same index sit at the same place in their arrays.
 */
import { art, Badge, BigPage, Btn, Card, Picture, Plate, place, Rich, Tabs, Text, tappable, use, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { StageBtn } from '#prefab/com/skinParts';
import { Help, Power } from '#prefab/com/widgets';
import { Dot } from '#prefab/m/redDot/RedDot';
import { DRAGON_RULES, WISH_ACT } from '#s/m/dragon/ids';
import { DrgGMn } from '#s/m/dragon/v/DrgGMn';
import { DrgSlot } from '#s/m/dragon/v/DrgSlot';
import { RId } from '#s/m/redDot/RId';
import { BagFull, Bubble, Figure } from './parts';

/**
 * Centres of the slots within the picture, one at the top and two mirrored pairs below. The order
 * matters, since the index decides a slot's name, its `pos` and its reference. The list's length
 * also sets how many tab references are made, so it has to match the number of tab texts.
 */
const PLACES = [
  [0, 255],
  [-228, 90],
  [228, 90],
  [-170, -150],
  [170, -150],
];

/**
 * The slot's whole area takes the tap. The three word icons hang below it, 27 apart, at y -68, -95
 * and -122, and the odds plate sits above at 68. Plus sign and lock share the centre with the item
 * cell. The red badge starts hidden.
 */
const slot = view(DrgSlot, (self) =>
  tappable(
    <node size={[116, 116]}>
      <sprite src={art('glow')} size={[200, 200]} color="#c9a8ff" opacity={170} />
      <ItemCell name="NodeSkill" ref={self.NodeSkill} side={100} />
      <sprite name="BtnAdd" node={self.BtnAdd} src={art('round-plus')} size={[48, 48]} />
      <sprite name="lock" node={self.lock} src={art('lock')} />
      <sprite name="iType" ref={self.iType} x={-36} y={34} />
      <Text name="LabelLv" ref={self.LabelLv} role="count" y={-36} />
      <Plate solid name="odds" node={self.odds} size={[124, 30]} y={68}>
        <Text name="proNum" ref={self.proNum} role="light" fontSize={19} />
      </Plate>
      {[0, 1, 2].map((line) => (
        <sprite name={`icon${line}`} ref={self.words[line]} y={-68 - 27 * line} />
      ))}
      <Badge node={self.red} x={46} y={44} active={false} />
    </node>,
    { onTap: self.onTap },
  ),
);

/**
 * Arrays count from 0 but slots from 1: the first place becomes `slot1` with `pos` 1 and is bound
 * to `slots[0]`. Spreading the string yields one tab text per character, five in all. The wish
 * button takes both its picture and its red dot from WISH_ACT, so the two cannot drift apart. The
 * skill text is anchored at its top left, so longer text runs downwards from y 10.
 */
export default view(DrgGMn, (self) => (
  <BigPage name="DrgGMn" grows="picture">
    <Picture src="i/m/dragon/altar" height={740}>
      <Figure node={self.ainNode} y={-105} scale={0.85} />
      {PLACES.map(([x, y], at) =>
        place(slot, { name: `slot${at + 1}`, x, y, with: [use(DrgSlot, { ref: self.slots[at], pos: at + 1 })] }),
      )}
      <StageBtn
        name="btnWish"
        src={`i/m/actIcn/${WISH_ACT}`}
        text="许愿"
        onTap={self.onWish}
        x={-272}
        pin={{ top: 12 }}
      >
        <Dot id={RId.ActBase + WISH_ACT} x={30} y={38} />
      </StageBtn>
      <Bubble node={self.ActBube} text="热点进行中" x={-248} pin={{ top: 118 }} />
      <Help name="btnHelp" msgId={DRAGON_RULES.souls} x={290} pin={{ top: 4 }} />
      <StageBtn
        name="btnRechange"
        src="i/m/dragon/btn_exchange"
        text="兑换"
        onTap={self.onExchange}
        x={-272}
        pin={{ bottom: 12 }}
      />
      <StageBtn name="btnBag" src="i/m/dragon/btn_bag" text="背包" onTap={self.onBag} x={272} pin={{ bottom: 12 }}>
        <BagFull node={self.bagFull} />
      </StageBtn>
      <Power ref={self.fvNode} pin={{ bottom: 14 }} />
    </Picture>
    <Tabs
      texts={[...'壹贰叁肆伍']}
      tabWidth={122}
      refs={PLACES.map((_, at) => self.toggleList[at])}
      onChange={self.onToggle}
    />
    <Card name="DrgGSk" height={176}>
      <sprite src={art('board-teal')} size={[46, 150]} x={-282} />
      <Text ref={self.numeral} role="title" fontSize={28} lineHeight={32} x={-282} />
      <Plate solid size={[190, 42]} x={-140} y={48}>
        <Text name="LabelName" ref={self.LabelName} role="count" fontSize={24} />
      </Plate>
      <Btn
        name="tips"
        node={self.tips}
        form="s"
        tone="jade"
        width={180}
        text="查看详细属性"
        onTap={self.onDetails}
        x={216}
        y={48}
      />
      <Rich name="skill" ref={self.skillText} align="left" width={540} anchor={[0, 1]} x={-232} y={10} />
    </Card>
  </BigPage>
));
