import { AiaCfg } from '#m/cfg/AiaCfg';
import { CommSwitch } from '#m/cfg/ComCfg';
import { MapMgr } from '#m/mgr/MapMgr';
import { RoleM } from '#m/mgr/RoleM';
import { Tool } from '#m/uts/Tool';

/** The texts of the switches of `ClientSwitch`, from its bit 1. */
export const SWITCH_TEXTS = [
  '关闭音乐',
  '关闭音效',
  '显示羽翼',
  '显示称号',
  '显示天仙',
  '显示神级',
  '显示法阵',
  '怪物法阵',
  '怪物天仙',
  '其他玩家',
  '一倍速',
  '二倍速',
  '三倍速',
];
export const SPEEDS = [0, 1, 2].map((step) => CommSwitch.Speed1 + step);

/** A switch is ticked while its bit is 0. */
export const isOn = (bit: number) => !Tool.I.getStatus4Binary(bit, RoleM.I.d.ClientSwitch);

const FASTEST_FROM_VIP = 9;

export const isUsable = (speed: number) => speed !== SPEEDS.at(-1) || RoleM.I.d.VipLevel >= FASTEST_FROM_VIP;

/** The role's switches with this speed as the one that is ticked. */
export const withSpeed = (wanted: number) =>
  SPEEDS.reduce((bits, speed) => Tool.I.getNumber4Status(speed, speed !== wanted, bits), RoleM.I.d.ClientSwitch);

/** Hands the role's switches to the map and to the fights. */
export function applySwitches(): void {
  for (let bit = 1; bit <= SWITCH_TEXTS.length; bit++) MapMgr.I.switchChange(bit, isOn(bit));
  AiaCfg.I.SPEED = 1 / (1 + Math.max(0, SPEEDS.findIndex(isOn)));
}
