import type { NodeProps } from '#engine/markup';
import {
  ArrowBtn,
  art,
  Bar,
  Btn,
  Check,
  Plate,
  Ribbon,
  RoundBtn,
  Text,
  type TextProps,
  type ToggleProps,
  tappable,
  view,
} from '#kit';
import { SmoothBar } from '#prefab/com/widgets';
import { LobFgt } from '#s/m/main/LobFgt';
import { Caption, COLUMN, Edge, edge, Medallion } from './parts';

const PLACES = [0, 1, 2];
const SKIP = { x: COLUMN.x - 8, y: -400 };
const BOARD = { size: [270, 190], x: -219, y: 304 } as const;
const placeY = (place: number) => 24 - 32 * place;

function Place({ y, name, value }: { y: number; name?: TextProps['ref']; value?: TextProps['ref'] }) {
  const letters = { role: 'light', fontSize: 18 } as const;
  return (
    <node name="item" y={y}>
      <Text name="name" ref={name} {...letters} align="left" size={[130, 26]} x={-122} />
      <Text name="val" ref={value} {...letters} align="right" size={[110, 26]} x={122} />
    </node>
  );
}

const BoardTitle = (props: TextProps) => <Text role="title" fontSize={26} size={[170, 34]} y={68} {...props} />;
const FoldArrow = (props: NodeProps) => <ArrowBtn to="left" scale={0.7} x={110} y={68} {...props} />;

/** What stays of a folded board. */
function BoardTab({ text, children, ...props }: NodeProps & { text: string }) {
  return (
    <Plate size={[44, 230]} x={-335} y={BOARD.y - 20} active={false} {...props}>
      <Text role="light" text={text} fontSize={20} lineHeight={23} width={23} y={20} />
      {children}
    </Plate>
  );
}

type AutoSkipProps = NodeProps & { text: string; toggle: ToggleProps; label: TextProps };

function AutoSkip({ text, toggle, label, ...props }: AutoSkipProps) {
  return (
    <Plate size={[230, 44]} x={SKIP.x - 166} y={SKIP.y - 6} active={false} with={[edge('bottomRight')]} {...props}>
      <Check {...toggle} x={-90} />
      <Text role="count" fontSize={18} color="#6cf08a" x={76} active={false} {...label} />
      <Text role="light" text={text} fontSize={20} align="left" x={-64} />
    </Plate>
  );
}

export default view(LobFgt, (self) => (
  <node name="LobFgt">
    <node name="display" node={self.display} active={false}>
      <node name="HP" node={self.HP} y={484} with={[edge('top')]}>
        <Bar tone="red" size={[460, 30]} x={20} label={{ fontSize: 18 }} />
        <sprite name="bossHead" ref={self.bossHead} size={[66, 66]} x={-228} y={6} />
        <sprite src={art('head-ring')} size={[72, 72]} x={-228} y={6} />
        <Text name="bossName" ref={self.bossName} role="title" fontSize={28} align="left" x={-188} y={32} />
      </node>
      <node name="Shield" node={self.Shield} y={458} with={[edge('top')]}>
        <Bar tone="blue" size={[420, 20]} x={30} label={{}} />
      </node>
      <Edge side="top">
        <node name="shieldDes" node={self.shieldDes} x={250} y={420} active={false}>
          <Caption text="护盾剩余" fontSize={18} align="right" />
          <Caption name="LabelTime" color="#8fd0ff" align="left" x={6} />
        </node>
        <Text name="n_floor" ref={self.n_floor} role="title" fontSize={30} y={370} />
        <Caption name="SL_Tip" ref={self.SL_Tip} y={334} />
        <Caption name="SL_Tip2" ref={self.SL_Tip2} y={306} />
      </Edge>
      <Edge side="topRight">
        <Caption name="boss_time" ref={self.boss_time} align="right" x={340} y={330} />
        <Caption name="actTime" ref={self.actTime} align="right" x={340} y={302} />
        <node name="star" node={self.star} x={250} y={370} active={false}>
          <SmoothBar ref={self.starProgress} tone="amber" size={[160, 22]} />
          <sprite src={art('star-on')} size={[38, 38]} x={-84} />
        </node>
      </Edge>

      <Edge side="topLeft" name="rank" node={self.rank} active={false}>
        <Plate name="rank_content" node={self.rank_content} {...BOARD}>
          <BoardTitle text="伤害排行" />
          <FoldArrow node={self.rank_btn} />
          {PLACES.map((place) => (
            <Place y={placeY(place) + 6} name={self.rank_names[place]} value={self.rank_values[place]} />
          ))}
          <Text ref={self.rank_my} role="light" fontSize={18} color="#46FF69" align="left" x={-122} y={-70} />
        </Plate>
        <BoardTab name="rankUF_nde" node={self.rankUF_nde} text="伤害排行">
          <ArrowBtn to="right" node={self.rankUF_btn} scale={0.7} y={-90} />
        </BoardTab>
      </Edge>
      <Edge side="topLeft" name="CwRank" node={self.CwRank} active={false}>
        <Plate name="rankF" {...BOARD}>
          <node name="top">
            <BoardTitle text="水晶伤害" />
            <FoldArrow name="arrow" />
          </node>
          {PLACES.map((place) => (
            <Place y={placeY(place)} />
          ))}
        </Plate>
        {tappable(<BoardTab name="rankUF" text="水晶伤害" />)}
      </Edge>
      <Edge side="topLeft" name="YMRank" node={self.YMRank} active={false}>
        <Plate name="YMRankF" node={self.YMRankF} {...BOARD} active={false}>
          <BoardTitle name="teamName" />
          <FoldArrow name="BtnArrow" />
          <RoundBtn kind="help" name="BtnHelp" scale={0.7} x={-110} y={68} />
          {PLACES.map((place) => (
            <Place y={placeY(place) + 6} name={self.YMRankName[place]} value={self.YMRankValue[place]} />
          ))}
          <Text ref={self.YMFightDesc} role="light" fontSize={17} y={-70} />
        </Plate>
        <BoardTab name="YMRankUF" node={self.YMRankUF} text="阵营排行" active>
          <ArrowBtn to="right" name="BtnArrow" scale={0.7} y={-90} />
        </BoardTab>
      </Edge>

      <Medallion
        name="btn_skip"
        node={self.btn_skip}
        icon="skip"
        text="跳过"
        {...SKIP}
        with={[edge('bottomRight')]}
        onTap={self.skip}
      />
      <AutoSkip
        name="time_jump"
        node={self.time_jump}
        text="自动跳过"
        toggle={{ ref: self.autoStop, onChange: self.onAutoSkipToggle }}
        label={{ name: 'txt_time', ref: self.lab_time }}
      />
      <AutoSkip
        name="alltime_jump"
        node={self.alltime_jump}
        y={SKIP.y + 56}
        x={SKIP.x - 68}
        text="自动跳过"
        toggle={{ ref: self.allAutoStop, onChange: self.onAutoSkipAllToggle }}
        label={{ name: 'alltxt_time', ref: self.lab_allTime }}
      />
      <Edge side="bottomRight">
        <Btn
          name="btn_allSkip"
          node={self.btn_allSkip}
          tone="jade"
          x={SKIP.x - 44}
          y={SKIP.y - 10}
          active={false}
          label={{ ref: self.lab_allSkip }}
          onTap={self.skipAll}
        />
        <Medallion
          name="btn_catch"
          node={self.btn_catch}
          icon="pet"
          text="捕捉"
          x={SKIP.x}
          y={SKIP.y + 140}
          active={false}
          onTap={self.catchPet}
        />
      </Edge>
      <Edge side="bottomLeft">
        <Medallion
          name="btnBuf"
          node={self.btnBuf}
          icon="skill"
          text="增益"
          x={-SKIP.x}
          y={SKIP.y + 140}
          active={false}
          onTap={self.showBuffs}
        />
      </Edge>
      <Edge side="bottom">
        <Caption name="l_jump" ref={self.l_jump} color="#ffe6a0" y={-364} active={false} />
      </Edge>
      <Ribbon name="n_moveF" node={self.n_moveF} tone="teal" x={-700} y={330} label={{ ref: self.l_moveF }} />
    </node>
  </node>
));
