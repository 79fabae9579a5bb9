/*
 * Lays out the equipment page: a stage with the figure between two columns of slots, then a row of
 * treasures, a row of features and a foot with buttons. TabEqp receives the nodes in arrays, so
 * the index used here is the contract between markup and class. Local builders draw the slots,
 * entries, figures and corner buttons. The name band and the power figures hang on the top and
 * bottom edges of the stage, so they stay there when the picture grows.
 */
import type { Label } from '#engine';
import type { NodeProps, Settings } from '#engine/markup';
import {
  art,
  BigPage,
  Btn,
  Card,
  COLOR,
  Picture,
  Plate,
  Row,
  type Tappable,
  Text,
  tappable,
  turning,
  view,
} from '#kit';
import { gPName } from '#m/uts/gameTexts';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Power } from '#prefab/com/widgets';
import { EQUIPMENT_PARTS } from '#s/m/role/ids';
import { FEATURES, type RoleEntry, TREASURES } from '#s/m/role/v/window/roleEntries';
import { TabEqp } from '#s/m/role/v/window/TabEqp';

/**
 * The stage height before the page stretches it. The sky and ground layers keep this height, so
 * their y values can be counted from a fixed edge: the band at 296 is 40 below the top edge at
 * 336.
 */
const STAGE = 672;
const SLOT = 92;
/**
 * The ground line shared by pedestal, aura and figure; changing it moves the three together.
 */
const FEET = -150;

/**
 * Takes the part number for place, icon and name, while the caller picks the node by index. The
 * empty sprite comes before the ItemCell, so an item shown in the cell covers the placeholder.
 */
function Slot({ part, node }: { part: number; node: NodeProps['node'] }) {
  // Parts 1 to 5 go down the left side and higher ones down the right. Part 7 gets x 264 and row
  // 1, hence y 268 - 112 = 156, with the icon 1007. The formula has room for ten parts; an
  // eleventh would land on part 6.
  const x = part <= 5 ? -264 : 264;
  const row = (part - 1) % 5;
  return (
    <node name={`slot${part}`} node={node} size={[SLOT, SLOT]} x={x} y={268 - row * 112}>
      <sprite name="empty" src={art('cell-0')} size={[SLOT, SLOT]}>
        <sprite src={`i/m/bag/itIcon/${1000 + part}`} size={[66, 66]} color="#b79a70" opacity={110} y={6} />
        <Text text={gPName(part)} fontSize={19} outline={['#f3e4c0', 2]} y={-28} />
      </sprite>
      <ItemCell side={SLOT} />
      <node name="flash" />
    </node>
  );
}

function Entry({ entry, node }: { entry: RoleEntry; node: NodeProps['node'] }) {
  // The presence of `isOwned` makes an entry a treasure, whatever its value, so one set to false
  // still gets the glow, the shine node and the plus. The look thus depends on the entry and not
  // on the row it stands in.
  const isTreasure = entry.isOwned !== undefined;
  return tappable(
    <node name={entry.name} node={node} size={[102, 104]}>
      {isTreasure && <sprite src={art('glow')} size={[112, 92]} color="#7fd8cf" opacity={70} y={12} />}
      {isTreasure && <node name="shine" y={12} />}
      <sprite name="icon" src={entry.icon ?? `i/m/role/entry/${entry.name}`} size={[72, 72]} y={13} />
      {isTreasure ? (
        <Text role="light" fontSize={19} color={COLOR.gold} text={entry.text} y={-36} />
      ) : (
        <Text role="heading" fontSize={24} text={entry.text} y={-38} />
      )}
      {isTreasure && <sprite name="BtnAdd" src={art('round-plus')} size={[24, 24]} x={30} y={-10} />}
      <sprite name="lock" src={art('lock')} size={[24, 27]} x={28} y={-10} />
    </node>,
  );
}

/**
 * The value is right-aligned at 90 and 104 wide, so it reaches left to -14 and leaves the space
 * from -60 for the caption. Three plates with two gaps of 8 take 622 of the page's 652.
 */
function Figure({ icon, text, value }: { icon: string; text: string; value: Settings<Label>['ref'] }) {
  return (
    <Plate solid size={[202, 40]}>
      <sprite src={`i/com/attr/${icon}`} x={-78} />
      <Text role="light" fontSize={20} text={text} align="left" x={-60} />
      <Text ref={value} role="count" fontSize={22} color="#ffe6a0" size={[104, 32]} align="right" x={90} />
    </Plate>
  );
}

function Corner({ name, text, onTap, ...props }: NodeProps & Tappable & { name: string; text: string }) {
  return tappable(
    <node name={name} size={[84, 84]} {...props}>
      <sprite src={`i/m/role/entry/${name}`} size={[56, 56]} y={12} />
      <Text role="heading" fontSize={22} text={text} y={-28} />
    </node>,
    { onTap },
  );
}

/**
 * Features own the first indexes of `self.entries` and treasures follow, although the treasures
 * are drawn higher up. With five features the first treasure is `entries[5]`; both offsets must
 * change together with the class.
 */
export default view(TabEqp, (self) => (
  <BigPage name="TabEqp" grows="picture" gap={6}>
    <Picture src="i/m/role/role/stage" height={STAGE}>
      <sprite src={art('glow')} size={[560, 560]} color="#fff3c8" opacity={150} y={50} />
      <sprite name="wheel" src="i/m/role/role/wheel" y={50} scale={0.92} with={[turning(120)]} />
      <sprite src={art('pedestal')} y={FEET - 14} scale={0.92} />
      <node name="aura" node={self.aura} y={FEET} />
      <node name="figure" node={self.img_role} y={FEET} scale={1.3} />
      {EQUIPMENT_PARTS.map((part, index) => (
        <Slot part={part} node={self.nEquipA[index]} />
      ))}
      <node name="sky" height={STAGE} pin={{ top: 0 }}>
        <sprite src="i/m/role/role/band" y={296}>
          <Row height={40} gap={12}>
            <Text name="name" ref={self.roleName} role="light" fontFamily="serif" fontSize={24} />
            <Text name="level" ref={self.level} role="count" fontSize={21} color={COLOR.gold} />
          </Row>
        </sprite>
      </node>
      <node name="ground" height={STAGE} pin={{ bottom: 0 }}>
        <Power ref={self.nZhanli} y={-246} />
        <Row name="figures" gap={8} y={-302}>
          <Figure icon="hp" text="生命" value={self.figures[0]} />
          <Figure icon="atk" text="攻击" value={self.figures[1]} />
          <Figure icon="def" text="防御" value={self.figures[2]} />
        </Row>
      </node>
    </Picture>
    <Plate solid name="treasures" size={[652, 114]}>
      <Row gap={4}>
        {TREASURES.map((entry, index) => (
          <Entry entry={entry} node={self.entries[FEATURES.length + index]} />
        ))}
      </Row>
    </Plate>
    <Card deep name="features" height={112}>
      <Row gap={4}>
        {FEATURES.map((entry, index) => (
          <Entry entry={entry} node={self.entries[index]} />
        ))}
      </Row>
    </Card>
    <node name="foot" size={[652, 84]}>
      <Corner name="sheet" text="属性" x={-266} onTap={self.showSheet} />
      <Corner name="card" text="名片" x={-180} onTap={self.showCard} />
      <Btn name="bEquip" node={self.bEquip} form="l" text="一键换装" onTap={self.wearBest} />
    </node>
  </BigPage>
));
