/**
 * The one palette of the app, the same for every tenant, language and brand look. Screens name
 * their colours from here. Several names share a value on purpose: each can change on its own.
 *
 * Eight-digit values end in a hexadecimal alpha, not a percentage: `50` is 80 of 255.
 */
export const colors = {
  BORDER_COLOR: '#2a6d9e',
  TRANSPARENT: 'transparent',
  BLACK: '#202124', // text and dark buttons
  RED: '#E4002B', // primary buttons and red texts
  BUTTON_PRESSED: '#bd062a',
  BRAND_BLACK: '#202124',
  BRAND_BLACK_OPAC50: '#20212450',
  BRONZE: '#a66826', // loyalty rank
  DARK_GRAY: '#494949',
  LIGHT_GRAY: '#E6E6E6',
  DARKER_GRAY: '#979797',
  INACTIVE_GRAY: '#DBDBDB', // inactive buttons, switch track when off
  INACTIVE_GRAY_OPACITY: 'rgba(219, 219, 219, 0.7)',
  WHITISH_GRAY: '#E3E3E3',
  WHITE: '#ffffff',
  SHADOW: '#000',
  CARD_SHADOW: 'rgba(0,0,0,0.1)',
  PING: '#c9afaf',
  YELLOW: '#fae700',
  GREEN: '#00ff00',
  GREY: '#E0E0E0',
  GOLD: '#f6bd41', // loyalty rank
  PLATINUM: '#a1d6ed', // loyalty rank
  PLATE: '#FFF1DE', // behind the picture of a dish
  WARM_GRAY: '#F8F7F5',
  RED_ORANGE: '#D42600', // error texts and the progress bar; dark enough to read on white
  MATTERHORN: '#4E4E4E',
  CLOSINGSOON_ORNAGE: '#F79C34', // warning texts and borders
  DARK_GRAY_OPAC70: '#49494970',
  BLUE_LIGHT: 'rgba(0, 122, 255, 1)',
  TRANSPARENT_MODAL_BACKGROUND: 'rgba(35, 35, 35, 0.5)', // behind pickers and modals
  WHITISH_GRAY_OPACITY: 'rgba(227, 227, 227, 0.5)',
  GRANITE_GRAY: '#595959',
  GAINSBORO: '#E1E1E1',
  SHADOW_OPAC25: '#00000025',
  SAFE_GREEN: '#008300', // free-delivery texts
  DIM_GRAY: '#646464',
  MATTER_HORN_GREY: '#545454',
  WHITE_WITH_OPACITY: 'rgba(255, 255, 255, 1)',
  WHITE_WITH_HALF_OPACITY: 'rgba(255, 255, 255, 0.5)',
  WHITE_WITH_GRATER_HALF_OPACITY: 'rgba(255, 255, 255, 0.8)',
  WHITE_WITH_QUARTER_OPACITY: 'rgba(255, 255, 255, 0.25)',
  BLACK_TRANSPARENT: 'rgba(32, 33, 36, 0.8)',
  MODAL_BLACK_OPACITY: 'rgba(32, 33, 36, 0.5)',
  PROMOS_BLACK_OPACITY: 'rgba(32,33, 36, 0.6)',
  WHITISH_GRAY_OPACITY_IS_1: 'rgba(227, 227, 227, 1)',
  DARK_BLACK: '#000000',
  GREY_LIGHT: '#F8F7F5',
  SECONDARY_DARK_FLOATING_PRESSED: '#4D4D50',
  WHITE_WITH_LOWER_OPACITY: 'rgba(255, 255, 255, 0.75)',
  borderBottomColor: '#d8d8d8',
  DARK_GRAY_OPAC50: '#49494950',
  ERROR_RED_ORANGE_BACKGROUND: '#FFF4F2',
  ERROR_PINK_BACKGROUND: '#FFEEEE', // error toasts and notes
  RED_PRESSED_OPACITY: '#BD072A',
  BLACK_PRESSED_OPACITY: '#4D4D50',
  WHITE_PRESSED_OPACITY: '#D2D3D3',
  MEDIUM_GRAY: '#EBEBED',
  IOS_BLUE: '#0069F7',
  SILVER: '#333333',
  LIGHT_SILVER: '#c7ced2', // loyalty rank
  LIGHT_GRAY_PLACEHOLDER: '#6D6D6D',
  BLUE_BORDER: '#2E4ABD',
  LIGHT_GRAY_BOTTOM_BORDER: '#DADADA',
  YELLOW_ERROR_BACKGROUND: '#FFF6E3', // warning toasts
  TOAST_GREEN_BACKGROUND: '#E9F3E7', // success toasts
  LIGHT_YELLOW: '#FFF6E3',
  TOAST_BLACK_TEXT: '#202124',
  LIGHT_RED: '#fdf2f4',
  GREEN_VIEW_BACKGROUND: '#E6F3E6',
  BRAND_RED: 'rgba(228, 0, 43, 1)', // switch track when on
  RED_CIRCLE: '#DB0000',
  SHUTTLE_GREY: '#626365',
  DISABLED_BUTTON: '#A6A6A7',
  BUTTON_GRAY: '#ccc',
  TEXT_DARK_GRAY: '#999',
  BLACK_SHADOW: 'rgba(0,0,0,0.6)',
  STATIC_GREEN: '#008000',
  PRIMARY_DARK: '#BC0730',
  GREY_DEFAULT: '#626265',
  CHARCOAL_GRAY: '#666666',
  MEDIUM_DARK_GRAY: '#777474',
  DISABLED_RED: '#EF8691', // switch track when disabled
  GREY_SHADOW: 'rgba(255, 255, 255, 0.6)',
  BLACK_TRANSPARENT_SHADOW: 'rgba(0, 0, 0, 0.5)',
  SHADOW_BLACK_TEXT: '#1a1a2e',
  BLACK_TRANSPARENT_BUTTON: 'rgba(255, 255, 255, 0.15)',
  RED_OPACITY: 'rgba(228, 0, 43, 0.15)',
  MODAL_TRANSPARENT: 'rgba(255, 255, 255, 0.1)',
  MODAL_TRANSPARENT_TEXT: 'rgba(255, 255, 255, 0.2)',
};

/**
 * A translucent variant of a `#RRGGBB` colour; `alpha` is two hexadecimal digits (`'00'` clear,
 * `'80'` half).
 */
export const setColorWithOpacity = (color: string, alpha: string | number): string =>
  `${color}${alpha}`;
