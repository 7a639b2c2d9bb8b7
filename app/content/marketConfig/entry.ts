/** A picture of the CMS; its address comes without a scheme. */
export interface CmsPicture {
  fields?: { file?: { url?: string } };
}

/** One icon of the tab bar, as marketing writes it. */
export interface TrayIcon {
  fields?: {
    /** A tab, or another thing that the tab bar opens. */
    itemId?: string;
    label?: string;
    activeIcon?: CmsPicture;
    defaultIcon?: CmsPicture;
  };
}

export interface NavigationTray {
  icons?: TrayIcon[];
  showLabel?: boolean;
}

/** The entry that holds a country's settings, pictures and links. */
export interface MarketConfigEntry {
  sys?: { id?: string; locale?: string };
  fields?: { navigationTray?: { fields?: NavigationTray } } & Record<string, unknown>;
}

export interface MarketContent {
  rootSysId?: string | null;
  moreContent?: MarketConfigEntry;
}
