// Words of play scripts for the road viewer: edit road Road_1_4 / select object Road_1_4/Chunks
#include "app/roads/RoadEditor.h"
#include "engine/play/PlayWords.h"
#include "engine/scene/Scene.h"

namespace {

const PlayCommand editRoad("edit road", [](PlayLine& line) {
  Ref<RoadEditor> editor = Scene::get<RoadEditor>();
  std::string name = line.word();
  editor->Open(name);
  if (editor->message() != name) throw std::runtime_error(editor->message());
});

const PlayCommand selectObject("select object", [](PlayLine& line) {
  std::string path = line.word();
  Ref<Object> object = Scene::find(path);
  if (!object) throw std::runtime_error("there is no object " + path);
  Scene::get<RoadEditor>()->Select(object);
});

}  // namespace
