// Reads the shapes that stand below an element of a content file. This header brings the XML parser with it, so
// only .cpp files should include it.
#pragma once

#include "engine/animation/XmlAttributes.h"
#include "engine/paint/Shape.h"

inline std::vector<Shape> readShapes(const XmlFile& file, pugi::xml_node parent) {
  XmlReader values([&](pugi::xml_node place, const std::string& problem) { reportAt(file, place, problem); });
  std::vector<Shape> shapes;
  for (pugi::xml_node element : parent.children()) {
    if (element.type() != pugi::node_element) continue;
    Shape& shape = shapes.emplace_back();
    values.readText(typeOf<Shape::Kind>(), element.name(), element, &shape.kind);
    values.readFields(Shape::description, element, &shape);
  }
  return shapes;
}
