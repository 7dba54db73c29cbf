import { TopLayer } from '../../platform/TopLayer';
import { useAppSelector } from '../app/store/hooks';
import { lazyScreen } from '../widgets/lazyScreen';

const MaintenanceNotice = lazyScreen(() => import('./MaintenanceNotice'), 'MaintenanceNotice', null);

/** The operator's notice of maintenance: a page that holds until it is withdrawn, or a sheet to be read once. */
export function MaintenanceModal() {
  const notice = useAppSelector((state) => state.common.appUnderMaintenance);
  const isAcknowledged = useAppSelector((state) => state.common.isAppMaintenanceAck);
  const isOpen = Boolean(notice.enableAppMaintenance) && (notice.isFullScreen || !isAcknowledged);
  return isOpen ? (
    <TopLayer>
      <MaintenanceNotice notice={notice} />
    </TopLayer>
  ) : null;
}
