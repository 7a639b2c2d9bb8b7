/** Files that pages load from outside. The digest holds for a version on every host. */
export const packages = {
  mapLibrary: {
    path: 'leaflet@1.9.4/dist/leaflet.js',
    digest: 'sha256-20nQCchB9co0qIjJZRGuk2/Z9VM+kNiyxNV1lvTlZBo=',
  },
  mapStyles: {
    path: 'leaflet@1.9.4/dist/leaflet.css',
    digest: 'sha256-p4NxAoJBhIIN+hmNHrzRCf9tD/miZyoHS5obTRR9BMY=',
  },
  cardPageStyles: {
    path: 'bootstrap@4.0.0/dist/css/bootstrap.min.css',
    digest: 'sha384-Gn5384xqQ1aoWXA+058RXPxPg6fy4IWvTNh0E263XmFcJlSAwiGgFAW/dAiS6JXm',
  },
  cardPageLibrary: {
    path: 'jquery@3.6.0/dist/jquery.min.js',
    digest: 'sha256-/xUj+3OJU5yExlq6GSYGSHk7tPXikynS7ogEvDej/m4=',
  },
};

/** Two hosts of packages, for when one is down. */
export const PACKAGE_HOSTS = 'https://cdn.jsdelivr.net/npm/ https://unpkg.com/';

export interface Tiles {
  url: string;
  attribution: string;
}

export const PUBLIC_TILES: Tiles = {
  url: 'https://{s}.tile.openstreetmap.org/{z}/{x}/{y}.png',
  attribution: '© OpenStreetMap contributors',
};
