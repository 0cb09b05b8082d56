/*
 * Turns the active objects under both roots into a map of texts, and compares such maps. The
 * recursive add writes one entry for the pose of an object and one for each component type on it,
 * made of its fields and of state. From two looks changesTo makes a text, which readChanges turns
 * back into a map. There an empty value stands for something gone, and difference then judges two
 * values word by word, with a tolerance for numbers.
 */
#include "app/players/SceneLook.h"

#include <map>
#include <sstream>

#include "engine/animation/Animator.h"
#include "engine/animation/ClipPlayer.h"
#include "engine/graph/BehaviourGraph.h"
#include "engine/render/ParticleSystem.h"
#include "engine/scene/Class.h"
#include "engine/scene/Roots.h"
#include "game/enemies/figures/EnemyBase.h"

namespace {

constexpr float kTolerance = 0.011f;  // metres, seconds, shares

std::string pose(const Object& object) {
  Vec3 place = object.localPosition(), size = object.localScale();
  Quat turn = object.localRotation();
  return fmt::format("at {:.3f} {:.3f} {:.3f} turned {:.3f} {:.3f} {:.3f} {:.3f} scaled {:.3f} {:.3f} {:.3f}",
                     place.x, place.y, place.z, turn.x, turn.y, turn.z, turn.w, size.x, size.y, size.z);
}

// What no field tells.
std::string state(Component& component) {
  if (auto* animator = dynamic_cast<Animator*>(&component)) {
    Animator::Playing now = animator->current(), next = animator->next();
    return fmt::format(
        "plays {} {:.3f} then {} {:.3f}", now.name, now.normalizedTime, next.name, next.normalizedTime);
  }
  // Tells the first clip that plays and no other. With none playing, the search goes on below and
  // may end in an empty text.
  if (auto* clips = dynamic_cast<ClipPlayer*>(&component))
    for (const ClipState& clip : clips->states())
      if (clip.isPlaying()) return fmt::format("plays {} {:.3f}", clip.name(), clip.time());
  if (auto* graph = dynamic_cast<BehaviourGraph*>(&component)) return "state " + graph->state();
  if (auto* particles = dynamic_cast<ParticleSystem*>(&component))
    return fmt::format("time {:.3f}", particles->isPlaying() ? particles->time() : -1);
  if (auto* enemy = dynamic_cast<EnemyBase*>(&component))
    return fmt::format("health {:.3f}", enemy->LastBloodRate());
  return {};
}

std::string tell(Component& component) {
  std::string told = component.isEnabled() ? "" : "disabled ";
  component.type().each([&](const Field& field) {
    if (!hasTextForm(*field.type)) return;
    field.view(&component, [&](const void* value) {
      told += field.key + " " + printValue(*field.type, value) + " ";
    });
  });
  // A value has to stay on one line, because changesTo ends each entry with a line break and
  // readChanges splits there.
  std::ranges::replace(told, '\n', ' ');
  return told + state(component);
}

std::vector<std::string> wordsOf(const std::string& text) {
  std::istringstream stream(text);
  return {std::istream_iterator<std::string>(stream), {}};
}

std::optional<float> numberIn(const std::string& word) {
  char* end = nullptr;
  float number = std::strtof(word.c_str(), &end);
  // The whole word has to be a number: "1.5" is one, but "1.5s" is compared as a name, letter by
  // letter.
  return end == word.c_str() + word.size() ? std::optional(number) : std::nullopt;
}

bool areAlike(const std::string& one, const std::string& other) {
  auto a = numberIn(one), b = numberIn(other);
  return a && b ? std::abs(*a - *b) < kTolerance : one == other;
}

}  // namespace

SceneLook SceneLook::take() {
  SceneLook look;
  for (const Object* root : {&Roots::scene(), &Roots::kept()})
    for (const Ref<Object>& top : root->children()) look.add(*top, top->name());
  return look;
}

void SceneLook::add(const Object& object, const std::string& path) {
  // Everything below an inactive object is left out with it, so switching one off looks the same
  // in changesTo as removing it and its children.
  if (!object.isActive()) return;
  m_values[path] = pose(object);
  object.eachComponent([&](Component& component) {
    m_values[path + " " + component.type().name()] = tell(component);
  });
  std::map<std::string, int> namesakes;
  for (const Ref<Object>& child : object.children()) {
    // Children of one name need different keys: the first "Coin" stays "Coin", the second becomes
    // "Coin#2". Inactive ones are counted too, so the others keep their keys when one of them is
    // switched on or off.
    int number = ++namesakes[child->name()];
    add(*child, path + "/" + child->name() + (number > 1 ? fmt::format("#{}", number) : ""));
  }
}

std::string SceneLook::valueOf(const std::string& key) const {
  auto found = m_values.find(key);
  return found == m_values.end() ? std::string() : found->second;
}

// Lines of a key, a tab and a value.
std::string SceneLook::changesTo(const SceneLook& later) const {
  std::string told;
  for (const auto& [key, value] : later.m_values)
    if (valueOf(key) != value) told += key + "\t" + value + "\n";
  for (const auto& [key, value] : m_values)
    if (!later.m_values.contains(key)) told += key + "\t\n";
  return told;
}

SceneLook::Values SceneLook::readChanges(const std::string& changes) {
  Values values;
  std::istringstream lines(changes);
  // The key ends at the first tab and the value at the line break, so a value may itself contain
  // tabs.
  for (std::string key, value; std::getline(lines, key, '\t') && std::getline(lines, value);)
    values[key] = value;
  return values;
}

SceneLook::Difference SceneLook::difference(const std::string& one, const std::string& other) {
  if (one == other) return {};
  // One of the two is empty here, so their sum is simply the text that exists.
  if (one.empty() || other.empty()) return {one.empty() ? "is missing" : "is there", one + other};
  std::vector<std::string> words = wordsOf(one), others = wordsOf(other);
  std::string name;
  // The name is the last word before the difference that is no number. For "at 1.000 2.000" and
  // "at 1.000 2.500" it is "at", with "2.000 instead of 2.500"; against 2.005 nothing is reported,
  // as 0.005 lies within the tolerance.
  for (std::size_t i = 0; i < std::min(words.size(), others.size()); ++i) {
    if (!areAlike(words[i], others[i])) return {name, words[i] + " instead of " + others[i]};
    if (!numberIn(words[i])) name = words[i];
  }
  return {};
}
