#include "engine/scene/Scene.h"

#include <deque>

#include "engine/base/Global.h"
#include "engine/scene/Project.h"
#include "engine/scene/Roots.h"
#include "engine/scene/TemplateReader.h"

namespace {

struct SceneFile : Resource {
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
  explicit Change(std::string name) : name(std::move(name)) {}
  ~Change() override {
    if (objects) objects->destroyNow();  // the scene was never entered
  }
  std::string name;
  Ref<Object> objects;
};
Global<std::deque<std::shared_ptr<Change>>> changes;  // in the order of the calls
Global<std::string> presentName;

constexpr float kPrepared = 0.9f;  // the scene is read, but not yet entered

// The path starts with a child of `top`.
Ref<Object> activeChild(const Object& top, std::string_view path) {
  std::size_t slash = path.find('/');
  for (int i = 0; i < top.childCount(); ++i) {
    Object& child = top.child(i);
    if (!child.isActive() || child.name() != path.substr(0, slash)) continue;
    if (slash == path.npos) return child;
    if (Ref<Object> found = activeChild(child, path.substr(slash + 1))) return found;
  }
  return {};
}

// The path starts with any object below `top`.
Ref<Object> findActive(const Object& top, std::string_view path) {
  if (Ref<Object> found = activeChild(top, path)) return found;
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
  return changes->emplace_back(std::make_shared<Change>(name));
}

const std::string& Scene::name() {
  return *presentName;
}

// The scene is read in one frame and entered in the next, so that a loading screen can show both.
void Scene::step() {
  if (changes->empty()) return;
  std::shared_ptr<Change> change = changes->front();
  if (!change->objects) {
    // The file is read anew each time, since the game then owns the objects.
    if (auto file = Resources::loadFresh<SceneFile>("Scenes/" + change->name)) {
      change->objects = file->objects;
      change->progress = kPrepared;
      return;
    }
    change->error = "there is no scene " + change->name;
  } else {
    *presentName = change->name;
    Roots::enter(*std::exchange(change->objects, nullptr));
    change->progress = 1;
  }
  changes->pop_front();
  change->isDone = true;
}

Ref<Object> Scene::find(std::string_view path) {
  for (Object* top : tops())
    if (Ref<Object> found = findActive(*top, path)) return found;
  return {};
}

std::array<Object*, 2> Scene::tops() {
  return {&Roots::scene(), &Roots::kept()};
}
