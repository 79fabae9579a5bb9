/** Maps that the code treats specially. */
export enum MapID {
  WBos = 2004,
  SSSLT = 2104,
  FuBenFJ = 2321,
  FuBenFJ_1 = 2322,
  Extrem_1 = 2331,
  Extrem_2 = 2332,
  Extrem_3 = 2333,
  zooBat = 2341,
  zooKFBat = 2342,
  TCBat = 2410,
  TXQY = 2501,
  ExmChl = 2400,
  TTBoss = 2611,
  ShenYuGQ = 3000,
  ShenYuTG = 3001,
  ShenYu = 3002,
  SYDT = 3003,
  YJYM = 2701,
}

/** The `InstanceType` of a map row. */
export enum MapType {
  Default = 0,
  DRBOSS = 7,
  JJBOSS = 8,
  BOSHOME = 9,
  TOWWE = 11,
  XSBOSS = 12,
  SLFB = 20,
  JXSC = 23,
  LSY = 24,
  XYCM = 26,
  TXQY = 28,
  ZVTJ = 30,
  XSD = 31,
  KFLSY = 33,
  SYFB = 40,
  SYMAP = 41,
  SYDT = 42,
  YJYM = 43,
}

/** The `MapType` of a map row: field map (auto-walk and field fights run only there), instance, divine domain. */
export enum MapSceneType {
  YW = 1,
  FB = 2,
  SY = 3,
}
