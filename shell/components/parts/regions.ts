import { areaList } from '@vant/area-data';

export interface Region {
  code: string;
  name: string;
  /** What lies within it. Without a list it is the last step of a choice. */
  area?: Region[];
}

const { province_list: provinces, city_list: cities, county_list: districts } = areaList;

const shortNames: Record<string, string> = {
  内蒙古自治区: '内蒙古',
  广西壮族自治区: '广西',
  西藏自治区: '西藏',
  宁夏回族自治区: '宁夏',
  新疆维吾尔自治区: '新疆',
  澳门特别行政区: '澳门',
  香港特别行政区: '香港',
};
/** Stand where a city should; their members are cities. */
const groups = ['省直辖县', '自治区直辖县级行政区划'];

/** The places whose codes begin with these digits. */
const within = (places: Record<string, string>, digits: string): Region[] =>
  Object.entries(places)
    .filter(([code]) => code.startsWith(digits))
    .map(([code, name]) => ({ code, name: shortNames[name] ?? name }));

function citiesOf({ code, name }: Region): Region[] {
  const digits = code.slice(0, 2);
  if (name === '香港' || name === '澳门') return within(districts, digits);
  if (name === '重庆市') {
    const inner = { code: digits, name, area: within(districts, digits) };
    return [{ code, name, area: [inner] }];
  }
  return within(cities, digits).flatMap((city) => {
    const area = within(districts, city.code.slice(0, 4));
    return groups.includes(city.name) ? area : { ...city, area };
  });
}

/** The provinces of China with all that lies within them, or with their cities alone. */
export function regions(citiesOnly: boolean): Region[] {
  const all = within(provinces, '');
  const [hongKong, macao] = all.splice(-2);
  return [...all, macao, hongKong].map((province) => {
    const area = citiesOf(province);
    return { ...province, area: citiesOnly ? area.map(({ code, name }) => ({ code, name })) : area };
  });
}
