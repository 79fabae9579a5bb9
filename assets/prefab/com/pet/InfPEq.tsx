/*
 * Lays out the tip for a piece of pet equipment: a head with its cell and facts, four titled
 * attribute sections and a row of actions. The view instance receives the texts and nodes through
 * `self`, and taps go straight to its handlers. The fixed titles pair with its `sections` by
 * position.
 */
import { art, Btn, Rich, Row, Text, view } from '#kit';
import { InfPEq } from '#s/m/pet/equip/v/tip/InfPEq';
import { FACT, FightValue, HEAD_LEFT, Head, INDENTED, NAME, Popup, Section, TITLE } from '../bag/popupParts';

/**
 * The order matters: title 0 heads `self.sections[0]` in the node "section1", and so on up to
 * index 3 in "section4".
 */
const SECTIONS = ['【基础属性】', '【附加属性】', '【套装属性】', '【专属效果】'];
/**
 * Spread first on each button, so a later prop wins: Btn3 turns jade and Btn4 amber, while the
 * others stay paper.
 */
const BUTTON = { form: 's', width: 100, tone: 'paper' } as const;

export default view(InfPEq, (self) => (
  <Popup self={self}>
    <Head self={self} band={self.iBg} cell={self.cell}>
      <Text {...NAME} name="tTitle" ref={self.tTitle} />
      <Text {...FACT} name="tPart" ref={self.tPart} x={HEAD_LEFT} />
      <Text {...FACT} name="tType" text="宠物装备" x={30} />
      <FightValue node={self.iFvType} label={{ ref: self.tFV }} />
      <sprite name="iEquiped" node={self.iEquiped} src={art('tag')} size={[92, 32]} x={212} y={-44}>
        <Text role="count" fontSize={19} text="已穿戴" />
      </sprite>
    </Head>
    {SECTIONS.map((title, at) => (
      <Section name={`section${at + 1}`}>
        <Text {...TITLE} text={title} />
        <Rich {...INDENTED} name="tAttr" ref={self.sections[at]} />
      </Section>
    ))}
    <Row name="buttons" node={self.buttons} gap={8}>
      <Btn {...BUTTON} name="Btn1" node={self.btnLock} text="锁定" onTap={self.on_lock_clicked} />
      <Btn {...BUTTON} name="BtnUnLock" node={self.btnUnLock} text="解锁" onTap={self.on_unlock_clicked} />
      <Btn {...BUTTON} name="Btn2" node={self.btnTakeOff} text="卸下" onTap={self.on_xiexia_clicked} />
      <Btn {...BUTTON} name="Btn3" node={self.btnChange} text="更换" tone="jade" onTap={self.on_change_clicked} />
      <Btn {...BUTTON} name="Btn4" node={self.btnForge} text="锻造" tone="amber" onTap={self.on_duanzao_clicked} />
      <Btn {...BUTTON} name="Btn5" text="展示" onTap={self.on_show_clicked} />
    </Row>
  </Popup>
));
