export { applicationMenu, applicationRouteByLabel } from './menus';
