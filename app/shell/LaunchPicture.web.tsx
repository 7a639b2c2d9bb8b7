/** The page that holds the app (`public/index.html`) draws it, from before the first script on. */
export const LaunchPicture = () => null;
