module.exports = (api) => {
  api.cache(true);
  // The compiler would move functions that use nothing around them out of worklets, where phones can't call them.
  const phones = { 'react-compiler': { environment: { enableFunctionOutlining: false } } };
  return { presets: [['babel-preset-expo', { 'react-compiler': {}, native: phones }]] };
};
