/*
 * The notice editor, with a length text and buttons for restoring the default and submitting. The
 * field's limit is the shared NOTICE_LENGTH, so code that counts characters should use it too.
 */
import { Btn, DialogPage, Field, Row, Text, view } from '#kit';
import { NOTICE_LENGTH } from '#s/m/sect/ids';
import { SecNoc } from '#s/m/sect/zongm/v/SecNoc';

export default view(SecNoc, (self) => (
  <DialogPage name="SecNoc" size={[650, 498]} gap={18}>
    <Field name="e_SNotic" ref={self.e_SNotic} size={[570, 230]} box={{ multiline: true, maxLength: NOTICE_LENGTH }} />
    <Text ref={self.la_Num} role="number" />
    <Row gap={60}>
      <Btn name="btn_HF" tone="paper" text="恢复默认" onTap={self.restore} />
      <Btn name="BtnSure" text="确定" onTap={self.submit} />
    </Row>
  </DialogPage>
));
