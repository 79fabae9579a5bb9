import { BIG, BigPage, Btn, Card, Column, Field, Heading, Picture, view } from '#kit';
import { CdKey } from '#s/m/newAct/welfre/v/CdKey';

export default view(CdKey, (self) => (
  <BigPage name="CdKey" grows="entry">
    <Picture src="i/m/newAct/banner/gift-code" size={[BIG.width, 400]} />
    <Card name="entry" size={[BIG.width, 576]}>
      <Column gap={28}>
        <Heading text="输入激活码" />
        <Field
          name="code"
          ref={self.label}
          placeholder="请在此输入激活码"
          align="center"
          size={[520, 68]}
          box={{ maxLength: 0 }}
        />
        <Btn name="redeem" node={self.btn} text="兑换" form="l">
          <node name="glow" />
        </Btn>
      </Column>
    </Card>
  </BigPage>
));
