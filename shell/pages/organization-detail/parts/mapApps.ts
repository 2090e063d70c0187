/*
 * Offers the map apps that can show a place, and builds the link that opens each of them. The
 * platform decides on the list: Android's is cut down to the installed apps, while on iOS both
 * entries stay and `open` has to tell by its result whether the app was there. The links differ in
 * scheme and in the names of their parameters, so each entry builds its own from the same target.
 */
import { device } from '#device';
import { address as withQuery } from '#shell/page';

interface Target {
  longitude: number;
  latitude: number;
  address: string;
}

interface MapApp {
  name: string;
  /** Shows the place. False when the app is missing. */
  open: (target: Target) => Promise<boolean>;
}

const source = 'xingya';
const label = '星芽学校';
const baidu = 'baidumap://map/marker';
/**
 * Latitude comes first here, the reverse of the "longitude,latitude" text that `placeOf` reads.
 */
const at = ({ latitude, longitude }: Target) => `${latitude},${longitude}`;
const open = (link: string) => device.links.openApp(link);

const onIos: MapApp[] = [
  {
    name: '百度地图',
    open: (target) => open(withQuery(baidu, { location: at(target), title: label, content: label })),
  },
  {
    name: '高德地图',
    open: ({ latitude, longitude, address }) =>
      open(
        withQuery('iosamap://path', {
          sourceApplication: 'applicationName',
          sid: 'BGVIS1',
          did: 'BGVIS2',
          dlat: latitude,
          dlon: longitude,
          dname: address,
          dev: 0,
          t: 0,
        }),
      ),
  },
];

/**
 * `pname` and `scheme` are there for `hasApp`, which gets the whole entry.
 */
const onAndroid: (MapApp & { pname: string; scheme: string })[] = [
  {
    name: '百度地图',
    pname: 'com.baidu.BaiduMap',
    scheme: 'baidumap://',
    open: (target) => open(withQuery(baidu, { location: at(target), title: target.address, src: source })),
  },
  {
    name: '高德地图',
    pname: 'com.autonavi.minimap',
    scheme: 'androidamap://',
    open: ({ latitude, longitude, address }) =>
      open(
        withQuery('androidamap://viewMap', {
          sourceApplication: source,
          poiname: address,
          lat: latitude,
          lon: longitude,
          dev: 0,
        }),
      ),
  },
];

/** The map apps to choose from. An iPhone doesn't tell which ones it has. */
export const mapApps = (): MapApp[] =>
  device.app.info.platform === 'ios' ? onIos : onAndroid.filter((app) => device.links.hasApp(app));
