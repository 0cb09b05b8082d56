// What stands along a road, spread by rule. A road names the set, and the build puts its pieces in their places.
//
//   <scenery>
//     <row of="SnowyFir; SnowyFir; Rocks" every="4 7" x="-12 -8" y="0.45" size="0.8 1.2" turn="0 360"/>
//     <row of="Fence" every="10" x="-4.5"/>
//     <end of="SnowBank"/>
//   </scenery>
#pragma once

#include "engine/storage/Resources.h"

// Where there are two numbers, they are the least and the most.
struct SceneryRow {
  std::vector<std::string> of;  // templates in Build/; each place takes one of them by chance
  // Metres along the road from one piece to the next. With a single number the pieces follow each other without a gap,
  // and all are stretched a little so that the last one ends with the road.
  Vec2 every{10};
  Vec2 x{0};                 // across the road; the audience is at positive x
  Vec2 y{0};                 // heights of the ground at these two places
  Vec2 size{1}, turn{0, 0};  // degrees
};

struct ScenerySet : Resource {
  static constexpr const char* extensions[] = {".scenery"};
  static std::shared_ptr<ScenerySet> read(const AssetFile& file);

  std::vector<SceneryRow> rows;
  // Closes the set against whatever comes before and behind it. The template reaches from its origin forward; at the end
  // of the set it is mirrored.
  std::string end;
};
