import {calculatePercentages, getAssetClassDetails, getAssetValue, segregateAssets} from './assetClasses';

test('assets are summed by class and by what they are called', () => {
  const row = (asset_class: string, sub_asset_class: string, current_value: string) => ({
    asset_class,
    sub_asset_class,
    current_value,
  });
  const rows = [
    row('DEBT', 'GILT_WITH_10Y_CONSTANT_DURATION', '100.0000'),
    row('EQUITY', 'LARGE_CAP', '150.5000'),
    row('EQUITY', 'MID_CAP', '49.5000'),
    row('EQUITY', 'LARGE_CAP', '100.0000'),
  ];
  expect(segregateAssets(rows, 'sub_asset_class')).toEqual({
    DEBT: {'Gilt With 10y Constant Duration': 100},
    EQUITY: {'Large Cap': 250.5, 'Mid Cap': 49.5},
  });
  expect(calculatePercentages(rows, 400).map(({percentage}) => percentage)).toEqual([25, 37.6, 12.4, 25]);
  expect(getAssetValue(rows)).toEqual({assetName: 'EQUITY', assetValue: '150.5000'});
  expect(getAssetValue([row('EQUITY', '', '0'), row('DEBT', '', '5')])).toMatchObject({assetName: 'DEBT'});
  expect(getAssetClassDetails(getAssetValue([]).assetName)).toMatchObject({title: ''});
  expect(getAssetClassDetails('ART_AND_WINE')).toMatchObject({title: 'ART AND WINE'});
});
