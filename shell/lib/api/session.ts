export interface TokenInfo {
  accessToken?: string;
  refreshToken?: string;
}

/** What the server client needs of the store. The store asks the server, so it can't be imported here. */
export interface Session {
  readonly tokenInfo: TokenInfo;
  readonly systemInfo: { appVersion?: string };
  updateTokenInfo(tokens: TokenInfo): void;
  /** Forgets the user and opens the tab host; `complete` runs when that page change has ended. */
  handleLogout(complete?: () => unknown): unknown;
}

let useStore: () => Session = () => {
  throw new Error('The server client has no store yet: call connect(useStore) first.');
};

export const connect = (use: () => Session): void => {
  useStore = use;
};

export const session = (): Session => useStore();
