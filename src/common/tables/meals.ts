import type { Option } from './option';

type Spelling = 'full' | 'passenger' | 'classic';
type MealRow = readonly [code: string, full: string | null, passenger: string | null, classic: string | null];

/** Meal requests, with a column for each spelling. A list leaves out the meals that are null in its column. */
const rows: readonly MealRow[] = [
  ['NOMEALSERVICENEEDED', 'Any meal', 'Any meal', 'Any meal'],
  ['ASIANVEGMEAL', 'Asian Vegetarian Meal', 'Asian Vegeta Meal', 'Asian Veg. Meal'],
  ['INFBABYFOOD', 'Baby Meal', 'Baby Meal', 'Inf/Baby Food'],
  ['BLANDMEAL', 'Bland Meal', 'Bland Meal', 'Bland Meal'],
  ['CHILDMEAL', 'Child Meal', 'Child Meal', 'Child Meal'],
  ['DIABETICMEAL', 'Diabetic Meal', 'Diabetic Meal', 'Diabetic Meal'],
  ['FRUITPLATTERMEAL', 'Fruit Platter Meal', null, null],
  ['GLUTENFREE', 'Gluten Intolerant Meal', null, 'Gluten Free'],
  ['HIGHFIBERMEAL', null, null, 'High Fiber Meal'],
  ['HINDU', 'Hindu (Non Vegetarian) Meal', 'Hindu (Non Vegetarian) Meal', 'Hindu'],
  ['KOSHER', 'Kosher Meal', 'Kosher Meal', 'Kosher'],
  ['LOWCALORIE', 'Low Calorie Meal', 'Low Calorie Meal', 'Low Calorie'],
  ['LOWCARBOHYDRATE', null, null, 'Low Carbohydrate'],
  ['LOWCHOLESFAT', 'Low Fat Meal', 'Low Fat Meal', 'Low Choles./Fat'],
  ['LOWPROTEIN', null, null, 'Low Protein'],
  ['LOWSODIUM', 'Low Salt Meal', 'Low Salt Meal', 'Low Sodium'],
  ['MUSLIMMEAL', 'Muslim Meal', 'Muslim Meal', 'Muslim Meal'],
  ['NONLACTOSE', 'Non Lactose Meal', 'Non Lactose Meal', 'Nonlactose'],
  ['NOSALTMEAL', null, null, 'No Salt Meal'],
  ['ORIENTAL', null, null, 'Oriental'],
  ['PEANUTFREEMEAL', null, null, 'Peanut Free Meal'],
  ['LOWPURINEMEAL', null, null, 'Low Purine Meal'],
  ['RAWVEGETARIAN', 'Veg Raw Meal', 'Veg Raw Meal', 'Raw Vegetarian'],
  ['SEAFOODMEAL', 'Seafood Meal', 'Seafood Meal', 'Seafood Meal'],
  ['SPECREQUEST', null, null, 'Spec Request'],
  ['VEGETARIAN', 'Veg Vegan Meal', 'Veg Vegan Meal', 'Vegetarian'],
  ['VEGJAINMEAL', 'Veg Jain Meal', null, null],
  ['VEGLACTOOVO', 'Veg Lacto-ovo', 'Veg Lacto-ovo', 'Veg/Lacto-ovo'],
  ['VEGORIENTALMEAL', 'Veg Oriental Meal', null, null],
  ['JAPANESEMEAL', 'Japanese Meal', null, null],
  ['JAPANESEOBENTOMEAL', 'Japanese obento Meal', null, null],
];

const columns = { full: 1, passenger: 2, classic: 3 } as const;

export const mealOptions = (spelling: Spelling): readonly Option<string>[] =>
  rows.flatMap((row) => {
    const text = row[columns[spelling]];
    return text === null ? [] : [{ value: row[0], text }];
  });
