// A simple shape with a soft or sharp outline. Sprites are painted from a few of them, one over the other:
//
//   <sprite name="Plate" size="96 96" border="40">
//     <box size="80 80" radius="18" at="0 -4" colour="#00000090" soft="12"/>        its shadow
//     <box size="80 80" radius="18" colour="#2c4488" bottom="#14204c" edge="3" edgeColour="#e8c06a"/>
//   </sprite>
#pragma once

#include "engine/base/Record.h"

// Plain pixels, from the upper left.
struct Bitmap {
  Bitmap(int width, int height) : width(width), height(height), pixels(std::size_t(width) * height) {}
  Rgba8& at(int x, int y) { return pixels[std::size_t(y) * width + x]; }

  int width, height;
  std::vector<Rgba8> pixels;
};

struct Shape {
  enum class Kind { Box, Circle, Star, Polygon, Line, Text, Picture };
  Kind kind = Kind::Box;

  Vec2 at{0}, size{0};  // its middle, from the sprite's, y up
  float turn = 0;       // degrees, against the clock
  float radius = 0;     // of its corners
  int tips = 5;         // of a star, and how far in its inner corners lie
  float inner = 0.5f;
  std::vector<float> corners;  // "x y x y …" of a polygon or a line
  float width = 4;             // of a line
  std::string text;            // `size` is the height of its digits
  std::string of;              // the texture that a picture shows, multiplied by the colour

  Rgba colour;
  Rgba bottom{0, 0, 0, -1};  // fades to this at its lower end
  float edge = 0;            // width of a border along its inside; around a text
  Rgba edgeColour;
  float soft = 0;       // how wide its outline fades, for shadows and glows
  bool inside = false;  // only on what is painted already, for lights
  bool mirror = false;  // in content: a second one on the other side

  void paint(Bitmap& bitmap, Vec2 centre, float pixelsPerUnit) const;
  Shape mirrored() const;
  Shape moved(Vec2 to, float scale, float turn) const;  // as a part of a group
  static const Record description;

 private:
  struct Outline;
  Outline outline() const;
  float distance(Vec2 point, const Outline& outline) const;  // below 0 inside
};
const Names& names(Shape::Kind);
