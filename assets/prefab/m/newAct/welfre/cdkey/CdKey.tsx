import { BIG, BigPage, Btn, Card, Column, Field, Heading, Picture, Text, view } from '#kit';
import { CdKey } from '#s/m/newAct/welfre/v/CdKey';

export default view(CdKey, (self) => (
  <BigPage name="CdKey" grows="entry rules">
    <Picture src="i/m/newAct/banner/gift-code" size={[BIG.width, 400]} />
    <Card name="entry" size={[BIG.width, 340]}>
      <Column gap={28}>
        <Heading text="输入激活码" />
        <Field
          name="code"
          ref={self.label}
          placeholder="请在此输入激活码"
          align="center"
          size={[520, 68]}
          box={{ maxLength: 40 }}
        />
        <Btn name="redeem" node={self.btn} text="兑换" form="l" onTap={self.redeem}>
          <node name="glow" />
        </Btn>
      </Column>
    </Card>
    <Card deep name="rules" size={[BIG.width, 220]}>
      <Text
        align="left"
        x={-296}
        width={592}
        lineHeight={44}
        text={
          '1.激活码可从官方活动与公众号获得。\n2.每个激活码每个角色只能使用一次。\n3.激活码区分大小写，过期后无法兑换。\n4.兑换所得直接放入背包。'
        }
      />
    </Card>
  </BigPage>
));
