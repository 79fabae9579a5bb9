/*
 * Lays out the page for melting equipment: a banner with the automatic-melting switch, a gains
 * button and help, then the grid for picking items, then the melt button. Picking is left to
 * PickGrid, which the EqpMelt component holds as self.pick; taps go straight to the component's
 * handlers.
 */
import { art, BIG, BigPage, Btn, Picture, Plate, Text, tappable, view } from '#kit';
import { PickGrid } from '#prefab/com/pickYield';
import { Help } from '#prefab/com/widgets';
import { EqpMelt } from '#s/m/bag/v/smelt/EqpMelt';

/**
 * The whole plate, label included, is the tap target for switchAuto, not just the box. The check
 * mark lies at the same x of -56 as the box and is bound as autoMark, so it can be shown or hidden
 * while the box stays.
 */
export default view(
  EqpMelt,
  (self) => (
    <BigPage name="EqpMelt" grows="pick" gap={10}>
      <Picture src="i/m/bag/top-melt" size={[BIG.width, 220]}>
        {tappable(
          <Plate solid name="autoMelt" size={[170, 50]} pin={{ left: 12, bottom: 12 }}>
            <sprite src={art('check-box')} x={-56} />
            <sprite name="on" node={self.autoMark} src={art('check-mark')} x={-56} />
            <Text role="light" fontSize={22} text="自动熔炼" x={20} />
          </Plate>,
          { onTap: self.switchAuto },
        )}
        <Btn
          name="autoGains"
          form="s"
          tone="jade"
          text="熔炼收益"
          width={150}
          onTap={self.showGains}
          pin={{ right: 12, bottom: 14 }}
        />
        <Help msgId={20042} pin={{ top: 6, right: 6 }} />
      </Picture>
      <PickGrid ref={self.pick} height={684} none="暂无可熔炼的装备" />
      <node name="foot" size={[BIG.width, 76]}>
        <Btn name="melt" node={self.bMelt} form="l" text="熔炼" onTap={self.melt} />
      </node>
    </BigPage>
  ),
  { BtnStrs: '普通装备,红色装备,进阶装备', dontChangeTitleByBtn: true, defultTitle: '熔炼' },
);
