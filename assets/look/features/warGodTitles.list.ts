/** What the ten levels of the war gods' lines are called. */
export const WAR_GOD_RANKS = ['初醒', '凝神', '披甲', '执锐', '破军', '镇岳', '撼天', '无双', '不灭', '至尊'];
export const WAR_MOUNT_RANKS = ['初驯', '负甲', '驰野', '陷阵', '踏焰', '追电', '裂石', '蹈海', '凌云', '啸天'];
export const GOD_CLASSES = [
  ...['巡天神卫', '执戟神士', '荡魔神尉', '镇岳神将', '伏龙神帅'],
  ...['九曜星君', '通明天王', '显圣真君', '太乙神尊', '无极神帝'],
];
