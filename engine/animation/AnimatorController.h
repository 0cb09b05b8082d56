// The states of a figure and the ways between them; see content/Animators/README.md.
#pragma once

#include "engine/animation/Clips.h"

enum class ParameterKind { Trigger, Int, Float, Bool };

struct AnimatorController : Resource {
  static constexpr const char* extensions[] = {".xml"};
  static std::shared_ptr<AnimatorController> read(const AssetFile& file);

  struct Parameter {
    std::string name;
    ParameterKind kind;
  };
  struct Condition {
    enum class Test { End, Set, NotSet, Is, IsNot, Above, Below };
    Test test;
    std::size_t parameter = 0;
    double value = 0;
  };
  struct Transition {
    std::size_t to = 0;
    float blend = 0;  // seconds
    std::vector<Condition> conditions;
    bool usesTrigger = false;
  };
  struct State {
    std::string name, tag;
    const AnimationClip* clip = nullptr;  // without a clip the state lasts one second and moves nothing
    float speed = 1;
    std::vector<Transition> transitions;

    float clipLength() const { return clip ? clip->length : 1; }
  };

  Asset<ClipSet> clips;
  std::vector<Parameter> parameters;
  std::vector<State> states;        // an animator starts in the first
  std::vector<Transition> fromAny;  // from every state; only a trigger leads back into the same one

  const State* find(std::string_view state) const;
};
