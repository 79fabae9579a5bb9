import type { NodeProps } from '#engine/markup';
import { art, Bar, Btn, Card, DialogPage, Rich, Row, Text, view } from '#kit';
import { StageBtn } from '#prefab/com/skinParts';
import { AtTop, ButtonBadge } from '#prefab/m/grade/marks';
import { HoBatA } from '#s/m/hero/v/bond/HoBatA';
import { Trio } from './parts';

const Block = ({ title, color, ...props }: Omit<NodeProps, 'color'> & { title: string; color?: string }) => (
  <Card size={[264, 156]} {...props}>
    <Text role="heading" text={title} y={52} />
    <Rich name="RichDesc" lineHeight={30} y={-18} {...(color && { color })} />
  </Card>
);

export default view(HoBatA, (self) => (
  <DialogPage name="HoBatA" size={[660, 960]} gap={10}>
    <Trio role1={self.role1} role2={self.role2} role3={self.role3} title={self.circleName}>
      <StageBtn
        name="btnFeatrue"
        node={self.btnFeatrue}
        src="i/m/hero/btn_special"
        text="特技"
        side={60}
        x={250}
        y={138}
        onTap={self.onFeature}
      >
        <ButtonBadge on={76} y={32} />
      </StageBtn>
    </Trio>
    <Rich name="circleDesc" ref={self.circleDesc} fontSize={24} />
    <Row height={156}>
      <Block name="curAtrr" node={self.curAtrr} title="当前属性" />
      <sprite name="arrow" node={self.arrow} src={art('arrow')} />
      <Block name="nextAtrr" node={self.nextAtrr} title="下级属性" color="#17741a" />
    </Row>
    <Row height={40} gap={12}>
      <Text name="level" ref={self.level} role="number" fontSize={28} />
      <Bar name="probar" ref={self.probar} width={480} label={{ ref: self.probarText }} />
    </Row>
    <Card deep size={[600, 156]}>
      <Row height={130} gap={22}>
        <Row name="iconList" node={self.iconList} size={[130, 124]} justify="center" />
        <Btn name="btnUp1" node={self.btnUp1} text="升1级" onTap={self.onUp1}>
          <ButtonBadge />
        </Btn>
        <Btn name="btnUp2" node={self.btnUp2} tone="jade" text="升5级" onTap={self.onUp2}>
          <ButtonBadge />
        </Btn>
        <Btn name="btnActive" node={self.btnActive} form="l" tone="off" text="未激活" onTap={self.onActive} />
      </Row>
      <AtTop node={self.full} />
    </Card>
    <Rich name="bottomTips" ref={self.bottomTips} role="caption" fontSize={20} />
  </DialogPage>
));
