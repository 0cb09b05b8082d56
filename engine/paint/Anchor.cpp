/*
 * Translates between anchors, their pairs of points and their texts. One table serves both
 * pointsOf() and anchorOf(), so the two directions agree; names() has a table of its own, and a
 * new anchor needs a row in each.
 */
#include "engine/paint/Anchor.h"

namespace {

struct Named {
  Anchor anchor;
  AnchorPoints points;
};

constexpr AnchorPoints at(float x, float y) {
  return {{x, y}, {x, y}};
}

// No pair of points occurs twice, so the order of the rows does not matter to anchorOf().
constexpr Named kNamed[] = {
    {Anchor::Center, at(0.5f, 0.5f)},
    {Anchor::Left, at(0, 0.5f)},
    {Anchor::Right, at(1, 0.5f)},
    {Anchor::Top, at(0.5f, 1)},
    {Anchor::Bottom, at(0.5f, 0)},
    {Anchor::TopLeft, at(0, 1)},
    {Anchor::TopRight, at(1, 1)},
    {Anchor::BottomLeft, at(0, 0)},
    {Anchor::BottomRight, at(1, 0)},
    {Anchor::Stretch, {{0, 0}, {1, 1}}},
    {Anchor::StretchTop, {{0, 1}, {1, 1}}},
    {Anchor::StretchMiddle, {{0, 0.5f}, {1, 0.5f}}},
    {Anchor::StretchBottom, {{0, 0}, {1, 0}}},
    {Anchor::StretchLeft, {{0, 0}, {0, 1}}},
    {Anchor::StretchCenter, {{0.5f, 0}, {0.5f, 1}}},
    {Anchor::StretchRight, {{1, 0}, {1, 1}}},
};

}  // namespace

const Names& names(Anchor) {
  static const Names table{
      {"center", Anchor::Center},
      {"left", Anchor::Left},
      {"right", Anchor::Right},
      {"top", Anchor::Top},
      {"bottom", Anchor::Bottom},
      {"top left", Anchor::TopLeft},
      {"top right", Anchor::TopRight},
      {"bottom left", Anchor::BottomLeft},
      {"bottom right", Anchor::BottomRight},
      {"stretch", Anchor::Stretch},
      {"stretch top", Anchor::StretchTop},
      {"stretch middle", Anchor::StretchMiddle},
      {"stretch bottom", Anchor::StretchBottom},
      {"stretch left", Anchor::StretchLeft},
      {"stretch center", Anchor::StretchCenter},
      {"stretch right", Anchor::StretchRight},
      {"custom", Anchor::Custom},
  };
  return table;
}

AnchorPoints pointsOf(Anchor anchor) {
  for (const Named& named : kNamed)
    if (named.anchor == anchor) return named.points;
  // Custom has no row and gets the default points, both in the middle; anchorOf() answers Center
  // for these.
  return {};
}

Anchor anchorOf(const AnchorPoints& points) {
  // The comparison is exact: {0.5, 1} for both points gives Top, while {0.5, 0.99} gives Custom.
  for (const Named& named : kNamed)
    if (named.points == points) return named.anchor;
  return Anchor::Custom;
}
