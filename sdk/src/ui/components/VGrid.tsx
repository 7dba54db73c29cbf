import { createContext, memo, type PropsWithChildren, useContext } from 'react';
import { View, type ViewProps, type ViewStyle } from 'react-native';

type Justify = ViewStyle['justifyContent'];
type Align = ViewStyle['alignItems'];
type PerAxis<Value> = { row?: Value; col?: Value };
type GridSettings = {
  gap?: PerAxis<number>;
  justify?: PerAxis<Justify>;
  align?: PerAxis<Align>;
  wrap?: boolean;
};
type CellProps = ViewProps & { gap?: number; justify?: Justify; align?: Align; flex?: number };

export const UseGridContext = createContext<GridSettings>({});

export const useGrid = () => useContext(UseGridContext);

export const UseGridProvider = ({ children, ...settings }: PropsWithChildren<GridSettings>) => (
  <UseGridContext value={settings}>{children}</UseGridContext>
);

/** Rows and columns carry their gap as a margin; their holder takes the last one back by a negative margin. */
const takenBack = (gap = 0) => 0 - gap;

type RowProps = CellProps & { colGap?: number; wrap?: boolean };

export const VGridRow = memo(function VGridRow({
  gap,
  colGap,
  justify,
  align,
  wrap,
  flex,
  style,
  ...viewProps
}: RowProps) {
  const grid = useGrid();
  const row: ViewStyle = {
    flex,
    flexDirection: 'row',
    flexWrap: (wrap ?? grid.wrap) ? 'wrap' : 'nowrap',
    justifyContent: justify ?? grid.justify?.row ?? 'flex-start',
    alignItems: align ?? grid.align?.row ?? 'flex-start',
    marginBottom: gap ?? grid.gap?.row ?? 0,
    marginRight: takenBack(colGap ?? grid.gap?.col),
  };
  return <View {...viewProps} style={[row, style]} />;
});

type ColProps = CellProps & { rowGap?: number; fullWidth?: boolean };

export const VGridCol = memo(function VGridCol({
  gap,
  rowGap,
  justify,
  align,
  fullWidth,
  flex,
  style,
  ...viewProps
}: ColProps) {
  const grid = useGrid();
  const column: ViewStyle = {
    justifyContent: justify ?? grid.justify?.col ?? 'flex-start',
    alignItems: align ?? grid.align?.col ?? 'flex-start',
    marginRight: gap ?? grid.gap?.col ?? 0,
    ...(fullWidth
      ? { width: '100%', marginBottom: rowGap ?? grid.gap?.row ?? 0 }
      : { flex, marginBottom: 0 }),
  };
  return <View {...viewProps} style={[column, style]} />;
});

/** A style among `viewProps` replaces the grid's own. */
const Grid = ({
  children,
  viewProps,
  ...settings
}: PropsWithChildren<GridSettings & { viewProps?: ViewProps }>) => (
  <UseGridProvider {...settings}>
    <View style={{ width: '100%', marginBottom: takenBack(settings.gap?.row) }} {...viewProps}>
      {children}
    </View>
  </UseGridProvider>
);

export const VGrid = Object.assign(Grid, { Row: VGridRow, Col: VGridCol });
