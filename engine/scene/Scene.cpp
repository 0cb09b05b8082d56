#include "engine/scene/Scene.h"

#include "engine/base/Console.h"
#include "engine/scene/Project.h"
#include "engine/scene/Roots.h"
#include "engine/scene/TemplateReader.h"

namespace {

struct SceneFile : Asset {
  static constexpr const char* extensions[] = {".xml"};
  static std::shared_ptr<SceneFile> read(const AssetFile& file) {
    auto scene = std::make_shared<SceneFile>();
    scene->objects = Roots::makeScene();
    TemplateReader(file).readScene(*scene->objects);
    return scene;
  }
  Ref<Object> objects;
};

struct Change : Task {
  std::string name;
  Ref<Object> objects;
};
std::shared_ptr<Change> pending;
std::string presentName;

constexpr float kPrepared = 0.9f;  // what is left is the change itself

// Finds by one name anywhere below, or by a path that starts anywhere below.
Ref<Object> findActive(Object& top, std::string_view path) {
  if (Ref<Object> found = top.find(path); found && found->isActive()) return found;
  for (int i = 0; i < top.childCount(); ++i)
    if (top.child(i).isActive())
      if (Ref<Object> found = findActive(top.child(i), path)) return found;
  return {};
}

}  // namespace

std::shared_ptr<const Task> Scene::load(int index) {
  return load(Project::get().scenes.at(index).name);
}

std::shared_ptr<const Task> Scene::load(const std::string& name) {
  if (pending) Console::warning("the scene {} was asked for while {} is being loaded", name, pending->name);
  pending = std::make_shared<Change>();
  pending->name = name;
  return pending;
}

const std::string& Scene::name() {
  return presentName;
}

// One frame to read the scene, the next to enter it: a loading screen gets to show both.
void Scene::step() {
  if (!pending) return;
  if (pending->progress < kPrepared) {
    // Read anew each time: its objects are used up by the entering.
    auto file = Resources::loadFresh<SceneFile>("Scenes/" + pending->name);
    if (!file) {
      pending->error = "there is no scene " + pending->name;
      std::exchange(pending, nullptr)->isDone = true;
      return;
    }
    pending->objects = file->objects;
    pending->progress = kPrepared;
    return;
  }
  auto change = std::exchange(pending, nullptr);
  presentName = change->name;
  Roots::enter(*change->objects);
  change->progress = 1;
  change->isDone = true;
}

Ref<Object> Scene::find(std::string_view path) {
  for (Object* top : tops())
    if (Ref<Object> found = findActive(*top, path)) return found;
  return {};
}

std::vector<Object*> Scene::tops() {
  return {&Roots::scene(), &Roots::kept()};
}
