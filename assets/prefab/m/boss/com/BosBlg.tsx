import type { Settings } from '#engine/markup';
import { Bar, Btn, COLOR, Column, Plate, place, Row, Text, tappable, use, view } from '#kit';
import { Edge, Medallion } from '#prefab/m/main/parts';
import { BosBlg } from '#s/m/boss/v/com/BosBlg';

const left = { role: 'light', align: 'left' } as const;

const panel = view(BosBlg, (self) => (
  <node name="BosBlg">
    <Edge side="top">
      <Plate name="clock" node={self.clock} size={[370, 34]} y={502} active={false}>
        <Row gap={10}>
          <Text ref={self.lbl_timeTip} role="light" fontSize={20} />
          <Text ref={self.lbl_time} role="count" fontSize={20} color="#7dff8a" />
        </Row>
      </Plate>
      <Plate name="boss" node={self.nde_BosHd} solid size={[524, 96]} y={432} active={false}>
        {tappable(
          <sprite name="bossHead" ref={self.spr_Head} size={[104, 104]} x={-212}>
            <sprite ref={self.face} size={[80, 80]} />
          </sprite>,
          { onTap: self.fightBoss },
        )}
        <Text ref={self.lbl_Name} role="title" fontSize={28} align="left" x={-150} y={26} />
        <Text ref={self.lbl_Lv} role="count" fontSize={20} color={COLOR.gold} align="right" x={246} y={26} />
        <Bar ref={self.spr_hp} tone="red" size={[400, 26]} x={48} y={-7} label={{ ref: self.lbl_hp }} />
        <Bar name="shield" ref={self.dunPro} tone="blue" size={[287, 16]} x={-8} y={-31} />
        <Medallion name="btn_rwd" node={self.btn_rwd} icon="prize" text="奖励" x={310} y={6} onTap={self.showRwd} />
      </Plate>
      <Column name="owner" node={self.nde_owner} anchor={[0.5, 1]} y={378} gap={4} active={false}>
        <Plate name="line" node={self.nde_own} size={[524, 80]}>
          <sprite ref={self.sp_ownHead} size={[56, 56]} x={-212} />
          <sprite ref={self.sp_ownHeadBg} size={[96, 96]} scale={0.75} x={-212} />
          <Text {...left} text="归属" color={COLOR.gold} fontSize={20} x={-168} y={16} />
          <Text {...left} name="nick" ref={self.lbl_Nick} fontSize={20} size={[196, 28]} x={-120} y={16} />
          <Bar ref={self.spr_ownHp[0]} tone="amber" size={[244, 20]} x={-46} y={-16} />
          <Bar ref={self.spr_ownHp[1]} tone="jade" size={[244, 20]} x={-46} y={-16} />
          <Text ref={self.lbl_ownHp} role="count" fontSize={16} x={-46} y={-16} />
          <sprite ref={self.lbl_ran} x={170} />
          <node name="pvp" node={self.pvpRow} x={170}>
            <Btn
              name="btn_pvp"
              node={self.btn_pvp}
              tone="red"
              width={170}
              label={{ ref: self.lbl_btnGet }}
              onTap={self.fightOwner}
            />
          </node>
          <Btn
            name="btn_givp"
            node={self.btn_givp}
            tone="paper"
            width={170}
            x={170}
            text="放弃归属"
            onTap={self.giveUp}
          />
        </Plate>
        <Plate name="teams" node={self.teams} size={[524, 72]} active={false}>
          <Text ref={self.tm_Leader} role="light" color={COLOR.gold} size={[170, 30]} x={-166} />
          <Column x={86} width={340} gap={2}>
            <Text {...left} ref={self.tm_First} fontSize={20} size={[340, 30]} />
            <Text {...left} ref={self.tm_My} fontSize={20} color="#9dff8a" size={[340, 30]} />
          </Column>
        </Plate>
      </Column>
    </Edge>
  </node>
));

export default panel;

/** The panel within a bar's own layout. It reaches down to y = 298, and with teams to 222. */
export const Ownership = ({ ref }: { ref: Settings<BosBlg>['ref'] }) => place(panel, { with: [use(BosBlg, { ref })] });
