import { prefab } from '#engine/markup';
import { art, Btn, Check, COLOR, Picture, Plate, RoundBtn, Row, Text, VirtualList, view } from '#kit';
import { Help } from '#prefab/com/widgets';
import { Medal } from '#prefab/m/guanKa/GuanKa';
import { AREA_RULES } from '#s/m/boss/bosAre/ids';
import { BosAre } from '#s/m/boss/v/bosAre/BosAre';
import { BossName, Dais, RewardCard } from '../com/stage';
import { SubPage } from '../parts';
import layer from './com/BsArLy';

const SLOTS = [-171, -57, 57, 171];

export default view(
  BosAre,
  (self) => (
    <node name="BosAre">
      <SubPage grows="layer/picture">
        <Row name="types" node={self.cnt1} height={124} gap={10} />
        <node name="layer" size={[652, 470]}>
          <VirtualList
            ref={self.left_scroll_list}
            render={self.renderLayer}
            item={layer}
            size={[164, 470]}
            gap={10}
            x={-244}
          />
          <Picture src="i/m/boss/bosAre/top" size={[476, 470]} x={88}>
            <node name="sky" height={470} pin={{ top: 0 }}>
              <BossName ref={self.layerName} fontSize={36} x={-218} y={196} />
              <Help msgId={AREA_RULES} x={200} y={196} />
            </node>
            <node name="ground" height={470} pin={{ bottom: 0 }}>
              <Dais figure={self.figure} y={-34} scale={0.82} />
              {SLOTS.map((x, place) => (
                <node name={`boss${place}`} x={x} y={-158}>
                  <sprite src={art('medal-red')} size={[88, 88]} y={10} />
                  <sprite ref={self.bossSpArr[place]} size={[70, 70]} y={10} />
                  <sprite src={art('field')} size={[108, 32]} y={-46} />
                  <Text ref={self.bossLabArr[place]} role="number" fontSize={19} y={-46} />
                </node>
              ))}
            </node>
          </Picture>
        </node>
        <Plate solid size={[652, 36]}>
          <Text ref={self.tipLab} role="light" color={COLOR.gold} />
        </Plate>
        <RewardCard title="掉落奖励" cells={self.rwdBox} />
        <Row height={44} gap={6}>
          <Text name="power" ref={self.YLDLab} role="name" color={COLOR.text} />
          <RoundBtn name="btnAdd" kind="plus" onTap={self.addPower} />
          <Text ref={self.YLDTip} role="caption" />
        </Row>
        <node name="foot" size={[652, 96]}>
          <Medal
            name="incomeBtn"
            node={self.incomeBtn}
            icon="bag"
            text="收益仓库"
            x={-250}
            y={8}
            onTap={self.askWarehouse}
          />
          <Btn name="btnGo" form="l" text="前往挑战" onTap={self.go} />
          <Check name="autoTog" ref={self.autoTog} text="自动补充" x={236} onChange={self.uptAutoAdd} />
        </node>
      </SubPage>
    </node>
  ),
  { cell: prefab('p/com/prop/BosRwd'), typeItem: prefab('p/m/boss/bosAre/com/BosAIn') },
);
