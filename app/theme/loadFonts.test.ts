import { loadFonts } from './loadFonts';
import { registerFace } from './registerFace';

jest.mock('./registerFace', () => ({ registerFace: jest.fn() }));
const register = jest.mocked(registerFace);

const settle = () => jest.advanceTimersByTimeAsync(0);

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation(() => undefined);
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test('a face that fails costs only itself', async () => {
  register.mockImplementation(async ({ name }) => {
    if (name.endsWith('Bold')) throw new Error('damaged');
  });
  await loadFonts();
  expect(console.warn).toHaveBeenCalledWith(
    expect.stringContaining('BrandSans-Bold'),
    expect.any(Error),
  );
});

test('the app does not wait for a slow network', async () => {
  register.mockImplementation(() => new Promise(() => undefined));
  const started = jest.fn();
  void loadFonts().then(started);
  await settle();
  expect(started).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(3000);
  expect(started).toHaveBeenCalled();
});
