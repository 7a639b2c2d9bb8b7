export { default as DeliveryMapViewAu } from './DeliveryMapViewAu';
export { default as findLocation, type DevicePosition, type NoPosition } from './findLocation';
export { default as LocationPermission } from './LocationPermission';
export { MapFrame } from './MapFrame';
export { PinMap } from './PinMap';
export { default as StoresMapView } from './StoresMapView';
export { AfriGisMapWebView } from './webMap/AfriGisMapWebView';
export { ZoomButtons } from './ZoomButtons';
