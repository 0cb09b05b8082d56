/*
 * Converts the value written last by looking at `mType`, and grows or clears the sub-cells.
 */
#include "core/data/G_Data.h"

#include "engine/base/Numbers.h"

void G_Data::add(int value) {
  set(addSaturated(iVal, value));
}

G_Data& G_Data::sub(int index) {
  // Index 3 in an empty list makes four sub-cells. Growth can move them, which invalidates earlier
  // references into `list`. The index must not be negative.
  if (index >= int(list.size())) list.resize(index + 1);
  return list[index];
}

void G_Data::reset() {
  // `mType` and the number of sub-cells stay as they were.
  iVal = 0;
  fVal = 0;
  sVal.clear();
  for (G_Data& sub : list) sub.reset();
}

int G_Data::asInt() const {
  if (mType == G_ValueType::Float) return truncated(fVal);
  return mType == G_ValueType::String ? toInt(sVal, -1) : iVal;
}

float G_Data::asFloat() const {
  if (mType == G_ValueType::Int) return static_cast<float>(iVal);
  return mType == G_ValueType::String ? toFloat(sVal, -1) : fVal;
}

std::string G_Data::asText() const {
  if (mType == G_ValueType::Int) return toText(iVal);
  return mType == G_ValueType::Float ? toText(fVal) : sVal;
}
