export { Portal, PortalHost } from '../../baseComponents/layer/Portal';
