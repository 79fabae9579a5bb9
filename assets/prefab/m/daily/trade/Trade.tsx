/*
 * Lays out the trade page, a map of stations and roads above a foot of fixed height. Roads,
 * stations and the map's size come from the `tradeRoads` data, so the drawing follows that table.
 * Two components share the page: TradeMap drives the map window, and Trade drives the run counter
 * laid over it and the foot. The foot shows either the tickets for sale or the card of the current
 * run, which starts hidden.
 */
import { Mask } from '#engine';
import type { NodeProps } from '#engine/markup';
import { art, Bar, Btn, Card, Cell, Heading, Plate, Scroll, Text, use, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Countdown, Help } from '#prefab/com/widgets';
import { ROADS, STATIONS, TRADE_MAP, waypointsOf } from '#s/m/daily/tradeRoads';
import { Trade } from '#s/m/daily/v/trade/Trade';
import { TradeMap } from '#s/m/daily/v/trade/TradeMap';
import { Price, SubPage } from '../parts';

/**
 * Folder of the page's pictures, ending in a slash because file names are appended directly.
 */
const PICTURES = 'i/m/daily/trade/';
/** Below the map, so that the count and the button cover no station. */
const FOOT = 70;

/**
 * Wraps the map in its own TradeMap view; the children come from the Trade view and stay bound to
 * that component. They are placed last, so they draw over the map and its frame.
 */
function MapWindow({ children }: Pick<NodeProps, 'children'>) {
  // The mask's size agrees with its pins: 652 - 7 = 645 wide, and 540 - 3.5 - 73.5 = 463 high,
  // which is 533 - FOOT. Inside the map, order sets the layers: roads, then the moving dot's node,
  // then stations, then the mark for reached ones. Roads start hidden and are named by their ends,
  // so the pair 1 and 2 would give `Road1_2`. `mSelf` is a sibling of the map and not its child,
  // so moving the map does not carry the caravan along.
  return view(TradeMap, (self) => (
    <node name="TradeMap" size={[652, 540]}>
      <node
        name="NodeMask"
        node={self.NodeMask}
        size={[645, 533 - FOOT]}
        pin={{ left: 3.5, right: 3.5, top: 3.5, bottom: 3.5 + FOOT }}
        with={[use(Mask)]}
      >
        <sprite name="map" node={self.map} src={`${PICTURES}map`} size={[TRADE_MAP.width, TRADE_MAP.height]}>
          {ROADS.map(([a, b]) => (
            <node name={`Road${a}_${b}`} active={false}>
              {waypointsOf(a, b).map((point) => (
                <sprite src={art('badge-dot')} size={[12, 12]} {...point} />
              ))}
            </node>
          ))}
          <node name="dot" node={self.dot} />
          {STATIONS.map(({ id, name, x, y }) => (
            <node name={`Node${id}`} x={x} y={y}>
              <sprite src={`${PICTURES}station`} y={34} />
              <Plate size={[96, 32]} y={-42}>
                <Text role="light" text={name} />
              </Plate>
            </node>
          ))}
          <node name="SpriteOver" node={self.SpriteOver}>
            <sprite src={`${PICTURES}reached`} x={46} y={56} />
          </node>
        </sprite>
        <node name="mSelf" node={self.mSelf}>
          <sprite name="IconAni" node={self.IconAni} src={`${PICTURES}caravan`} y={12} />
        </node>
      </node>
      <Card name="below" size={[645, FOOT]} pin={{ left: 3.5, right: 3.5, bottom: 3.5 }} />
      <sprite src={art('frame-art')} pin="parent" />
      <Btn
        name="BtnOneKey"
        node={self.BtnOneKey}
        tone="jade"
        text="一键完成"
        x={224}
        pin={{ bottom: 10 }}
        onTap={self.askOneKey}
      />
      {children}
    </node>
  ));
}

/**
 * `grows` names the node inside MapWindow, so that name must stay the same there. The single
 * ticket is the pattern for the scroll's content; its `buy` button has no handler here. In the run
 * card some parts share a spot and are bound separately: 货物已售罄 lies where the wares scroll, and
 * the hint, 继续跑商 and 领取奖励 all sit at y -140, so the component has to choose which to show.
 */
export default view(Trade, (self) => (
  <node name="Trade">
    <SubPage grows="TradeMap" most={300}>
      <MapWindow>
        <Plate size={[180, 36]} x={-224} pin={{ bottom: 20 }}>
          <Text ref={self.runsLeft} role="light" />
        </Plate>
        <Help msgId={105_501} x={290} pin={{ top: 2 }} />
      </MapWindow>
      <node name="foot" size={[652, 386]}>
        <Scroll horizontal name="tickets" node={self.tickets} content={self.cards} size={[652, 386]} padding={0}>
          <Card name="ticket" size={[212, 386]}>
            <Text name="name" role="heading" y={162} />
            <sprite name="icon" y={98} />
            <Text name="gold" fontSize={20} lineHeight={27} y={22} />
            <ItemRow side={72} y={-50} />
            <Price y={-108} />
            <Btn name="buy" text="购买" y={-154} scale={0.9} />
          </Card>
        </Scroll>
        <Card name="run" node={self.run} height={386} active={false}>
          <Text ref={self.doing} role="heading" fontSize={32} align="left" x={-300} y={154} />
          <Countdown ref={self.timeLeft} fontSize={26} timeFm="i:s" endLb="00:00" align="left" x={-186} y={154} />
          <Text ref={self.note} align="right" x={300} y={154} />
          <Text text="商金" align="left" x={-300} y={102} />
          <Bar ref={self.goldBar} tone="amber" label={{ ref: self.gold }} size={[540, 28]} x={30} y={102} />
          <Heading text="货物" line={110} x={-140} y={52} />
          <Scroll horizontal content={self.wares} size={[288, 134]} gap={14} x={-140} y={-14}>
            <Cell quality={2} side={84}>
              <Text name="name" role="caption" y={-58} />
            </Cell>
          </Scroll>
          <Text node={self.noWares} role="caption" fontSize={22} text="货物已售罄" x={-140} y={-14} />
          <Heading text="奖励" line={70} x={186} y={52} />
          <ItemRow node={self.prize} side={84} x={186} y={-14} />
          <Text node={self.hint} role="caption" text="商金达到目标后，商队自动返程" y={-140} />
          <Btn name="goOn" node={self.btnGoOn} form="l" width={300} text="继续跑商" y={-140} onTap={self.goOn} />
          <Btn name="claim" node={self.btnClaim} form="l" width={300} text="领取奖励" y={-140} onTap={self.claim} />
        </Card>
      </node>
    </SubPage>
  </node>
));
