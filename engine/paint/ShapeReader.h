// The shapes that a content file lists below an element. Includes the XML parser, so include it in .cpp files only.
#pragma once

#include "engine/animation/XmlAttributes.h"
#include "engine/paint/Shape.h"

// Those in a <group at="0 10" scale="0.5" turn="20"> count from its middle.
std::vector<Shape> readShapes(const XmlFile& file, pugi::xml_node parent);
