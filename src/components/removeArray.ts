/** Takes the first such item out of the list itself, and gives that list. */
export function removeArray<Item>(list: Item[], item: Item) {
  const index = list.indexOf(item)
  if (index >= 0) list.splice(index, 1)
  return list
}
