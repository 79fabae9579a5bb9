import { BIG, Btn, Card, Column, Field, Text, view } from '#kit';
import { CfgSeach } from '#m/battle/dev/cfg/CfgSeach';

export default view(CfgSeach, (self) => {
  const searches = [
    ['宠物的技能', '宠物名称或编号', self.EB_Box1, self.btn_search1],
    ['皮肤的技能', '皮肤名称或编号', self.EB_Box2, self.btn_search2],
    ['BUFF效果', '效果名称或编号', self.EB_Box3, self.btn_search3],
    ['技能', '技能名称或编号', self.EB_Box4, self.btn_search4],
    ['BUFF', 'BUFF编号', self.EB_Box5, self.btn_search5],
  ] as const;
  return (
    <Column name="CfgSeach" size={[BIG.width, BIG.height]} gap={14}>
      {searches.map(([text, placeholder, box, button], index) => (
        <Card>
          <Text text={text} align="left" x={-304} />
          <Field name={`EB_Box${index + 1}`} ref={box} placeholder={placeholder} width={330} x={4} />
          <Btn name={`btn_search${index + 1}`} node={button} form="s" tone="jade" text="搜索" x={248} />
        </Card>
      ))}
      <Btn name="btn_search6" node={self.btn_search6} text="战斗模板" />
    </Column>
  );
});
