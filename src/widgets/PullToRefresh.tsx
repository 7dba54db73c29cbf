import { useState } from 'react';
import type { RefreshControlProps } from 'react-native';
import { RefreshControl } from '../../platform/RefreshControl';

type Props = Omit<RefreshControlProps, 'refreshing' | 'onRefresh'> & { onRefresh: () => Promise<unknown> };

/** The `refreshControl` of a list. Its spinner stays until what the guest has pulled for is there. */
export function PullToRefresh({ onRefresh, ...given }: Props) {
  const [isReloading, setIsReloading] = useState(false);
  const reload = async () => {
    setIsReloading(true);
    await onRefresh();
    setIsReloading(false);
  };
  return <RefreshControl {...given} refreshing={isReloading} onRefresh={reload} />;
}
