// Reads the shapes that stand below an element of a content file. This header brings the XML parser with it, so
// only .cpp files should include it.
#pragma once

#include "engine/animation/XmlAttributes.h"
#include "engine/paint/Shape.h"

// Those in a <group at="0 10" scale="0.5" turn="20"> count from its middle.
std::vector<Shape> readShapes(const XmlFile& file, pugi::xml_node parent);
