import { Btn, Column, Field, Paper, place, Text, TitlePlate, view } from '#kit';
import { AccountLogin } from '#m/login/AccountLogin';
import { RegItems } from '#m/login/RegItems';
import { Agreements } from '#prefab/m/login/parts';

const row = view(RegItems, (self) => (
  <node name="row" size={[500, 60]}>
    <Text ref={self.LabelStr} role="heading" fontSize={32} x={-208} />
    <Field ref={self.Input} size={[400, 58]} x={46} box={{ maxLength: 32 }} />
  </node>
));

export default view(AccountLogin, (self) => (
  <node name="accountLogin">
    <Paper size={[600, 420]} y={-230}>
      <TitlePlate width={300} y={215} label={{ ref: self.title, text: '账号登录' }} />
      <Column node={self.form} width={500} gap={14} y={44} />
      <Btn name="BtnSwitch" node={self.BtnSwitch} form="l" tone="jade" text="注册账号" x={-132} y={-132} />
      <Btn name="BtnSubmit" node={self.BtnSubmit} form="l" text="登录" x={132} y={-132} />
    </Paper>
    {place(row, { node: self.rowTemplate, active: false })}
    <Agreements y={-490} />
  </node>
));
