#include "app/figures/ClipSheet.h"

#include "engine/animation/Animator.h"
#include "engine/animation/ClipPlayer.h"
#include "engine/base/Console.h"
#include "engine/play/PlayWords.h"
#include "engine/render/Camera.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Class.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Template.h"
#include "engine/ui/MeshText.h"

const Class ClipSheet::description =
    Class::of<ClipSheet>("ClipSheet")
        .field("row", &ClipSheet::row)
        .field("camera", &ClipSheet::camera)
        .field("moments", &ClipSheet::moments)
        .field("columns", &ClipSheet::columns)
        .field("room", &ClipSheet::room);

namespace {

constexpr float kTouching = 0.02f;  // in heights of the figure: soles may press into the floor a little

const PlayCommand sheet("sheet", [](PlayLine& line) { Scene::get<ClipSheet>()->show(line.word()); });

// Whatever moves the figure in the game, it stands still here.
ClipPlayer& playerOf(Object& figure) {
  if (Ref<Animator> animator = figure.getBelow<Animator>(); animator && animator->controller()) {
    std::shared_ptr<const ClipSet> clips = animator->controller()->clips;
    Object& body = animator->object();
    animator->destroyNow();
    body.getOrAdd<ClipPlayer>().setClips(clips);
  }
  Ref<ClipPlayer> player = figure.getBelow<ClipPlayer>();
  if (!player || !player->clips()) throw std::runtime_error(figure.name() + " has no clips");
  return *player;
}

float lowestOf(const Object& figure) {
  float lowest = std::numeric_limits<float>::max();
  for (const Ref<MeshRenderer>& part : figure.getAllBelow<MeshRenderer>(Inactive::LeaveOut))
    for (Vec3 corner : part->mesh ? part->mesh->positions() : std::vector<Vec3>())
      lowest = std::min(lowest, transformPoint(part->object().matrix(), corner).y);
  return lowest;
}

Box boundsOf(const Object& figure) {
  std::optional<Box> bounds;
  for (const Ref<MeshRenderer>& part : figure.getAllBelow<MeshRenderer>(Inactive::LeaveOut))
    bounds ? bounds->include(part->bounds()) : void(bounds = part->bounds());
  if (!bounds) throw std::runtime_error(figure.name() + " has nothing to see");
  return *bounds;
}

}  // namespace

void ClipSheet::show(const std::string& path) {
  auto original = Resources::load<Template>(path);
  if (!original) throw std::runtime_error("there is no figure \"" + path + "\"");
  for (const Ref<Object>& old : object().children()) old->destroyNow();

  Object& figure = original->copy(&object());
  float size = boundsOf(figure).size().y;
  const std::vector<AnimationClip> clips = playerOf(figure).clips()->clips;
  for (std::size_t i = 0; i < clips.size(); ++i) addRow(*original->original, size, clips[i], int(i));
  figure.destroyNow();
  look(clips.size());
}

void ClipSheet::addRow(const Object& original, float size, const AnimationClip& clip, int index) {
  Object& place = row->copyInactive(&object());
  float width = float(moments) * room.x;
  place.setLocalPosition({0, -room.y * float(index / columns), width * 1.05f * float(index % columns)});
  place.getBelow<MeshText>()->setText(clip.name);
  place.setActive(true);
  for (int i = 0; i < moments; ++i) {
    Object& figure = original.copy(&place);
    figure.setLocalScale(figure.localScale() / size);
    figure.setLocalPosition({0, 0, room.x * (float(i) + 0.5f)});
    ClipPlayer& player = playerOf(figure);
    player.state(clip.name).setTime(clip.length * float(i) / float(moments - 1));
    player.pose(clip.name);
    float depth = place.position().y - lowestOf(figure);
    if (depth > kTouching)
      Console::error("{} sinks {:.2f} into the floor at {:.2f} s of {}", original.name(), depth * size,
                     player.state(clip.name).time(), clip.name);
  }
}

// All of it, as large as it can be.
void ClipSheet::look(std::size_t rows) {
  int lines = (int(rows) + columns - 1) / columns;
  Vec2 whole{float(moments) * room.x * 1.05f * float(std::min(int(rows), columns)), room.y * float(lines)};
  Vec2 screen = camera->pixels();
  camera->height = std::max(whole.y, whole.x * screen.y / screen.x);
  Vec3 eye = camera->object().position();
  camera->object().setPosition(
      {eye.x, object().position().y + room.y - whole.y / 2, object().position().z + whole.x / 2});
}
