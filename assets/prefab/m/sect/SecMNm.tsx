/*
 * The rename dialog: a name field, the terms and a confirm button that calls `submit`. The free
 * note and the price row are separate nodes, so the class can show whichever applies.
 */
import { Btn, DialogPage, Field, Row, Text, view } from '#kit';
import { SecMNm } from '#s/m/sect/zongm/v/SecMNm';

export default view(SecMNm, (self) => (
  <DialogPage name="SecMNm" size={[650, 380]} gap={24}>
    <Field name="e_SName" ref={self.e_SName} size={[440, 60]} align="center" placeholder="请输入新名称" />
    <Text node={self.n_Free} role="name" text="首次改名免费" />
    <Row node={self.n_Charge}>
      <Text text="消耗" />
      <sprite ref={self.s_ItemS} size={[34, 34]} />
      <Text ref={self.la_Num} role="number" />
    </Row>
    <Btn name="BtnSure" text="确定" onTap={self.submit} />
  </DialogPage>
));
