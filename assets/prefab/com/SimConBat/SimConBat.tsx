import { Btn, Column, Paper, RoundBtn, TitlePlate, view } from '#kit';
import { SimConBat } from '#m/battle/dev/SimConBat';

export default view(SimConBat, (self) => {
  const pages = [
    ['CusCfg', '配置查询', self.b_CusCfg],
    ['CusRes', '资源预览', self.b_CusRes],
    ['CusAssist', '辅助设置', self.b_CusAssist],
    ['CusTemplate', '模板', self.b_CusTemplate],
    ['CusComBat', '测试战斗', self.b_CusComBat],
  ] as const;
  return (
    <node name="SimConBat">
      <Paper size={[340, 500]}>
        <TitlePlate text="战斗控制台" width={250} y={246} />
        <RoundBtn kind="close" node={self.b_Close} x={156} y={238} />
        <Column gap={8} y={-12}>
          {pages.map(([name, text, node]) => (
            <Btn name={`b_${name}`} node={node} tone="jade" text={text} width={260} />
          ))}
          <Btn name="b_batDebg" node={self.b_batDebg} width={260} />
        </Column>
      </Paper>
    </node>
  );
});
