import { art, Badge, Btn, Plate, Rich, Row, Scroll, Text, tappable, view } from '#kit';
import { Amount } from '#prefab/com/widgets';
import { InfItm } from '#s/com/item/v/InfItm';
import { ItemRow } from './BgItem';
import {
  FACT,
  FightValue,
  HEAD_LEFT,
  Head,
  LINES,
  NAME,
  Popup,
  Rule,
  Section,
  Sources,
  TEXT_WIDTH,
  TITLE,
} from './popupParts';

const button = { width: 160, tone: 'paper' } as const;

export default view(InfItm, (self) => (
  <Popup self={self}>
    <Head self={self} band={self.titBgSpr} cell={self.cell}>
      <Text {...NAME} name="name" ref={self.t1Itemname} />
      <Text {...FACT} name="kind" ref={self.t1num1} x={HEAD_LEFT} y={0} />
      <Text {...FACT} name="owned" ref={self.t1num2} x={HEAD_LEFT} y={-40} />
      <FightValue node={self.ZZLNode} x={70} label={{ ref: self.zhanliNum }} />
      <sprite ref={self.sp_Qua} x={210} y={10} />
      <sprite ref={self.sp_Rarity} x={210} y={10} />
    </Head>
    <Rich {...LINES} name="description" ref={self.description} fontSize={23} />
    <Text {...LINES} name="limit" ref={self.txtLimitTime} color="#ff8f86" />
    <Text {...LINES} name="attributes" ref={self.attributes} fontSize={23} color="#46FF69" />
    <Section name="labLayout" node={self.labLayout} active={false}>
      <Text {...TITLE} name="attrt1" />
      <Rich {...LINES} name="attrdes" />
    </Section>
    <Section name="nSuit" node={self.nSuit} gap={10} active={false}>
      <Rule />
      <node name="nMingPai" size={[TEXT_WIDTH, 330]} />
      <Rich {...LINES} name="rAttr" />
      <Rich {...LINES} name="rSuit" />
    </Section>
    <Section name="contents" node={self.zhanshiNode} gap={10}>
      <Rule />
      <Text {...TITLE} text="【使用可得】" />
      <ItemRow node={self.iconZhanshi} wrap width={TEXT_WIDTH} side={84} justify="start" padding={[12, 0]} />
    </Section>
    <Scroll
      name="skills"
      node={self.nde_pASL}
      content={self.nde_pASC}
      size={[TEXT_WIDTH, 260]}
      gap={0}
      ground={<Plate node={self.nod_sl} />}
    >
      <node name="skill" size={[TEXT_WIDTH, 120]}>
        <node name="icon" x={-202} />
        <Rich {...LINES} name="lab" width={390} x={-140} />
      </node>
    </Scroll>
    <Scroll name="evolutions" horizontal node={self.PetBtnLayout} content={self.PetBtnContent} size={[TEXT_WIDTH, 96]}>
      {tappable(
        <sprite name="evolve" node={self.Btn_dsgl} src={art('medal-amber')} size={[84, 84]} active={false}>
          <Badge x={30} y={30} />
        </sprite>,
      )}
    </Scroll>
    <Sources node={self.sources} links={self.linkLayout} />
    <Amount ref={self.numSelect} />
    <Row name="buttons" node={self.btnLayout} gap={16}>
      <Btn {...button} name="sellBtn" node={self.sellBtn} text="出售" onTap={self.sell} />
      <Btn {...button} name="btn_zhanshi" node={self.btn_zhanshi} tone="jade" text="展示" onTap={self.show} />
      <Btn {...button} name="btn_preview" node={self.btn_preview} tone="jade" text="预览" onTap={self.preview} />
      <Btn name="btn_use" node={self.btn_use} text="使用" onTap={self.use} />
    </Row>
  </Popup>
));
