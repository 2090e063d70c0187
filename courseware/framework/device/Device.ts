/**
 * Sorts browsers into a fixed set of symbols. `Symbol.for` returns the same symbol for the same
 * text everywhere, so results can be compared with `===`.
 */
const deviceType = {
  ios: Symbol.for('ios'),
  android: Symbol.for('android'),
  win: Symbol.for('win'),
  mac: Symbol.for('mac'),
  wechat: Symbol.for('wechat'),
  unknow: Symbol.for('unknow'),
} as const;

export const Device = {
  deviceType,

  /** One of the types above, by what the browser says of itself. */
  checkPlatform({ userAgent, platform }: Pick<Navigator, 'userAgent' | 'platform'> = navigator): symbol {
    // The user agent goes before the platform: "some ios app" on MacIntel is `ios`, not `mac`.
    if (/iPhone|iPad|iPod|iOS/i.test(userAgent)) return deviceType.ios;
    if (/Android/i.test(userAgent)) return deviceType.android;
    if (/^(Mac68K|MacPPC|Macintosh|MacIntel)$/.test(platform)) return deviceType.mac;
    if (/^(Win32|Windows)$/.test(platform)) return deviceType.win;
    return deviceType.unknow;
  },
};
