export { StillPageProvider, useIsStill } from '../../common/ui/stillPage';
