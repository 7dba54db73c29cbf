import { act, renderHook } from '@testing-library/react-native';
import { Theme } from './Theme';
import { UseThemeProvider, useTheme } from './useTheme';

const themed = () => renderHook(useTheme, { wrapper: UseThemeProvider });

it('merges an override at any depth, and keeps it to its own provider', async () => {
  const defaults = JSON.stringify(Theme());
  const { result } = await themed();
  const { changeTheme, theme: before } = result.current;
  await act(() =>
    changeTheme({
      palette: { primary: { main: 'teal' }, danger: undefined, info: null },
      shadows: [{ elevation: 5 }],
    }),
  );
  expect(result.current.theme).toEqual({
    ...before,
    palette: { ...before.palette, primary: { ...before.palette.primary, main: 'teal' }, info: null },
    shadows: [{ ...before.shadows[0], elevation: 5 }, ...before.shadows.slice(1)],
  });
  expect(result.current.changeTheme).toBe(changeTheme);
  expect(JSON.stringify((await themed()).result.current.theme)).toBe(defaults);
});

it.each([
  ['phone', false, [140, 150, 120]],
  ['tablet', true, [112, 120, 96]],
])('scales a design size on a %s', (_device, isTablet, sizes) => {
  jest.isolateModules(() => {
    jest.doMock('../../../../platform/device', () => ({ isTablet: () => isTablet }));
    jest.doMock('../../../../platform/window', () => ({ PHONE_WIDTH: 490, PHONE_HEIGHT: 1020 }));
    const { scale } = require('./scale');
    expect([scale.scale(100), scale.verticalScale(100), scale.moderateScale(100)]).toEqual(sizes);
  });
});
