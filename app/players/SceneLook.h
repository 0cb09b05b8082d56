// All that can be told of the present scene and of what outlives it: where each object is, what it plays, what its fields say.
//
//   SceneLook before = SceneLook::take();
//   ...
//   std::string changes = before.changesTo(SceneLook::take());
#pragma once

#include <string>
#include <unordered_map>

class Object;

class SceneLook {
 public:
  // By the path of an object, and by that path with the name of a component: "Stage/Hero", "Stage/Hero Animator". Each value is a
  // line of names and numbers.
  using Values = std::unordered_map<std::string, std::string>;

  static SceneLook take();
  std::string valueOf(const std::string& key) const;  // empty for what is not there

  // As a text, since it may come from another process.
  std::string changesTo(const SceneLook& later) const;
  static Values readChanges(const std::string& changes);

  // The first name whose value differs, and both values. The name is empty when nobody would see a difference.
  struct Difference {
    std::string name, values;
  };
  static Difference difference(const std::string& one, const std::string& other);

 private:
  void add(const Object& object, const std::string& path);

  Values m_values;
};
