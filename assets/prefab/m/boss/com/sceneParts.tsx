import type { Bindings, Settings } from '#engine/markup';
import { Check, COLOR, Line, Plate, place, RoundBtn, Text, use, VirtualList, view } from '#kit';
import { ENTRY_SIZE, FoldButton, UnfoldButton } from '#prefab/com/scence/parts';
import dealer from '#prefab/m/com/HmRnIt';
import { Edge, Medallion } from '#prefab/m/main/parts';
import { SidePanel } from '#s/m/boss/v/rows/SidePanel';
import type { StaminaBar } from '#s/m/boss/v/stamina/StaminaBar';
import boss from './BosCha';

const list = { size: [ENTRY_SIZE[0], 372], gap: 3, y: -26 } as const;
const ROW_Y = -312;

const panel = view(SidePanel, (self) => (
  <node name="panel" x={-228} y={-30}>
    <Plate name="nde_leftUF" node={self.nde_leftUF} solid size={[256, 436]}>
      <Text ref={self.lbl_UF} role="title" fontSize={27} size={[150, 36]} y={190} />
      <FoldButton x={102} y={190} onTap={self.flip} />
      <Line width={236} y={166} />
      <VirtualList {...list} name="ranks" ref={self.ranks} render={self.renderDealer} item={dealer} />
      <VirtualList {...list} name="bosses" ref={self.bosses} render={self.renderBoss} item={boss} gap={0} />
    </Plate>
    <UnfoldButton node={self.nde_leftF} x={-102} y={127} title={{ ref: self.lbl_F }} onTap={self.flip} />
  </node>
));

export function LeftPanel({ ref }: { ref: Settings<SidePanel>['ref'] }) {
  return <Edge side="topLeft">{place(panel, { with: [use(SidePanel, { ref })] })}</Edge>;
}

/** The stamina row, the warehouse, the boss list and the layer of flying rewards. */
export function StaminaPieces({ self }: { self: Bindings<StaminaBar> }) {
  return (
    <node name="stamina">
      <Edge side="bottomLeft">
        <Plate solid size={[360, 56]} x={-176} y={-286}>
          <Text role="light" text="体力" x={-144} />
          <Text name="labLeft" ref={self.labLeft} role="count" fontSize={24} color={COLOR.gold} x={-90} />
          <RoundBtn name="buyAdd" kind="plus" x={-34} onTap={self.buyAdd} />
          <Check name="togBuy" ref={self.togBuy} text="自动使用" color={COLOR.light} x={92} onChange={self.onAuto} />
        </Plate>
      </Edge>
      <Edge side="bottomRight">
        <Medallion name="btn_BList" icon="boss" text="首领列表" x={104} y={ROW_Y} onTap={self.showBossList} />
        <Medallion
          name="btn_Cur"
          node={self.btn_Cur}
          icon="bag"
          text="收益仓库"
          x={206}
          y={ROW_Y}
          onTap={self.openWarehouse}
        />
      </Edge>
      <node name="nde_award" node={self.nde_award} />
    </node>
  );
}
