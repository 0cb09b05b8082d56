/*
 * Builds a grid of posed figures when a play script says `sheet`. show() removes the old grid and
 * measures a temporary copy, makeRoom() chooses the columns and places the camera, and addRow()
 * then fills one row for each clip. Rows lie along z and follow each other down y. Each figure is
 * scaled to a height of one, so all places are in heights of the figure.
 */
#include "app/figures/ClipSheet.h"

#include "engine/animation/StillFigure.h"
#include "engine/base/Console.h"
#include "engine/play/PlayWords.h"
#include "engine/play/ScriptHand.h"
#include "engine/render/Camera.h"
#include "engine/scene/Class.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Template.h"
#include "engine/ui/MeshText.h"

const Class ClipSheet::description =
    Class::of<ClipSheet>("ClipSheet").FIELDS(ClipSheet, row, camera, moments, room);

namespace {

constexpr const char* kThrown = "Fly";  // in this clip it is in the air, and may be lower than the floor
constexpr float kTouching = 0.05f;      // in heights of the figure; soles may sink into the floor by so much

const PlayCommand sheet("sheet", [](PlayLine& line) {
  std::string figure = line.word();
  Scene::get<ClipSheet>()->show(figure);
  ScriptHand::passFrame();
  // "Enemy/Imp" gives "Imp". Without a slash, rfind returns npos, and npos + 1 is 0, so the whole
  // name is taken.
  ScriptHand::takePicture(figure.substr(figure.rfind('/') + 1));
});

}  // namespace

void ClipSheet::show(const std::string& path) {
  auto original = Resources::load<Template>(path);
  if (!original) throw std::runtime_error("there is no figure \"" + path + "\"");
  for (const Ref<Object>& old : object().children()) old->destroyNow();

  Object& figure = original->copy(&object());
  StillFigure still(figure);
  float size = still.bounds().size().y;
  const std::vector<AnimationClip> clips = still.clips();
  figure.destroyNow();
  int columns = makeRoom(int(clips.size()));
  // Clips fill the grid line by line: with two columns and the default room, clip 3 stands 5.4 to
  // the side and 1.4 down.
  for (int i = 0; i < int(clips.size()); ++i)
    addRow(*original->original, size, clips[i],
           {room.x * float(moments) * float(i % columns), -room.y * float(i / columns)});
}

// Chooses the number of columns with which the camera can stand nearest.
int ClipSheet::makeRoom(int rows) {
  Vec2 screen = camera->pixels(), whole(0);
  int best = 1;
  camera->height = std::numeric_limits<float>::max();
  for (int columns = 1; columns <= rows; ++columns) {
    // The division rounds up: 7 clips in 2 columns need 4 lines.
    Vec2 size{room.x * float(moments * columns), room.y * float((rows + columns - 1) / columns)};
    // Either the lines or the width decide; the width is turned into a height by the proportions
    // of the screen.
    float height = std::max(size.y, size.x * screen.y / screen.x);
    // On a tie, the smaller number of columns stays.
    if (height >= camera->height) continue;
    camera->height = height;
    whole = size;
    best = columns;
  }
  Vec3 corner = object().position() + kUp * (room.y * 0.85f);  // the upper left corner of the first row
  camera->object().setPosition(
      {camera->object().position().x, corner.y - whole.y / 2, corner.z + whole.x / 2});
  return best;
}

void ClipSheet::addRow(const Object& original, float size, const AnimationClip& clip, Vec2 place) {
  Object& shelf = row->copyInactive(&object());
  shelf.setLocalPosition({0, place.y, place.x});
  shelf.getBelow<MeshText>()->setText(clip.name);
  shelf.setActive(true);
  for (int i = 0; i < moments; ++i) {
    // The first figure shows the start and the last one the end, so there must be at least two
    // moments. With six, a clip of 1 s is shown every 0.2 s.
    float moment = clip.length * float(i) / float(moments - 1);
    Object& figure = original.copy(&shelf);
    figure.setLocalScale(figure.localScale() / size);
    figure.setLocalPosition({0, 0, room.x * (float(i) + 0.5f)});
    StillFigure still(figure);
    still.pose(clip.name, moment);
    // This depth is in heights of the figure; the report multiplies it by the size to get back to
    // the figure's own units.
    float depth = shelf.position().y - still.lowest();
    if (depth > kTouching && clip.name != kThrown)
      Console::error("{} sinks {:.2f} into the floor at {:.2f} s of {}", original.name(), depth * size,
                     moment, clip.name);
  }
}
