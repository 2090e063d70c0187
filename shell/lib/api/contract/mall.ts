import { get, gives, type Id, none } from '../calls.ts';

export interface MallSpecification {
  id: number;
  specification: string;
  stock: number;
  coins: number;
  memberPrice: number;
  nonmemberPrice: number;
  originalPrice: number;
}

export interface MallGoods {
  id: number;
  name: string;
  description: string;
  /** Texts with mark-up. */
  goodsDetails: string;
  tips: string;
  /** Pictures, joined by commas. */
  images: string;
  cover: string;
  sharingImgUrl: string;
  coins: number;
  memberPrice: number;
  nonmemberPrice: number;
  originalPrice: number;
  expressPrice: number;
  /** 2: bought by specification and number, may go into the cart; else ordered at once. */
  tag: number;
  specifications: MallSpecification[];
}

export interface MallIndex {
  banners: { cover: string; padCover: string; url: string }[];
  categroies: { id: number; name: string; icon: string }[];
  hotGoods: MallGoods[];
  coinsGoods: MallGoods[];
}

export interface MallQuery {
  CategoryId: Id;
  UserId?: string;
  /** 0 newest, 1 hottest first. */
  SortType: number;
  /** 0 all, 1 the child has coins enough, 2 for coins alone, 3 both, 4 recommended. */
  ExchangeType: number;
  Coins?: Id;
  PageIndex: number;
  PageSize: number;
}

export const mall = {
  getMallIndexData: get(
    'mall/index',
    none,
    gives<MallIndex>('banners', 'categroies', 'hotGoods', 'coinsGoods'),
  ),
  getMallGoodsList: get(
    'mall/goods',
    ({ UserId = '', Coins = '', ...query }: MallQuery) => ({ ...query, UserId, Coins }),
    gives<MallGoods[]>('length'),
  ),
  /** Takes the id of a specification, too. */
  getgoodsDetail: get('mall/goods/:id', (id: Id) => ({ id }), gives<MallGoods>('id', 'specifications')),
};
