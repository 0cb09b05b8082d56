// The ways in which surfaces can be drawn, by name, and the properties that materials can set on each.
#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/math/Math.h"

struct Shader {
  // Where a material keeps the value: numbers travel with each body, so that those which differ in nothing else are
  // drawn at once.
  enum class Slot { Colour, Values, X, Y, Z, W, Matrix, Texture };

  struct Property {
    std::string name;
    Slot slot;
    Vec4 initial{0};
  };
  enum class Sides { Front, Back, Both };
  enum class Blend { Opaque, Fade, Glow };  // what is opaque fades once its alpha is below 1

  std::string name;
  std::string source;  // its part of the fragment program
  Blend blend;
  Sides sides;
  std::vector<Property> properties;
  std::string growth = {};  // its part of the vertex program, which can move corners in the world
  bool isLit = source.find("lit(") != std::string::npos;

  static const Shader& named(std::string_view name);  // plain "Lit", and a log line, when there is none
  static const std::vector<Shader>& all();

  const Property* find(std::string_view property) const;
  bool usesMatrix() const;
  int renderQueue() const { return blend == Blend::Opaque ? 2000 : 3000; }
};
