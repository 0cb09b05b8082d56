// A simple shape with a soft or sharp outline. A sprite is painted from a few shapes, one over the other:
//
//   <sprite name="Plate" size="96 96" border="40">
//     <box size="80 80" radius="18" at="0 -4" colour="#00000090" soft="12"/>        a shadow
//     <box size="80 80" radius="18" colour="#2c4488" bottom="#14204c" edge="3" edgeColour="#e8c06a"/>
//   </sprite>
#pragma once

#include "engine/base/Record.h"

// Pixels in rows from the upper left corner.
struct Bitmap {
  Bitmap(int width, int height) : width(width), height(height), pixels(std::size_t(width) * height) {}
  Rgba8& at(int x, int y) { return pixels[std::size_t(y) * width + x]; }

  int width, height;
  std::vector<Rgba8> pixels;
};

struct Shape {
  enum class Kind { Box, Circle, Star, Polygon, Line, Text, Picture };
  Kind kind = Kind::Box;

  Vec2 at{0};                  // the middle of the shape, from the middle of the sprite; y points up
  Vec2 size{0};                // the height of a text is that of its digits
  float turn = 0;              // degrees, counter-clockwise
  float radius = 0;            // radius of round corners
  int tips = 5;                // number of tips of a star
  float inner = 0.5f;          // distance of the inner corners of a star, as a share of that of its tips
  std::vector<float> corners;  // "x y x y …", for a polygon or a line
  float width = 4;             // width of a line
  std::string text;
  std::string of;  // the texture of a picture; the colour is multiplied by it

  Rgba colour;
  Rgba bottom{0, 0, 0, -1};  // colour of the lower end; without one, all of the shape has the same colour
  float edge = 0;            // width of a border on the inner side of the outline, or around a text
  Rgba edgeColour;
  float soft = 0;       // width in which the outline fades out, for shadows and lights
  bool inside = false;  // paints only where other shapes have painted before
  bool mirror = false;  // paints the shape a second time, on the other side of the sprite

  void paint(Bitmap& bitmap, Vec2 centre, float pixelsPerUnit) const;
  Shape mirrored() const;
  Shape moved(Vec2 to, float scale, float turn) const;  // as a part of a group
  static const Record description;

 private:
  struct Outline;
  Outline outline() const;
  float distance(Vec2 point, const Outline& outline) const;  // from the outline; below 0 inside of it
};
const Names& names(Shape::Kind);
