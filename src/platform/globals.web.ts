export {}; // browsers have it all
