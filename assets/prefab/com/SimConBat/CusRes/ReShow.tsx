import { ToggleContainer } from '#engine';
import type { NodeProps, Settings } from '#engine/markup';
import { art, BIG, Btn, Field, Grid, Plate, place, Row, Slide, Tabs, use, view } from '#kit';
import { ACTION_TABS, ResShow } from '#m/act/viewer/ResShow';

const KINDS = ['角色', '宠物', '天仙', '仙童', '战神', '偃甲', '英雄', '异兽'];
const TABS = ['站立', '奔跑', '攻击', '收起', '清空'];
const BOXES = ['形象', '坐骑', '翅膀', '武器', '法宝', '道袍', '附件'];
/** By facing, from -1. */
const FACINGS = ['展示', '上', '右上', '右', '右下', '下', '左下', '左', '左上'];

type ChoiceProps = NodeProps & { texts: string[]; group: Settings<ToggleContainer> };

function Choice({ texts, group, ...props }: ChoiceProps) {
  const tabWidth = Math.min(120, Math.floor(BIG.width / texts.length) - 3);
  return place(<Tabs texts={texts} tabWidth={tabWidth} gap={3} {...props} />, { with: [use(ToggleContainer, group)] });
}

export default view(ResShow, (self) => {
  const boxes = [self.EB_Box1, self.EB_Box2, self.EB_Box3, self.EB_Box4, self.EB_Box5, self.EB_Box6, self.EB_Box7];
  const facingGroups = [self.togCon3, self.togCon4, self.togCon5];
  return (
    <node name="ReShow" size={[BIG.width, BIG.height]}>
      <Choice name="togCon1" texts={KINDS} group={{ ref: self.togCon1, checkEvent: self.onKind }} y={480} />
      <Grid name="ids" size={[BIG.width - 16, 116]} y={382}>
        {BOXES.map((text, index) => (
          <Field
            name={`EB_Box${index + 1}`}
            ref={boxes[index]}
            placeholder={`${text}编号`}
            width={204}
            box={{ numeric: true }}
          />
        ))}
      </Grid>
      <Btn name="btn_Show" text="生成" onTap={self.build} y={282} />
      <Plate solid size={[BIG.width - 16, 500]} y={-12}>
        <sprite src={art('pedestal')} y={-150} />
        <node name="N_Ani" node={self.N_Ani} y={-140} />
      </Plate>
      <Row gap={28} y={-302}>
        <Slide name="S_Scale" ref={self.S_Scale} width={440} />
        <Field name="EB_Box8" ref={self.EB_Box8} width={120} align="center" />
      </Row>
      <Choice name="togCon2" texts={TABS} group={{ ref: self.togCon2, checkEvent: self.onTab }} y={-370} />
      {ACTION_TABS.map(({ facings }, index) => (
        <Choice
          name={`togCon${index + 3}`}
          texts={facings.map((facing) => FACINGS[facing + 1])}
          group={{ ref: facingGroups[index], checkEvent: self.onFacing }}
          y={-432}
        />
      ))}
    </node>
  );
});
