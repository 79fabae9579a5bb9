/*
 * Builds the page of the points race: the top three on a picture, a row of icon buttons, a strip
 * with the player's own numbers and the controls for matching. The view only places things and
 * ties them to fields of ZSJFPan. Taps go straight to that class's methods, and texts and
 * countdowns are filled through the refs.
 */
import { BigPage, Btn, Check, Picture, Plate, Row, Text, view } from '#kit';
import { Countdown, Help } from '#prefab/com/widgets';
import { part } from '#prefab/m/arena/parts';
import { IconBtn } from '#prefab/m/sect/com/famParts';
import { ZSZZ_RULES } from '#s/m/newAct/zszz/ids';
import { ZSJFPan } from '#s/m/newAct/zszz/v/ZSJFPan';
import { ZSTopIt } from '#s/m/newAct/zszz/v/ZSTopIt';
import top from './com/ZSTopIt';

/**
 * Indexed like NodeRank: entry 0 stands in the middle and 80 higher than the two beside it.
 */
const PLACES = [
  { x: 0, y: 40 },
  { x: -212, y: -40 },
  { x: 212, y: -40 },
];
/**
 * Common start of the icon paths; 'zones' gives i/m/newAct/zszz/icon_zones.
 */
const ICONS = 'i/m/newAct/zszz/icon_';

/**
 * LabAutoT starts inactive, so self has to activate it before its text can be seen. The three
 * numbers sit at 210 * (at - 1), that is -210, 0 and 210. Their pairs need 'as const', or text and
 * ref would each get the union of both types.
 */
export default view(ZSJFPan, (self) => (
  <BigPage name="ZSJFPan" grows="picture" gap={12}>
    <Picture src="i/m/newAct/zszz/race" size={[652, 600]}>
      {PLACES.map((place, at) => part(top, ZSTopIt, self.NodeRank[at], place))}
      <node pin={{ top: 0 }}>
        <Help msgId={ZSZZ_RULES.race} x={290} y={-36} />
        <Plate solid size={[340, 44]} y={-36}>
          <Row gap={2}>
            <Text ref={self.LabLeft} role="light" />
            <Countdown ref={self.LabLeftT} role="count" timeFm="H:i:s" />
          </Row>
        </Plate>
      </node>
    </Picture>
    <Row gap={6}>
      <IconBtn name="BtnArea" src={`${ICONS}zones`} text="战区" onTap={self.openZones} />
      <IconBtn name="BtnRank" src={`${ICONS}ranking`} text="排行" onTap={self.openRanking} />
      <IconBtn name="BtnPrize" node={self.BtnPrize} src={`${ICONS}targets`} text="参与奖励" onTap={self.openTargets} />
      <IconBtn name="BtnPreview" src={`${ICONS}prizes`} text="奖励预览" onTap={self.openPrizes} />
      <IconBtn name="BtnReport" src={`${ICONS}reports`} text="战报" onTap={self.openReports} />
      <IconBtn name="BtnBag" src={`${ICONS}shop`} text="诸神商店" onTap={self.openShop} />
    </Row>
    <Plate solid size={[652, 116]}>
      {(
        [
          ['我的排名', self.LabMyRank],
          ['我的积分', self.LabScore],
          ['今日剩余匹配', self.LabMatch],
        ] as const
      ).map(([text, ref], at) => (
        <node x={210 * (at - 1)}>
          <Text role="light" text={text} y={22} />
          <Text ref={ref} role="count" fontSize={30} y={-20} />
        </node>
      ))}
    </Plate>
    <Btn name="BtnMatch" node={self.BtnMatch} form="l" text="开始匹配" onTap={self.match} />
    <Row gap={12} height={48}>
      <Check name="TogMatch" ref={self.TogMatch} text="自动匹配" onChange={self.onTogMatch} />
      <Text ref={self.LabAutoT} role="number" active={false} />
    </Row>
  </BigPage>
));
