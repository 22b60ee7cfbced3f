/** Of `dist/chart.umd.min.js` in the version that package.json names. No other script will run. */
export const CHART_SCRIPT_HASH =
  'sha384-QNblkbyxBIEDBeWMlGbRmPym07awAt0w3j/IL6gBfgQ85NJYarUUYonyyUpT8zPS';
