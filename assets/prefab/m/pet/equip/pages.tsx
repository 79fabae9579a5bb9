/** The five pages of the equipment window. */
import type { Slot } from '#engine/markup';
import {
  art,
  Btn,
  Card,
  Check,
  COLOR,
  DropDown,
  Heading,
  Picture,
  Plate,
  Rich,
  Row,
  Stars,
  Tabs,
  Text,
  tappable,
  use,
  view,
} from '#kit';
import { Tap } from '#m/cmp/Tap';
import { getDarkNamecolor, getQualityName } from '#m/uts/colors';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Tree } from '#prefab/com/foldTree';
import { Attrs, NeedCell } from '#prefab/com/growth';
import { Picker } from '#prefab/com/pet/picker';
import { PickGrid } from '#prefab/com/pickYield';
import { PART_NAMES, PARTS } from '#s/m/pet/equip/ids';
import { PetECmp } from '#s/m/pet/equip/v/window/PetECmp';
import { PetEFrg } from '#s/m/pet/equip/v/window/PetEFrg';
import type { EquipPage } from '#s/m/pet/equip/v/window/PetEOp';
import { PetERs } from '#s/m/pet/equip/v/window/PetERs';
import { PetEStr } from '#s/m/pet/equip/v/window/PetEStr';
import { PetEWr } from '#s/m/pet/equip/v/window/PetEWr';
import { PAGE, PartSlot, PieceList } from './pieces';

type PageProps = { ref: Slot<EquipPage> };

const root = { size: PAGE, active: false };
/** Beside a tree: the tree's place, and the middle of what is right of it. */
const TREE = { size: [204, PAGE[1]], x: -193 } as const;
const RIGHT = 105;

export const WearPage = ({ ref }: PageProps) =>
  view(
    PetEWr,
    (self) => (
      <node name="PetEWr" {...root}>
        <Picker ref={self.picker} horizontal size={[590, 162]} y={278} />
        {PARTS.map((part) => (
          <PartSlot name={`part${part}`} chooses ref={self.slots[part - 1]} x={112 * part - 352} y={132} />
        ))}
        <Btn
          name="wearAll"
          node={self.wearButton}
          form="s"
          width={132}
          text="一键穿戴"
          onTap={self.wearAll}
          x={228}
          y={164}
        />
        <Btn
          name="takeAllOff"
          node={self.takeOffButton}
          form="s"
          width={132}
          tone="paper"
          text="一键卸下"
          onTap={self.takeAllOff}
          x={228}
          y={108}
        />
        <PieceList ref={self.list} render={self.render} empty={self.SpriteNo} height={372} y={-173} />
        <node name="mask" node={self.mask} size={PAGE} active={false} with={[use(Tap, { handler: self.closeLists })]} />
        <Text text="套装" x={-266} y={44} />
        <DropDown name="suits" ref={self.CombBoxSuit} size={[220, 50]} x={-126} y={44} />
        <Text text="专属" x={38} y={44} />
        <DropDown name="effects" ref={self.CombBoxEffect} size={[220, 50]} x={178} y={44} />
      </node>
    ),
    { ref },
  );

const FACT = { align: 'left', x: -166, fontSize: 21 } as const;
const factName = (text: string, y: number) => <Text {...FACT} text={text} color={COLOR.caption} x={-274} y={y} />;

export const ForgePage = ({ ref }: PageProps) =>
  view(
    PetEFrg,
    (self) => (
      <node name="PetEFrg" {...root}>
        <Picture src="i/m/pet/equip/forge" size={[590, 200]} y={259}>
          <sprite src={art('rays')} size={[196, 196]} color={COLOR.gold} y={12} />
          {tappable(<ItemCell name="result" ref={self.ndEquip} side={108} y={20} />, { onTap: self.preview })}
          <Plate solid size={[200, 42]} y={-64}>
            <Text name="lblName" ref={self.lblName} role="count" fontSize={24} />
          </Plate>
        </Picture>
        <Tabs
          name="parts"
          texts={PART_NAMES}
          refs={PARTS.map((part) => self.partToggles[part - 1])}
          onChange={self.onPart}
          gap={14}
          y={128}
        />
        <Text role="heading" fontSize={24} text="必备材料" x={-110} y={-132} />
        {[-172, -48].map((x, at) => (
          <NeedCell ref={self.necessary[at]} x={x} y={-214} />
        ))}
        <Text role="heading" fontSize={24} text="自选材料" x={150} y={-132} />
        {tappable(
          <node name="optional" size={[110, 122]} x={150} y={-214}>
            <sprite node={self.ndOptionalEmpty} src={art('cell-0')} size={[92, 92]} y={15}>
              <sprite src={art('round-plus')} />
              <Text role="caption" text="可提高品质" y={-62} />
            </sprite>
            <NeedCell ref={self.optional} />
          </node>,
          { onTap: self.chooseStuff },
        )}
        <Btn name="build" form="l" text="打造" onTap={self.build} y={-320} />
        <Card name="facts" size={[590, 206]} y={-6}>
          <Rich name="quality" ref={self.rtQualityDesc} {...FACT} x={-274} y={74} />
          {factName('基础属性：', 42)}
          <Rich name="attrs" ref={self.rtAttrs} shrinks width={450} {...FACT} lineHeight={30} anchor={[0, 1]} y={57} />
          {factName('附加属性：', -22)}
          <Rich name="additions" ref={self.rtAttachAttrDesc} {...FACT} y={-22} />
          {factName('专属效果：', -64)}
          <Rich name="effect" ref={self.rtExclusiveAttrDesc} {...FACT} y={-64} />
          <DropDown name="effects" ref={self.cbExclusive} size={[240, 48]} x={-44} y={-66} />
        </Card>
      </node>
    ),
    { ref },
  );

export const StarPage = ({ ref }: PageProps) =>
  view(
    PetEStr,
    (self) => (
      <node name="PetEStr" {...root}>
        <Tree ref={self.tree} {...TREE} />
        <Picture src="i/m/pet/equip/stars" size={[380, 300]} x={RIGHT} y={209}>
          <Text role="title" fontSize={28} text="目标装备" x={-100} y={106} />
          {tappable(
            <ItemCell name="target" ref={self.ndTargetProp} side={104} x={-100} y={20}>
              <sprite node={self.ndTargetPlus} src={art('round-plus')} />
            </ItemCell>,
            { onTap: self.showPetEChWin },
          )}
          <Stars node={self.lytTargetStar} lit={0} x={-100} y={-54} />
          <Btn
            name="change"
            node={self.ndTargetChangeButton}
            form="s"
            tone="paper"
            text="更换"
            onTap={self.showPetEChWin}
            x={-100}
            y={-104}
          />
          <sprite src={art('arrow')} y={20} />
          <Text name="previewTitle" ref={self.lblPreviewTitle} role="title" fontSize={28} x={100} y={106} />
          {tappable(<ItemCell name="preview" ref={self.ndPreviewProp} side={104} x={100} y={20} />, {
            onTap: self.preview,
          })}
          <Stars node={self.lytPreviewStar} lit={0} x={100} y={-54} />
        </Picture>
        <Card size={[380, 130]} x={RIGHT} y={-14}>
          <Text name="tips" ref={self.lblTips} />
          <Attrs ref={self.gains} columns={1} width={320} />
        </Card>
        <Heading text="消耗材料" line={110} x={RIGHT} y={-112} />
        <NeedCell ref={self.material} x={RIGHT} y={-202} />
        <Btn name="upStar" node={self.ndUpStarButton} form="l" text="升星" onTap={self.raise} x={RIGHT} y={-318} />
        <Btn
          name="upQuality"
          node={self.ndUpQualityButton}
          form="l"
          text="升品"
          onTap={self.raise}
          x={RIGHT}
          y={-318}
        />
      </node>
    ),
    { ref },
  );

export const ResolvePage = ({ ref }: PageProps) =>
  view(
    PetERs,
    (self) => (
      <node name="PetERs" {...root}>
        <PickGrid ref={self.pick} width={590} height={582} y={68} none="暂无可处理的物品" />
        <Row gap={6} y={-252}>
          {[1, 2, 3, 4, 5].map((quality) => (
            <Check
              name={`check${quality}`}
              ref={self.tgQualityChecks[quality - 1]}
              text={`${getQualityName(quality)}色`}
              color={getDarkNamecolor(quality)}
              onChange={self.onClickToggle}
            />
          ))}
        </Row>
        <Text role="caption" text="长按装备查看详情" x={-212} y={-320} />
        <Btn name="resolve" node={self.ndResolveButton} form="l" text="分解" onTap={self.resolve} y={-320} />
      </node>
    ),
    { ref },
  );

export const ComposePage = ({ ref }: PageProps) =>
  view(
    PetECmp,
    (self) => (
      <node name="PetECmp" {...root}>
        <Tree ref={self.tree} {...TREE} />
        <Picture src="i/m/pet/equip/compose" size={[380, 300]} x={RIGHT} y={209}>
          <sprite src={art('rays')} size={[280, 280]} color={COLOR.gold} y={10} />
          <ItemCell name="result" ref={self.ndPreviewProp} side={116} y={20} />
          <Plate solid size={[220, 46]} y={-90}>
            <Text name="title" ref={self.lblPreviewTitle} role="title" fontSize={28} />
          </Plate>
        </Picture>
        <Heading text="所需碎片" line={110} x={RIGHT} y={24} />
        <NeedCell ref={self.debris} x={RIGHT} y={-66} />
        <Heading text="合成数量" line={110} x={RIGHT} y={-162} />
        <sprite src={art('field')} size={[84, 48]} x={RIGHT} y={-220}>
          <Text name="count" ref={self.lblMergeCount} role="number" fontSize={24} />
        </sprite>
        {Object.entries({ '-10': -154, '-1': -82, '+1': 82, '+10': 154 }).map(([step, x]) => (
          <Btn
            name={step}
            form="s"
            width={70}
            tone="paper"
            text={step}
            label={{ letterSpacing: 0 }}
            onTap={self.addNum}
            x={RIGHT + x}
            y={-220}
          />
        ))}
        <Btn name="compose" node={self.ndMergeButton} form="l" text="合成" onTap={self.compose} x={RIGHT} y={-318} />
      </node>
    ),
    { ref },
  );
