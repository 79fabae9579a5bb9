/*
 * Lays out the page for bosses fought by many players: a strip of boss heads, the boss on its
 * stage with the ranking and last owner below it, two cards of rewards, the tries left and the
 * foot with the fight button. The BosMul component fills the heads through uptBos and the rest
 * through refs. Reward cells aren't drawn here: the two reward rows start empty, and the cell
 * prefab is passed to the component as a setting.
 */
import { prefab } from '#engine/markup';
import { Badge, Btn, Card, Check, COLOR, Picture, Plate, Rich, RoundBtn, Row, Text, tappable, view } from '#kit';
import { Help } from '#prefab/com/widgets';
import { BossText } from '#s/m/boss/ids';
import { BosMul } from '#s/m/boss/v/multi/BosMul';
import head from './com/BossHd';
import { BossName, Dais } from './com/stage';
import { StripOf } from './com/strip';
import { SubPage } from './parts';

/**
 * Ground and sky are pinned to opposite edges of the picture, which is the part that grows, so the
 * boss keeps to the bottom and the name to the top. The two tap areas on the lower plate must not
 * overlap: labRk runs from -305 to -15 and ownerN from -10 to 310. The help panel starts inactive
 * and comes after the cards it partly covers; its own tap and the help button both call flipHelp,
 * so either can close it. The plate around esceT and the state mark also start inactive.
 */
export default view(
  BosMul,
  (self) => (
    <node name="BosMul">
      <SubPage grows="picture">
        <StripOf ref={self.strip} render={self.uptBos} item={head} itemSize={[120, 140]} />
        <Picture src="i/m/boss/multi" height={390}>
          <node name="ground" height={390} pin={{ bottom: 0 }}>
            <Dais figure={self.figure} y={-96} />
            <Plate solid size={[632, 46]} y={-164}>
              {tappable(
                <node name="labRk" size={[290, 46]} x={-160}>
                  <Rich ref={self.labRk} />
                </node>,
                { onTap: self.showRanking },
              )}
              {tappable(
                <node name="ownerN" size={[320, 46]} x={150}>
                  <Text role="light" text="上次归属" fontSize={20} x={-110} />
                  <Text ref={self.ownerN} role="light" color={COLOR.gold} align="left" size={[212, 30]} x={-60} />
                </node>,
                { onTap: self.showOwner },
              )}
            </Plate>
          </node>
          <node name="sky" height={390} pin={{ top: 0 }}>
            <BossName ref={self.bossName} x={-304} y={152} />
            <Plate size={[200, 36]} x={-206} y={102} active={false}>
              <Text name="esceT" ref={self.esceT} role="light" fontSize={20} color={COLOR.gold} />
            </Plate>
            <sprite name="state" ref={self.stateMark} x={226} y={70} active={false} />
            <Help name="tipBtn" msgId={BossText.multiRules} x={288} y={156} />
          </node>
        </Picture>
        <node name="rewards" size={[652, 156]}>
          <Card size={[322, 156]} x={-165}>
            <Text role="heading" text="归属奖励" fontSize={26} y={52} />
            <RoundBtn name="btn_help" kind="help" x={88} y={52} scale={0.8} onTap={self.flipHelp} />
            <Row node={self.ownerRewards} y={-20} gap={12} />
          </Card>
          <Card deep size={[322, 156]} x={165}>
            <Text role="heading" text="掉落奖励" fontSize={26} y={52} />
            <Row node={self.dropRewards} y={-20} gap={12} />
          </Card>
          {tappable(
            <Plate name="nde_help" node={self.nde_help} solid size={[320, 84]} x={-160} y={124} active={false}>
              <Text ref={self.lbl_help} role="light" width={296} />
            </Plate>,
            { onTap: self.flipHelp },
          )}
        </node>
        <node name="times" size={[652, 88]}>
          <Row y={18} gap={4}>
            <Text ref={self.times} role="name" color={COLOR.text} />
            <RoundBtn name="addBtn" kind="plus" onTap={self.addTimes} />
          </Row>
          <Row y={-28} gap={2}>
            <Text ref={self.reseT} role="number" fontSize={20} color={COLOR.greenInk} />
            <Rich ref={self.reseD} fontSize={20} />
          </Row>
        </node>
        <node name="foot" size={[652, 100]}>
          <Check name="refTge" ref={self.refTge} text="刷新提醒" x={-236} onChange={self.remind} />
          <Btn name="fgtBtn" node={self.fgtBtn} form="l" text="前往挑战" onTap={self.fight}>
            <Badge node={self.redDot_node} x={104} y={28} />
          </Btn>
          <Check name="fgtTge" ref={self.fgtTge} text="自动挑战" x={236} onChange={self.switchAuto} />
        </node>
      </SubPage>
    </node>
  ),
  { cell: prefab('p/com/prop/BosRwd') },
);
