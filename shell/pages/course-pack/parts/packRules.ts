import type { CoursePack, PackUnit, UnitLink } from '#shell/lib/api/coursePackage';

export const isBought = ({ alreadyBought }: Pick<CoursePack, 'alreadyBought'>): boolean =>
  String(alreadyBought) === 'true';

/** The link that the child is learning; 0: none. */
export function currentLinkOf({ currentUnitLinkId: id, startUnitLinkId }: CoursePack): number {
  return Number(id) || (typeof id === 'string' ? Number(startUnitLinkId) : 0);
}

/** The last link that the child may learn without buying, or of the whole pack once it is bought; 0: none. */
export function lastFreeLinkOf(pack: CoursePack): number {
  const links = pack.units.flatMap(({ unitLinks }) => unitLinks);
  const free = isBought(pack) ? links.length : Math.min(Number(pack.freeUnitLink), links.length);
  return links[free - 1]?.unitLinkId ?? 0;
}

/** Links are learnt in their order: the last one that it is the child's turn for. */
export function reachOf(pack: CoursePack, unit: PackUnit): number {
  const done = pack.latestCompleteUnitLinkId;
  return done ? done + 1 : currentLinkOf(pack) || (unit.unitLinks[0]?.unitLinkId ?? 0);
}

export const isLinkLocked = (pack: CoursePack, unit: PackUnit, { unitLinkId }: UnitLink): boolean =>
  unitLinkId > Math.min(lastFreeLinkOf(pack), reachOf(pack, unit));

export const isLinkDone = (pack: CoursePack, { unitLinkId }: UnitLink): boolean =>
  pack.completedAllUnit || unitLinkId <= pack.latestCompleteUnitLinkId;

/** The link that opens and starts by itself after one has been finished. */
export function nextLinkOf(pack: CoursePack, unit: PackUnit): UnitLink | undefined {
  const next = pack.latestCompleteUnitLinkId + 1;
  return next <= lastFreeLinkOf(pack)
    ? unit.unitLinks.find(({ unitLinkId }) => unitLinkId === next)
    : undefined;
}

/** All of the unit is learnt, so that its report is ready. */
export function isUnitDone(pack: CoursePack, { unitLinks }: PackUnit): boolean {
  const last = unitLinks.at(-1);
  return last !== undefined && pack.latestCompleteUnitLinkId >= last.unitLinkId;
}
