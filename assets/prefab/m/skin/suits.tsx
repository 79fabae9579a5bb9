/** The layout that the pages of suits share. */
import type { Bindings, Children, Settings } from '#engine/markup';
import { BigPage, Btn, Card, Heading, Picture, Plate, Rich, Row, Text, view } from '#kit';
import { Edge, MainBtn, SkinCell, SkinList, SkinName, StageBtn, Stand } from '#prefab/com/skinParts';
import { Power } from '#prefab/com/widgets';
import type { SknXan } from '#s/m/skin/v/SknXan';
import { SuitBonus } from '#s/m/skin/v/SuitBonus';
import type { SuitPage } from '#s/m/skin/v/SuitPage';

const SECTION = 250;

function BonusCard({ ref, parts, width }: Pick<Settings<SuitBonus>, 'ref'> & { parts: number; width: number }) {
  return view(
    SuitBonus,
    (self) => (
      <Card name={`bonus${parts}`} size={[width, SECTION]}>
        <Plate solid size={[width - 28, 42]} y={92}>
          <Row height={34} gap={6}>
            <Text ref={self.title} role="title" fontSize={26} />
            <Text name="titNum" ref={self.titNum} role="count" fontSize={21} />
          </Row>
        </Plate>
        <Rich name="attr" ref={self.attr} shrinks width={width / 2 + 50} align="left" lineHeight={32} x={-62} y={12} />
        <Btn name="acted" node={self.acted} width={150} text="激活" onTap={self.activate} y={-80}>
          <node name="glow" node={self.glow} />
        </Btn>
        <sprite name="mark" ref={self.mark} y={-80} />
      </Card>
    ),
    { ref },
  );
}

interface SuitsProps {
  self: Bindings<SuitPage>;
  name: string;
  src: string;
  /** The numbers of parts that have a bonus. */
  bonuses: readonly number[];
  tabs?: readonly string[];
  onStage?: Children;
  /** What may stand in place of the bonuses. */
  children?: Children;
}

export function Suits({ self, name, src, bonuses, tabs, onStage, children }: SuitsProps) {
  const stage = tabs ? 532 : 586;
  const edge = stage / 2;
  return (
    <BigPage name={name} grows="picture" gap={6}>
      <SkinList ref={self.strip} tabs={tabs} />
      <Picture src={src} height={stage}>
        <Stand y={135 - edge} scale={1.2}>
          <node name="figure" node={self.AnimS} />
        </Stand>
        {[0, 1, 2, 3].map((part) => (
          <Card name={`part${part}`} size={[132, 146]} x={part < 2 ? -246 : 246} y={part % 2 ? -44 : 112}>
            <SkinCell ref={self.TZL[part]} />
          </Card>
        ))}
        <Edge side="top" height={stage}>
          <SkinName ref={self.namePlate} y={edge - 43} />
        </Edge>
        <Edge side="bottom" height={stage}>
          <Power ref={self.power} y={37 - edge} />
          <StageBtn
            name="BT_HH"
            node={self.BT_HH}
            src="i/com/g/btn_zhanshen_pifu_huanhua"
            text="幻化"
            onTap={self.wear}
            x={256}
            y={64 - edge}
          />
          <StageBtn
            name="BT_TX"
            node={self.BT_TX}
            src="i/m/skin/btn_tuoxia"
            text="脱下"
            onTap={self.takeOff}
            x={256}
            y={64 - edge}
          />
          {onStage}
        </Edge>
      </Picture>
      <node name="sections" size={[652, SECTION]}>
        <Row name="JHTJ" node={self.JHTJ}>
          {bonuses.map((parts, at) => (
            <BonusCard ref={self.bonuses[at]} parts={parts} width={660 / bonuses.length - 8} />
          ))}
        </Row>
        {children}
      </node>
    </BigPage>
  );
}

type OutfitsProps = Pick<SuitsProps, 'name' | 'src'> & { self: Bindings<SknXan>; skill?: Children };

export function Outfits({ self, name, src, skill }: OutfitsProps) {
  const promise = (
    <Plate solid name="XZDesc" node={self.XZDesc} size={[600, 62]} y={-196}>
      <Rich ref={self.descText} role="light" fontSize={19} width={570} />
    </Plate>
  );
  return (
    <Suits self={self} name={name} src={src} bonuses={[2, 4]} onStage={promise}>
      <Card name="SX_n" node={self.SX_n} height={SECTION} active={false}>
        <Heading text="仙装升阶" y={96} />
        <Rich
          name="SX_cnt"
          ref={self.SX_cnt}
          shrinks
          width={200}
          align="left"
          lineHeight={40}
          x={skill ? -170 : -240}
          y={-14}
        />
        {skill}
        <node name="SX_JJN" node={self.SX_JJN} x={160}>
          <Rich name="SX_Des" ref={self.SX_Des} y={48} />
          <Row height={48} y={0}>
            <sprite ref={self.SX_Bg} size={[48, 48]} />
            <Text name="SX_Cot" ref={self.SX_Cot} role="number" fontSize={23} />
          </Row>
          <MainBtn name="SX_BT" node={self.SX_BT} text="升阶" onTap={self.levelUp} y={-70} />
        </node>
        <Text name="SX_YMJ" node={self.SX_YMJ} role="heading" fontSize={38} text="已满阶" x={160} y={-14} />
      </Card>
      <node name="HdTzNode" node={self.HdTzNode} active={false}>
        <Card size={[322, SECTION]} x={-165}>
          <Heading text="激活方式" line={70} y={92} />
          <Rich name="LabelDesc" ref={self.LabelDesc} width={270} y={14} />
          <sprite name="SpriteGain" ref={self.SpriteGain} y={-76} />
        </Card>
        <Card size={[322, SECTION]} x={165}>
          <Heading text="套装属性" line={70} y={92} />
          <Rich ref={self.hdAttrs} shrinks width={216} align="left" lineHeight={40} x={-70} y={-14} />
        </Card>
      </node>
    </Suits>
  );
}
