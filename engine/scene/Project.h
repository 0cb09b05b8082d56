// All that content/project.xml declares for the whole game: the scenes in their order, the layers and which of them
// touch each other, the tags, and the short names of objects in layouts.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/Record.h"

struct Project {
  struct Scene {
    std::string name;  // of the file in content/Scenes
    static const Record description;
  };
  struct Layer {
    std::string name;
    std::string meets;  // layers whose colliders touch its own: "Player Enemy"
    static const Record description;
  };
  struct Tag {
    std::string name;
    static const Record description;
  };
  // <button .../> is a copy of this template. Without a template it is an object with these components.
  struct Element {
    std::string name;
    std::string components;
    std::string model;
    static const Record description;
  };

  std::vector<Scene> scenes;
  std::vector<Layer> layers;
  std::vector<Tag> tags;
  std::vector<Element> elements;
  static const Record description;

  static const Project& get();
  static void load();                       // from the content folders
  static void use(const Project& project);  // for tests

  static int layer(std::string_view name);                 // throws for an unknown name
  static std::uint32_t layerMask(std::string_view names);  // "Ground Enemy"
  static std::uint32_t metBy(int layer);
  static void requireTag(std::string_view tag);
  static const Element* element(std::string_view name);
};

constexpr std::uint32_t kAllLayers = ~0u;
