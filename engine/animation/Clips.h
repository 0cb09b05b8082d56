// The movements of a figure, by name; see content/Clips/README.md.
#pragma once

#include "engine/animation/Ease.h"
#include "engine/animation/PartProperty.h"
#include "engine/animation/WrapMode.h"
#include "engine/storage/Resources.h"

struct AnimationClip {
  struct Key {
    float time;
    Ease ease;                  // from the key before to this one
    std::optional<Vec4> value;  // none means how the part rests
    bool isFromRest = false;    // the value is added to how the part rests, and does not replace it
  };
  struct Track {
    std::size_t target;  // index in the targets of the set
    std::vector<Key> keys;

    // Changes of a position are multiplied by `size`.
    Vec4 at(float time, const Vec4& rest, const PartProperty& property, float size) const;
  };
  struct Event {
    float time;
    std::string operation, argument;
  };

  std::string name;
  float length = 0;  // seconds, above 0
  float stride = 0;  // how far the figure walks in one pass, in lengths of its legs; 0 when it does not walk
  WrapMode wrapMode = WrapMode::Once;
  std::vector<Track> tracks;
  std::vector<Event> events;

  // A time of playing, less most of its full passes when there are very many. A float could not add a frame to days.
  static float withoutOldPasses(float time, float length);

  // The moment of the clip that shows after so many seconds of playing.
  float timeAfter(float seconds, WrapMode wrap) const;
  // Calls the events between two such times, forward or backward, on the components of `object`.
  void callEvents(Object& object, float from, float to, WrapMode wrap) const;
};

struct ClipSet : Resource {
  static constexpr const char* extensions[] = {".xml"};
  static std::shared_ptr<ClipSet> read(const AssetFile& file);

  struct Target {
    std::string part;  // path below the figure, or a name anywhere below it; empty for the figure itself
    PartProperty property;
    bool operator==(const Target&) const = default;
  };
  std::vector<Target> targets;  // everything that any of the clips moves
  std::vector<AnimationClip> clips;

  const AnimationClip* find(std::string_view name) const;
};
