import { chartScriptURL } from '@/config';
import { CHART_SCRIPT_HASH } from './script';

// The pages are text, and their scripts run in a web view: nothing here is compiled. All that they
// are sent ends on a canvas, where a label can only ever be a text.

/** `describe` is a function of the series and its labels, and answers the library's description. */
const chartPage = (describe: string, size = 'width: 100vw; height: 100vh') => `<!doctype html>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<body style="margin: 0; height: 100vh; overflow: hidden; display: flex; align-items: center; justify-content: center">
<div style="position: relative; ${size}"><canvas id="chart"></canvas></div>
<script src="${encodeURI(chartScriptURL)}" integrity="${CHART_SCRIPT_HASH}" crossorigin="anonymous"></script>
<script>
  function draw(event) {
    const { graphValue, graphText } = JSON.parse(event.data);
    if (!window.Chart || !graphValue) return;
    const description = (${describe})(graphValue, graphText);
    const drawn = Chart.getChart('chart');
    if (drawn) drawn.destroy();
    Object.assign(description.options, { maintainAspectRatio: false, events: [], animation: drawn ? false : { duration: 400 } });
    new Chart('chart', description);
  }
  // Android delivers a message to the document, everything else to the window.
  document.addEventListener('message', draw);
  window.addEventListener('message', draw);
</script>`;

/** Kept free under a donut for its legend, so that the app knows where the hole is. */
export const LEGEND_HEIGHT = 44;

const donut = ({ colours, hasLegend }: { colours?: string[]; hasLegend: boolean }) => `
  (data, labels) => ({
    type: 'doughnut',
    data: { labels: labels || ['No Data'], datasets: [{ data, backgroundColor: ${JSON.stringify(colours)} }] },
    options: {
      cutout: '55%',
      layout: { padding: 8 },
      plugins: { legend: { display: ${hasLegend}, position: 'bottom', labels: { usePointStyle: true, boxHeight: 8, padding: 8 } } },
    },
    plugins: [{
      beforeInit({ legend }) {
        const fit = legend.fit;
        legend.fit = () => {
          fit.call(legend);
          if (${hasLegend}) legend.height = ${LEGEND_HEIGHT};
        };
      },
      afterDatasetsDraw(chart) {
        const sum = data.reduce((all, one) => all + one, 0);
        Object.assign(chart.ctx, { font: 'bold 12px sans-serif', fillStyle: '#FFFFFF', textAlign: 'center', textBaseline: 'middle' });
        chart.getDatasetMeta(0).data.forEach((slice, at) => {
          const { x, y } = slice.getCenterPoint();
          if (data[at] > 0) chart.ctx.fillText(Math.round((100 * data[at]) / sum) + '%', x, y);
        });
      },
    }],
  })`;

export const AttendanceDonutPage = chartPage(
  donut({ colours: ['#34A853', '#FEC84B', '#F63D68'], hasLegend: false }),
);

export const EmployeeStatusDonutPage = chartPage(donut({ hasLegend: true }));

// The axis shows ten times the values, on purpose.
export const TurnoverLinePage = chartPage(
  `(data, labels) => ({
    type: 'line',
    data: {
      labels,
      datasets: [{ label: 'Turn Over', data, borderColor: '#F79009', borderWidth: 3, borderCapStyle: 'round', backgroundColor: '#FDDEB6', fill: true }],
    },
    options: {
      plugins: { legend: { display: false } },
      scales: { y: { beginAtZero: true, suggestedMax: 1, ticks: { callback: (value) => Number((value * 10).toFixed(6)) + ' %' } } },
    },
  })`,
  'width: 300px; max-width: 100vw; height: 200px',
);
