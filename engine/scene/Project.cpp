/*
 * Holds the one project that the game runs with and answers questions about it by name or by layer
 * number. `load` reads project.xml into a project of its own and hands it to `use`, which stores
 * it and works out which layers meet. Until then the lists are empty, so a layer or a non-empty
 * tag asked for by name is refused with an exception.
 */
#include "engine/scene/Project.h"

#include "engine/base/Numbers.h"
#include "engine/storage/Resources.h"
#include "engine/storage/Xml.h"

const Record Project::Scene::description = Record::of<Scene>("scene").field("name", &Scene::name);
const Record Project::Layer::description = Record::of<Layer>("layer").FIELDS(Layer, name, meets);
const Record Project::Tag::description = Record::of<Tag>("tag").field("name", &Tag::name);
const Record Project::Element::description =
    Record::of<Element>("element").FIELDS(Element, name, components).field("template", &Element::model);
const Record Project::description =
    Record::of<Project>("project").FIELDS(Project, scenes, layers, tags, elements);

namespace {

Project present;
std::vector<std::uint32_t> meetings;  // for each layer, the layers that it meets

// Makes meeting mutual even if one side alone names it: when layer 1 meets "Player", which is
// layer 0, `others` is 1, so `meetings[1]` gets bit 0 and `meetings[0]` gets bit 1.
void findMeetings() {
  meetings.assign(present.layers.size(), 0);
  for (std::size_t i = 0; i < meetings.size(); ++i) {
    std::uint32_t others = Project::layerMask(present.layers[i].meets);
    meetings[i] |= others;
    for (std::size_t j = 0; j < meetings.size(); ++j)
      if (others >> j & 1) meetings[j] |= 1u << i;
  }
}

}  // namespace

const Project& Project::get() {
  return present;
}

void Project::load() {
  auto text = Resources::text("project");
  if (!text) throw std::runtime_error("there is no project.xml in the content folders");
  XmlFile file("project.xml", *text);
  Project read;
  XmlReader(file).readFields(description, file.root(), &read);
  use(read);
}

void Project::use(const Project& project) {
  present = project;
  // The masks look up names in `present`, so it must be set first.
  findMeetings();
}

int Project::layer(std::string_view name) {
  for (std::size_t i = 0; i < present.layers.size(); ++i)
    if (present.layers[i].name == name) return static_cast<int>(i);
  throw std::invalid_argument("there is no layer " + std::string(name));
}

std::uint32_t Project::layerMask(std::string_view names) {
  std::uint32_t mask = 0;
  while (!(names = trimmed(names)).empty()) {
    std::string_view name = names.substr(0, names.find(' '));
    mask |= 1u << layer(name);
    names.remove_prefix(name.size());
  }
  return mask;
}

std::uint32_t Project::metBy(int layer) {
  return layer < int(meetings.size()) ? meetings[layer] : 0;
}

void Project::requireTag(std::string_view tag) {
  if (tag.empty()) return;
  for (const Tag& known : present.tags)
    if (known.name == tag) return;
  throw std::invalid_argument("there is no tag " + std::string(tag));
}

// The pointer leads into `present` and holds only until the next `use`.
const Project::Element* Project::element(std::string_view name) {
  for (const Element& known : present.elements)
    if (known.name == name) return &known;
  return nullptr;
}
