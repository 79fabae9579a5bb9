import type { Slot } from '#engine/markup';
import { ArrowBtn, BIG, BigPage, Btn, Card, Picture, Plate, place, Row, Text, tappable, VirtualList, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Edge, Stand } from '#prefab/com/skinParts';
import { Power } from '#prefab/com/widgets';
import { ButtonBadge } from '#prefab/m/grade/marks';
import { FairyP } from '#s/m/fairy/v/window/FairyP';
import { FairyUnlock } from '#s/m/fairy/v/window/FairyUnlock';
import Head from './com/FayItm';
import { BELOW, STAGE, TALLER } from './com/parts';

function Unlock({ ref }: { ref: Slot<FairyUnlock> }) {
  return view(
    FairyUnlock,
    (self) => (
      <Card name="nde_noAct" height={184} y={-149}>
        <ItemCell name="nde_prop" ref={self.nde_prop} side={104} x={-240} />
        <Text name="lbl_nName" ref={self.lbl_nName} role="name" fontSize={25} align="left" x={-168} y={34} />
        <Text name="lbl_nNum" ref={self.lbl_nNum} role="count" fontSize={23} align="right" x={-192} y={-34} />
        <Text text="拥有：" align="left" x={-168} y={-2} />
        <Text name="lbl_uNum" ref={self.lbl_uNum} role="number" fontSize={23} align="left" x={-100} y={-2} />
        <Btn name="btn_active" node={self.btn_active} form="l" width={200} text="激活" onTap={self.activate} x={200}>
          <ButtonBadge on={200} />
        </Btn>
        <node name="sources" node={self.sources} x={200}>
          <Text role="heading" text="获取途径" y={24} />
          <Row name="nde_src" node={self.nde_src} height={34} gap={16} y={-20} />
        </node>
      </Card>
    ),
    { ref },
  );
}

export default view(
  FairyP,
  (self) => (
    <node name="FairyP">
      <BigPage name="nde_Fairy" node={self.nde_Fairy} grows="picture" most={TALLER} gap={8}>
        <Picture src="i/m/fairy/top" height={STAGE}>
          <Stand y={-140}>
            <node name="node_circle" node={self.node_circle} />
            <node name="nde_liHui" node={self.nde_liHui} scale={1.1} />
            <node name="node_trump" node={self.node_trump} x={-130} y={210} scale={0.45} />
            <node name="effect" node={self.effect} y={130} scale={1.5} />
          </Stand>
          <Edge side="top" height={STAGE}>
            <Plate solid size={[190, 48]} y={213}>
              <Text name="fairyName" ref={self.fairyName} role="name" fontSize={28} />
            </Plate>
            {tappable(
              <Plate solid name="btn_sTFgtV" size={[204, 64]} x={-210} y={205}>
                <Text ref={self.lbl_sTFgtV} role="light" fontSize={19} color="#ffd877" size={[188, 26]} y={13} />
                <Text ref={self.lbl_aTNum} role="light" fontSize={19} y={-13} />
              </Plate>,
              { onTap: self.showTotals },
            )}
          </Edge>
          <Edge side="bottom" height={STAGE}>
            <Power ref={self.power} y={-216} />
          </Edge>
        </Picture>
        <node name="below" size={[BIG.width, BELOW]}>
          <Card deep height={150} y={166}>
            <VirtualList
              name="srl_head"
              horizontal
              ref={self.srl_head}
              render={self.renderHead}
              item={<node size={[104, 132]}>{place(Head, { y: 12 })}</node>}
              size={[568, 134]}
              gap={10}
            />
            <ArrowBtn name="btn_left" to="left" onTap={self.pageLeft} x={-308} y={12} />
            <ArrowBtn name="btn_right" to="right" onTap={self.pageRight} x={308} y={12} />
          </Card>
          <Unlock ref={self.nde_noAct} />
        </node>
      </BigPage>
    </node>
  ),
  { BtnStrs: '升级,升星,合体,升仙,仙阶,法器' },
);
