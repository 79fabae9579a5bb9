/** The platforms that the client runs on, as the web service names them. */
export enum PlatformEnum {
  iosNative = 'ios',
  androidNative = 'android',
  h5 = 'h5',
  weGameIos = 'xyx_ios',
  weGameAndroid = 'xyx_android',
  pc = 'pc',
  mp = 'mp',
  mobileH5 = 'mobile_h5',
}
