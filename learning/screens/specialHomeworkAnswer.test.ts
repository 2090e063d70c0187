/*
 * Browser tests of answering a homework card with text, photos, voice and film. Each opens the
 * card's question screen, goes on to the answer form and fills it through the page or the device
 * double. What arrived is then read from the demo server's state, which the tests also write to
 * when they need an earlier answer.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { device } from '#device';
import { calm, disturb, world } from '../../demo/api/index.ts';
import { learningOf } from '../../demo/api/learning/state.ts';
import { setSessionItem } from '../lib/storage.ts';
import { router } from '../router.ts';
import { openWebApp } from '../testing.ts';

const button = (name: string) => page.getByRole('button', { name, exact: true });
/**
 * Looks the answer up anew at each call, so it must be called after sending; before that there may
 * be none.
 */
const answerTo = (card: string) => learningOf(world.children[0]).answers.get(card);

/**
 * The screen takes its card from session storage and not from the address, so the id has to be
 * there before the route opens.
 */
async function openCard(id: string) {
  setSessionItem('CardId', id);
  await openWebApp('/specialHomeworkQuestion');
}

/** A photo of so many pixels. */
async function photo(width: number, height: number): Promise<File> {
  const canvas = document.createElement('canvas');
  Object.assign(canvas, { width, height });
  const data = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve));
  return new File([data ?? ''], `${width}.png`, { type: 'image/png' });
}

/**
 * Picks nothing itself: it sets what the device double returns from `pickVideo`, so it must run
 * before the button that asks for a film. The film is that many zero bytes, kept among the
 * device's files so that its path leads to content.
 */
function pickFilm(bytes: number) {
  const film = new File([new Uint8Array(bytes)], 'film.mp4', { type: 'video/mp4' });
  const path = device.files.keep(film, film.name);
  vi.mocked(device.media.pickVideo).mockResolvedValue({
    ...{ path, name: film.name, type: film.type, size: bytes },
  });
}

/**
 * Puts all the files into one `change` event, so the app meets them as a single choice. That
 * matters for the limit on photos, which accepts or refuses a choice as a whole.
 */
async function choosePhotos(...files: File[]) {
  const input = page.getByLabelText('照片', { exact: true }).element();
  if (input instanceof HTMLInputElement) {
    const transfer = new DataTransfer();
    for (const file of files) transfer.items.add(file);
    input.files = transfer.files;
    input.dispatchEvent(new Event('change'));
  }
}

test('text, photos, voice and film stay through a lost connection, and arrive at the second try', async () => {
  await openCard('1');
  await button('开始答题').click();
  await expect.element(button('提交')).toBeDisabled();
  // The angle brackets must come back as plain text on the question screen, not be taken for
  // markup.
  await userEvent.fill(page.getByPlaceholder('写答案...'), 'I like <pandas>.');
  // Two different widths, 40 and 20, let the end of the test tell the photos apart.
  await choosePhotos(await photo(40, 30), await photo(20, 10));
  await button('点击话筒，添加录音').click();
  await button('点击话筒，结束录音').click();
  pickFilm(3000);
  await button('去相册').click();
  await expect.element(button('照片2')).toBeVisible();

  disturb('homework.answerHomework', { offline: true });
  await button('提交').click();
  await button('确定').click();
  // The button is usable again, the route is unchanged and the second photo is still there, so the
  // child can send the same answer without entering anything anew.
  await vi.waitFor(() => expect(button('提交').element()).toBeEnabled(), 10_000);
  expect(router.currentRoute.value.name).toBe('specialHomeworkAnswer');
  await expect.element(button('照片2')).toBeVisible();
  calm();
  await button('提交').click();
  await button('确定').click();

  await expect.element(page.getByText('I like <pandas>.')).toBeVisible();
  await expect.element(page.getByText('I like rabbits.')).toBeVisible(); // a classmate's
  const answer = answerTo('1');
  expect(answer).toMatchObject({ isPublic: false, video: { state: 'normal' }, audios: [expect.any(String)] });
  // Loads each stored picture to learn its width. `Promise.all` keeps the order of the list, so
  // [40, 20] proves that both photos arrived in the order chosen and weren't scaled.
  const sizes = (answer?.pictures ?? []).map(async (address) => {
    const picture = new Image();
    picture.src = address;
    await picture.decode();
    return picture.naturalWidth;
  });
  expect(await Promise.all(sizes)).toEqual([40, 20]);
});

test('more than nine photos are refused as a whole', async () => {
  await openCard('1');
  await button('开始答题').click();
  const small = await photo(4, 4);
  await choosePhotos(...Array.from({ length: 5 }, () => small));
  await expect.element(button('照片5')).toBeVisible();
  // Five and five make ten, one above the limit of nine. The second choice is dropped entirely
  // instead of being filled up to nine, so there is no sixth photo.
  await choosePhotos(...Array.from({ length: 5 }, () => small));
  await expect.element(page.getByText('亲, 最多只能选择9张图片~')).toBeVisible();
  await expect.element(button('照片6')).not.toBeInTheDocument();
  await button('照片5').click();
  await button('删除').click();
  await expect.element(button('照片5')).not.toBeInTheDocument();
});

test('a film that was refused is sent once more, alone', async () => {
  await openCard('2');
  // Placed in the demo state only after `openCard`, because opening the app starts the demo server
  // afresh.
  learningOf(world.children[0]).answers.set('2', {
    ...{ text: 'Sing!', pictures: [], audios: [], comment: null, isPublic: true },
    video: { state: 'blocked', videoId: '7', clientId: 'demo', cover: '' },
    createTime: '2026-03-09T18:00:00',
  });
  // The router ignores a push to the route it is already on, so the test leaves and returns to
  // have the screen fetch the changed answer.
  await router.push('/userCenter');
  await router.push('/specialHomeworkQuestion');
  await expect.element(page.getByText('你提交的视频审核不通过')).toBeVisible();
  await expect.element(page.getByText('Sing!')).not.toBeInTheDocument();
  await button('上传视频').click();
  // Only the film is asked for again: the text field is missing, and the earlier text must still
  // be there after sending.
  await expect.element(page.getByPlaceholder('写答案...')).not.toBeInTheDocument();
  pickFilm(10);
  await button('直接录').click();
  await button('提交').click();
  await button('确定').click();
  await expect.element(page.getByText('Sing!')).toBeVisible();
  expect(answerTo('2')?.video).toMatchObject({ state: 'normal', clientId: 'demo' });
});
