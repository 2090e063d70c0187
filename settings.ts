/** The server that delivered the app. The demo server answers there for all the others. */
const here = globalThis.location?.origin ?? 'http://localhost:5173';

/**
 * Server addresses and all else that differs between installations. As it stands, everything leads to
 * the demo server. Keys and tokens are empty: what needs one refuses to work until it is set.
 */
export const settings = {
  /** Main API of the shell. */
  XY: `${here}/api/xy/`,
  /** Second API of the shell; its answers carry `Code` and `Result`. */
  XY2: `${here}/api/xy2/`,
  /** Root of the main API server. */
  XY_HOST: `${here}/api/host/`,
  /** Courseware resources: media lie under "/upload/", one folder per kind. */
  resources: here,
};
