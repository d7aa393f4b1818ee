import {graphShapes} from './graphShapes';

const canvas = {width: 350, height: 300, domainPadding: 50};
const texts = ({ticks}: {ticks: {text: string}[]}) => ticks.map(({text}) => text);

test('points lie on a time scale, in order, with room after the last', () => {
  const data = [
    {day: '2025-01-31', nav: '12.5'},
    {day: '2025-01-01', nav: 10},
    {day: 'soon', nav: 99},
    {day: '2025-01-16', nav: 11},
  ];
  const {points} = graphShapes({...canvas, data, fields: {x: 'day', y: 'nav'}});
  expect(points.map(({x}) => Math.round(x))).toEqual([0, 150, 300]);
  expect(points.map(({datum}) => datum.nav)).toEqual([10, 11, '12.5']);
  expect(points.at(-1)?.y).toBe(10);
});

test('months are named once, and only where they fit', () => {
  const data = [0, 1, 2, 3].map(week => ({day: new Date(2025, 4, 5 + week * 7), nav: week}));
  expect(texts(graphShapes({...canvas, data, fields: {x: 'day', y: 'nav'}}))).toEqual(['May 2025']);
  const years = [2026, 2031, 2036].map(year => ({year, value: 1, low: 0}));
  const graph = graphShapes({...canvas, data: years, fields: {x: 'year', y: 'value', y0: 'low'}});
  expect(texts(graph)).toEqual(['Jan 2026', 'Jan 2030', 'Jan 2034']);
});
