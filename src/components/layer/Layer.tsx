export { Layer, layerLevels } from '../../baseComponents/layer/Layer';
