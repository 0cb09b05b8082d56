/*
 * Turns the elements below a parent into a flat list of shapes in the order of painting.
 * readShapes and addGroup call each other for nested groups, so each group applies its place,
 * scale and turn to shapes whose inner groups are already resolved.
 */
#include "engine/paint/ShapeReader.h"

namespace {

void addGroup(const XmlFile& file, pugi::xml_node element, std::vector<Shape>& shapes) {
  Vec2 at(0);
  float scale = 1, turn = 0;
  bool mirror = false;
  XmlAttributes(file, element).read("at", at).read("scale", scale).read("turn", turn).read("mirror", mirror);
  std::vector<Shape> inner = readShapes(file, element);
  for (Shape& shape : inner) shape = shape.moved(at, scale, turn);
  // Mirrors after moving, so the axis is the middle of the parent and not of the group. The
  // mirrored shapes come first and lie below the others.
  if (mirror) std::ranges::transform(inner, std::back_inserter(shapes), &Shape::mirrored);
  shapes.insert(shapes.end(), inner.begin(), inner.end());
}

}  // namespace

std::vector<Shape> readShapes(const XmlFile& file, pugi::xml_node parent) {
  XmlReader values(file);
  std::vector<Shape> shapes;
  for (pugi::xml_node element : parent.children()) {
    if (element.type() != pugi::node_element) continue;
    if (element.name() == std::string_view("group")) {
      addGroup(file, element, shapes);
      continue;
    }
    Shape shape;
    values.readText(typeOf<Shape::Kind>(), element.name(), element, &shape.kind);
    values.readFields(Shape::description, element, &shape);
    // Clears the flag before copying, so neither of the two shapes still carries it.
    if (std::exchange(shape.mirror, false)) shapes.push_back(shape.mirrored());
    shapes.push_back(shape);
  }
  return shapes;
}
