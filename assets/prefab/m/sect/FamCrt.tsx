import { art, Btn, Card, COLOR, Column, DialogPage, Field, Heading, Row, Scroll, Text, view } from '#kit';
import { Countdown } from '#prefab/com/widgets';
import { FamCrt } from '#s/m/sect/fam/v/FamCrt';

export default view(FamCrt, (self) => (
  <DialogPage name="FamCrt" size={[650, 574]} gap={18}>
    <Column node={self.a3} gap={12}>
      <Row>
        <Text text="当前名称：" />
        <Text ref={self.cur_Name} role="name" fontSize={28} />
      </Row>
      <Row node={self.b1}>
        <Countdown ref={self.time_S} color={COLOR.red} />
        <Text text="后可再次改名" />
      </Row>
      <Text node={self.b2} color={COLOR.green} text="当前可以改名" />
    </Column>
    <Field
      name="e_FName"
      node={self.a2}
      ref={self.e_FName}
      size={[440, 60]}
      align="center"
      placeholder="请输入家族名称"
    />
    <Column node={self.a1}>
      <Heading label={{ ref: self.cur_TT }} />
      <Scroll horizontal ref={self.scr_N} content={self.contList} size={[590, 140]} inset={8} ground={<Card deep />}>
        <node name="badge" size={[116, 116]}>
          <sprite name="chosen" src={art('cell-chosen')} size={[112, 112]} />
          <sprite name="Spr" size={[96, 96]} />
          <node name="Ani" />
        </node>
      </Scroll>
    </Column>
    <Text ref={self.creat_LL} role="name" />
    <Row>
      <Text text="消耗" />
      <sprite ref={self.item_icon} size={[34, 34]} />
      <Text ref={self.item_num} role="number" />
    </Row>
    <Btn name="btn_sure" ref={self.btn_sure} text="创建家族" label={{ ref: self.btn_lab }} onTap={self.submit} />
  </DialogPage>
));
