import { art, Badge, BigPage, Btn, Card, COLOR, Column, Row, Tabs, Text, tappable, VirtualList, view } from '#kit';
import { Tree } from '#prefab/com/foldTree';
import { Help, Power } from '#prefab/com/widgets';
import { TitItm } from '#s/m/role/title/v/TitItm';
import { Title } from '#s/m/role/title/v/Title';
import { Sheet, StarRow } from './parts';

const LEFT = 236;
const RIGHT = 406;
const CELL = [212, 62] as const;
const RULES = 20357;

const worn = { src: 'i/m/title/worn', active: false };

const leaf = (
  <node size={CELL}>
    <sprite name="off" src="i/m/title/img_chenghaodi1" size={CELL} />
    <sprite name="on" src="i/m/title/img_chenghaodi2" size={CELL} />
    <sprite name="SpriteTitle" scale={0.92} />
    <sprite name="SpriteDress" {...worn} x={-90} y={16} />
  </node>
);

const row = view(TitItm, (self) =>
  tappable(
    <Card size={[212, 136]}>
      <sprite name="chosen" node={self.nde_sel} src={art('cell-chosen')} size={[204, 128]} />
      <sprite name="title" node={self.sp_title} y={36} />
      <sprite name="quality" ref={self.sp_qua} x={-80} y={-14} scale={0.6} />
      <StarRow node={self.nde_sCnt} side={22} x={34} y={-8} />
      <Text name="tip" ref={self.lbl_tip} role="caption" align="right" x={94} y={-8} />
      <Text name="state" ref={self.lbl_noAct} fontSize={20} align="right" x={94} y={-8} />
      <sprite src="i/com/attr/power" size={[22, 22]} x={-84} y={-44} />
      <Text
        name="power"
        ref={self.lbl_fgtV}
        role="number"
        fontSize={18}
        color={COLOR.text}
        align="left"
        x={-70}
        y={-44}
      />
      <Text
        name="time"
        ref={self.lbl_time}
        role="caption"
        fontSize={16}
        size={[126, 24]}
        align="right"
        x={98}
        y={-44}
      />
      <sprite name="worn" node={self.nde_dre} {...worn} x={-88} y={52} />
      <Badge node={self.redDot} x={92} y={54} />
    </Card>,
    { onTap: self.choose },
  ),
);

const SIDE = { size: [LEFT, 944], x: (LEFT - 652) / 2, pin: { top: 56, bottom: 0 } } as const;

export default view(Title, (self) => (
  <BigPage name="Title" grows="both/details/sheet/picture" most={320}>
    <node name="both" size={[652, 1000]}>
      <Tabs texts={['分类', '全部']} tabWidth={114} x={SIDE.x} pin={{ top: 0 }} onChange={self.switchView} />
      <Tree ref={self.tree} leaf={leaf} {...SIDE} />
      <VirtualList
        ref={self.list}
        render={self.renderTitle}
        item={row}
        inset={8}
        ground={<Card deep />}
        active={false}
        {...SIDE}
      />
      <Column name="details" size={[RIGHT, 1000]} x={(652 - RIGHT) / 2} gap={10}>
        <Sheet ref={self.sheet} width={RIGHT} stage={610}>
          <Power ref={self.nde_topFv} x={-24} pin={{ top: 14 }} scale={0.92} />
          <Help msgId={RULES} x={168} pin={{ top: 7 }} />
        </Sheet>
        <node name="foot" size={[RIGHT, 200]}>
          <Row gap={16} y={6}>
            <Btn
              name="btn_adorn"
              node={self.btn_adorn}
              form="l"
              width={180}
              tone="jade"
              text="佩戴"
              label={{ ref: self.lbl_adorn }}
              onTap={self.adorn}
            />
            <Btn
              name="btn_act"
              node={self.btn_act}
              form="l"
              width={180}
              text="激活"
              label={{ ref: self.lbl_act }}
              onTap={self.raise}
            />
            <sprite name="noActive" node={self.noActive} src="i/com/b/img_weijihuo" />
            <Text name="lab_max" node={self.lab_max} role="heading" color={COLOR.red} text="已满级" />
          </Row>
          <Btn name="btn_ZS" node={self.btn_ZS} form="s" tone="paper" text="展示" y={-68} onTap={self.showInChat} />
        </node>
      </Column>
    </node>
  </BigPage>
));
