import { connectServices } from '../../../../../test/standIn';
import { clearAlbum, getAlbum, savePicture } from './album';
import { sendScreenOnBooking } from './sendScreenOnBooking';

const pages = ['payment1', 'payment2', 'pax', 'review1', 'review2'];

// Connected once for all tests, because the HTTP client keeps the services it was created with.
const { sent, options } = connectServices();

const takeAll = () => {
  const album = getAlbum();
  for (const page of pages) savePicture(album, page, `data:${page}`, 'PaymentContent');
};

let attributes: Record<string, unknown>;
let labels: unknown[];
beforeEach(() => {
  sent.length = 0;
  options.intercept = undefined;
  clearAlbum();
  attributes = {};
  labels = [];
  globalThis.Ombrix = {
    addAttribute: (name, value) => {
      attributes[name] = value;
    },
  };
  globalThis.NativeUtility = {
    logQXEvent: (_category: unknown, _action: unknown, label: unknown) => labels.push(label),
    logGAEvent: () => {},
  } as never;
  globalThis.torvikSetting.ApplicationSettings.EnableNewScreenCapture = false;
});

test("a screen capture that fails to upload leaves the others in the booking's list", async () => {
  options.intercept = ({ body }) => {
    if (body.PageName === 'pax') throw new Error('lost');
  };
  takeAll();
  await sendScreenOnBooking('41007');
  const list = sent.find(({ path }) => path.endsWith('savescreenhtml'))!.body;
  expect(list.TransactionID).toBe(41007);
  expect((list.Blobs as { PageName: string }[]).map(({ PageName }) => PageName)).toEqual(
    pages.filter((page) => page !== 'pax'),
  );
  expect(attributes).toMatchObject({
    screen_blob_pax: false,
    screen_blob_review1: true,
    screen_tid: '41007',
  });
  expect(labels).toEqual(['capture_data', 'capture_success']);
  // The next booking must not be filed with these screenshots.
  expect(getAlbum().pictures).toEqual({});
});

test.each([
  ['no capture could be uploaded', false, 'capture_success', pages.length],
  ['the service takes the captures itself', true, 'capture_data', 0],
])('no list of screen captures is sent when %s', async (_, isNew, lastLabel, requests) => {
  globalThis.torvikSetting.ApplicationSettings.EnableNewScreenCapture = isNew;
  options.intercept = () => {
    throw new Error('lost');
  };
  takeAll();
  await sendScreenOnBooking(1);
  expect(sent).toHaveLength(requests);
  expect(labels.at(-1)).toBe(lastLabel);
});
