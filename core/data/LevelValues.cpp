/*
 * Cuts at each separator and keeps the order.
 */
#include "core/data/LevelValues.h"

std::vector<std::string> splitCell(std::string_view cell, char separator) {
  std::vector<std::string> parts;
  if (cell.empty()) return parts;
  for (std::size_t end; (end = cell.find(separator)) != cell.npos; cell.remove_prefix(end + 1))
    parts.emplace_back(cell.substr(0, end));
  // What follows the last separator, so "5_" ends with an empty part.
  parts.emplace_back(cell);
  return parts;
}
