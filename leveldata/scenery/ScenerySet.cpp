/*
 * Reads a scenery set from its XML: an `end` element names the closing piece, and any other
 * element must be a valid `row` or the whole read fails with its place in the file.
 */
#include "leveldata/scenery/ScenerySet.h"

#include "engine/animation/XmlAttributes.h"

namespace {

constexpr float kClosest = 0.5f;  // metres; a slip would fill the road with millions

}  // namespace

std::shared_ptr<ScenerySet> ScenerySet::read(const AssetFile& file) {
  XmlFile xml(file.file.string(), file.text());
  auto set = std::make_shared<ScenerySet>();
  for (pugi::xml_node element : xml.root().children()) {
    if (element.type() != pugi::node_element) continue;
    XmlAttributes attributes(xml, element);
    if (std::string_view(element.name()) == "end") {
      attributes.read("of", set->end);
      continue;
    }
    SceneryRow row;
    attributes.read("of", row.of).read("every", row.every).read("x", row.x).read("y", row.y);
    attributes.read("size", row.size).read("turn", row.turn);
    // Rows without templates would leave nothing to draw from, and a gap of 0 or less would keep
    // RoadText from moving forward along the road.
    if (std::string_view(element.name()) != "row" || row.of.empty() || row.every.x < kClosest)
      throw std::runtime_error(
          xml.place(element) +
          ": a set has rows of something, each `every` so many metres, half of one or more");
    set->rows.push_back(std::move(row));
  }
  return set;
}
