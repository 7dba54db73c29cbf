import { useAppSelector } from '../../app/store/hooks';
import { ListNotice } from '../../widgets/ListNotice';

/** The placeholder while the rails load, or the error if they could not be loaded. */
export function WithoutRails({ onRetry }: { onRetry: () => void }) {
  const hasPage = useAppSelector((state) => state.home.homeAction !== null);
  const hasFailed = useAppSelector((state) => state.home.hasHomeFailed);

  if (hasPage) return null;
  return <ListNotice testID="home" status={hasFailed ? 'failed' : 'waiting'} onRetry={onRetry} />;
}
