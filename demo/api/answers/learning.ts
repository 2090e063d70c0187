/*
 * Answers the calls about picture books, video courses, island textbooks and course packages.
 * Catalogue entries are shared, so what the child has bought is laid over copies of them for each
 * answer. An island textbook keeps units, lessons and activities in one flat list joined by `pid`,
 * from which star totals and newly given lessons are computed on request. Package progress is a
 * single number per child, and the current unit, the next link and the unlocked units are derived
 * from it.
 */
import type { book as bookCalls, IslandItem, NewUnit } from '#shell/lib/api/contract/book';
import type { coursePackage as packCalls } from '#shell/lib/api/contract/coursePackage';
import type { miravoBook as miravoCalls } from '#shell/lib/api/contract/miravoBook';
import type { PictureBook, ViewedBook } from '#shell/lib/api/miravoBook';
import { byFalling, pageOf } from '../lists.ts';
import { Answered, type Handlers, Refused } from '../serve.ts';
import type { Child } from '../world/child.ts';
import { books, type StoredBook } from '../world/books.ts';
import { courses, extensionItems } from '../world/goods.ts';
import type { World } from '../world/index.ts';
import { type StoredIslandBook, textbooks } from '../world/island.ts';
import { packUnits } from '../world/packs.ts';
import { onDay } from '../world/time.ts';

/**
 * No child means nothing is bought, so callers can pass on whatever `visitor` returns.
 */
const hasBought = (child: Child | undefined, id: number) => child?.bought.has(id) ?? false;

/** A picture book as the child sees it. */
const bookFor = (child: Child | undefined, book: StoredBook): PictureBook => ({
  ...book,
  alreadyBought: hasBought(child, book.id),
  expirationDate: hasBought(child, book.id) ? onDay(240) : undefined,
});

/** Extensions stand in the same lists as picture books. */
const extensionsAsBooks: StoredBook[] = extensionItems.map((item) => ({
  ...books[0],
  id: item.specificationId,
  bookId: undefined,
  bookName: item.goodsName,
  coverUrl: item.coverImgUrl,
  description: item.goodsDescription,
  category: item.goodCategoryId,
  resourceId: 0,
}));

/**
 * `videoDetail` and `getViewLog` search this joined list, so extensions can be opened and logged
 * like courses.
 */
const videoCourses = [...courses, ...extensionItems];

export const miravoBook: Handlers<typeof miravoCalls, World> = {
  getBookList(query, world, request) {
    const child = world.visitor(request);
    const category = Number(query.CategoryId);
    // Categories above 30 belong to the extensions. Without a category the comparison is false and
    // just the picture books are searched.
    const all = category > 30 ? extensionsAsBooks : books;
    const level = Number(query.DifficultyLevel);
    // A numeric filter that is missing or zero lets each book through. Difficulties are paired
    // into levels by halving and rounding up, so 3 and 4 both belong to level 2. `MaxAge` merely
    // switches the age test on; the match itself is on the exact `MinAge`. `ReadState` 1 asks for
    // viewed books, and another non-zero number for those not viewed.
    const found = all.filter(
      (book) =>
        (!category || book.category === category) &&
        (!Number(query.MaxAge) || book.minAge === Number(query.MinAge)) &&
        (!level || Math.ceil(book.learningDifficulty / 2) === level) &&
        (query.PriceType !== '1' || book.isLimitFree) &&
        (query.BuyState !== '1' || hasBought(child, book.id)) &&
        (!Number(query.ReadState) ||
          (child?.viewed.includes(book.id) ?? false) === (query.ReadState === '1')),
    );
    const sorted = query.SortType === '1' ? byFalling(found, ({ id }) => id) : found;
    const { result, beside } = pageOf(sorted, query.PageIndex, query.PageSize);
    // The page is cut before the rows are mapped, so `bookFor` runs just for the rows that are
    // sent, and `beside` travels apart from them.
    return new Answered(
      result.map((book) => bookFor(child, book)),
      beside,
    );
  },
  getBookDetail({ specificationId }, world, request) {
    const book = books.find(({ id }) => String(id) === specificationId);
    if (!book) throw new Refused('绘本已下架');
    return bookFor(world.visitor(request), book);
  },
  videoDetail({ specificationId }, world, request) {
    const course = videoCourses.find((one) => String(one.specificationId) === specificationId);
    if (!course) throw new Refused('课程已下架');
    // A limit-free course can be used without a purchase, even when there is no visitor.
    const canUsed = course.isLimitFree || hasBought(world.visitor(request), course.specificationId);
    return { ...course, canUsed };
  },
  getRecommendBook: (_, world, request) =>
    books.slice(3, 7).map((book) => bookFor(world.visitor(request), book)),
  getMyMiravoBook({ type }, world, request) {
    const child = world.child(request);
    // `bought` holds bare ids without dates, so each row gets the same pair.
    const dates = { sortDate: onDay(-30), expirationDate: onDay(240) };
    if (type === '1')
      return books
        .filter(({ id }) => child.bought.has(id))
        .map(({ id, bookName, coverUrl }) => ({ id, courseType: 1, bookName, coverUrl, ...dates }));
    return courses
      .filter(({ specificationId }) => child.bought.has(specificationId))
      .map((course) => ({
        id: course.specificationId,
        courseType: 2,
        erpProductId: course.erpProductId,
        bookName: course.goodsName,
        coverUrl: course.coverImgUrl,
        ...dates,
      }));
  },
  getViewLog({ pageIndex, pageSize }, world, request) {
    // Rows keep the order of `viewed`. Picture books are searched before courses, and an id found
    // in neither list yields an empty array, which `flatMap` drops, so the page has no holes.
    const rows = world.child(request).viewed.flatMap((id): ViewedBook[] => {
      const book = books.find((one) => one.id === id);
      if (book)
        return [
          {
            id,
            courseType: 1,
            bookName: book.bookName,
            description: book.description,
            coverUrl: book.coverUrl,
          },
        ];
      const course = videoCourses.find((one) => one.specificationId === id);
      if (!course) return [];
      return [
        {
          id,
          courseType: course.goodCategoryId > 30 ? 3 : 2,
          bookName: course.goodsName,
          description: course.goodsDescription,
          coverUrl: course.coverImgUrl,
        },
      ];
    });
    return pageOf(rows, pageIndex, pageSize);
  },
};

/** `CoinsType` of coins for a share. */
const sharing = 4;

/**
 * Returns the stored book itself and not a copy: `hideNewTag` and `postPosition` change the world
 * by writing to it.
 */
function islandBook(world: World, id: string | number): StoredIslandBook {
  const book = world.islandBooks.find((one) => one.id === String(id));
  if (!book) throw new Refused('没有找到课本');
  return book;
}

/**
 * Levels A and B are units and lessons; what remains are the activities, whose stars
 * `getMyCategories` adds up.
 */
const activitiesOf = ({ items }: StoredIslandBook) =>
  items.filter(({ unitLevel }) => !'AB'.includes(unitLevel));

/** Lessons that the teacher has given and the child has not begun. */
function newUnitsOf({ id, teachingMaterialId, bookVersion, items }: StoredIslandBook): NewUnit[] {
  // One completed activity under a lesson is enough for it to count as begun.
  const isBegun = (lesson: IslandItem) =>
    items.some(({ pid, isComplete }) => pid === lesson._id && isComplete);
  // The unit above a lesson is found through the lesson's `pid`. A lesson whose unit is not among
  // the items produces no entry.
  return items
    .filter((item) => item.unitLevel === 'B' && !item.isUnitLocked && !isBegun(item))
    .flatMap((lesson) =>
      items
        .filter(({ _id }) => _id === lesson.pid)
        .map((unit) => ({
          id,
          teachingMaterialId,
          bookVersion,
          image: unit.imageName,
          unitAId: unit._id,
          unitBId: lesson._id,
          title: `${unit.title} ${unit.subTitle}`,
          subTitle: lesson.title,
        })),
    );
}

export const book: Handlers<typeof bookCalls, World> = {
  getMyCategories: (_, world) =>
    textbooks.map((textbook) => {
      // Each activity counts for three stars whether it is done or not, so 12 activities give a
      // `totalStar` of 36.
      const activities = world.islandBooks
        .filter(({ teachingMaterialId }) => teachingMaterialId === textbook.teachingMaterialId)
        .flatMap(activitiesOf);
      return {
        ...textbook,
        star: activities.reduce((sum, { star }) => sum + star, 0),
        totalStar: activities.length * 3,
      };
    }),
  getBookList: ({ teachingMaterialId }, world) =>
    world.islandBooks.filter((one) => String(one.teachingMaterialId) === teachingMaterialId),
  getUnlockedBookDetail({ id }, world) {
    const { title, image, isComplete, unitAId, unitBId, items } = islandBook(world, id);
    return {
      id,
      title,
      imageName: image,
      bookStatus: 0,
      isComplete,
      unitAId,
      unitBId,
      studyExerciseAssessList: items,
    };
  },
  // A book still tagged as new appears whole in `books`, and its lessons stay out of `units` until
  // `hideNewTag` clears the tag.
  getNewestBookUnit: (_, world) => ({
    books: world.islandBooks.filter(({ hasNew }) => hasNew),
    units: world.islandBooks.filter(({ hasNew }) => !hasNew).flatMap(newUnitsOf),
  }),
  hideNewTag({ id }, world) {
    islandBook(world, id).hasNew = false;
  },
  postPosition({ id, unitAId, unitBId }, world) {
    Object.assign(islandBook(world, id), { unitAId: String(unitAId), unitBId: String(unitBId) });
  },
  /** The first share brings coins. */
  shareCertificate(_, world, request) {
    const child = world.child(request);
    // The child's coin entries serve as the record, so an earlier entry of this type blocks the
    // reward without a separate flag.
    if (!child.coinEntries.some(({ CoinsType }) => CoinsType === sharing)) child.earn(sharing, 10);
  },
};

export const coursePackage: Handlers<typeof packCalls, World> = {
  getCoursePackage({ packageId }, world, request) {
    const child = world.visitor(request);
    const units = packUnits(Number(packageId), '/api/files/lessons/');
    // `done` is the highest completed link, numbered through the whole package, and each unit is
    // taken to have as many links as the first. With 4 links per unit and 9 done, `doneUnits` is
    // 2: unit 3 is current, the first three units are unlocked and link 10 is next. Once all units
    // are complete, both current ids become 0.
    const done = child?.packProgress.get(Number(packageId)) ?? 0;
    const perUnit = units[0].unitLinks.length;
    const doneUnits = Math.floor(done / perUnit);
    const completedAllUnit = doneUnits === units.length;
    return {
      units,
      currentUnitId: completedAllUnit ? 0 : doneUnits + 1,
      latestCompleteUnitId: doneUnits,
      completedAllUnit,
      unLockUnits: units.slice(0, doneUnits + 1).map(({ unitId }) => unitId),
      currentUnitLinkId: completedAllUnit ? 0 : done + 1,
      startUnitLinkId: 1,
      latestCompleteUnitLinkId: done,
      alreadyBought: hasBought(child, Number(packageId) === 2 ? 204 : 203),
      freeUnitLink: 2,
    };
  },
  // Completion moves on by one day per unit: unit 3 gives `onDay(-5)`.
  getCompleteInfo: ({ unitId }) => ({ completeTime: onDay(Number(unitId) - 8, '19:20:00') }),
};
