// Checks all clips of the roles: no weapon goes through a face or a coat, and nothing sinks into the floor.
#include "core/toolkit/CommonTools.h"
#include "engine/animation/StillFigure.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Template.h"
#include "tests/support/EngineTest.h"
#include "tests/support/GameContent.h"

namespace {

constexpr int kMoments = 15;         // checked in each clip
constexpr int kEach = 5;             // checks only every fifth corner of a weapon
constexpr float kSoftFloor = 0.05f;  // soles may sink into the floor by so much

struct FiguresTest : EngineTest {
  GameContent content;
};

// Counts the surfaces that a line from the point to the right leaves and enters.
bool isInside(Vec3 point, const Mesh& mesh) {
  int left = 0;
  const std::vector<Vec3>& corners = mesh.positions();
  for (std::size_t i = 0; i < mesh.triangles().size(); i += 3) {
    Vec3 a = corners[mesh.triangles()[i]] - point, b = corners[mesh.triangles()[i + 1]] - point,
         c = corners[mesh.triangles()[i + 2]] - point;
    float ab = a.y * b.z - a.z * b.y, bc = b.y * c.z - b.z * c.y, ca = c.y * a.z - c.z * a.y;
    bool isHit = (ab > 0 && bc > 0 && ca > 0) || (ab < 0 && bc < 0 && ca < 0);
    if (isHit && (a.x * bc + b.x * ca + c.x * ab) / (ab + bc + ca) > 0) left += ab + bc + ca > 0 ? 1 : -1;
  }
  return left != 0;
}

bool touches(const MeshRenderer& held, const MeshRenderer& part) {
  if (!held.bounds().overlaps(part.bounds())) return false;
  const std::vector<Vec3>& corners = held.mesh->positions();
  for (std::size_t i = 0; i < corners.size(); i += kEach) {
    Vec3 corner = part.object().toLocal(held.object().toWorld(corners[i]));
    if (part.mesh->bounds().contains(corner) && isInside(corner, *part.mesh)) return true;
  }
  return false;
}

struct Held {
  Ref<MeshRenderer> thing, part;  // these two must not touch
};

// Weapons must not touch the face or the coat. Gloves may touch the coat.
std::vector<Held> thingsHeldBy(Object& figure) {
  std::vector<Held> all;
  for (const char* hand : {"HandR", "HandL"}) {
    Ref<Object> fist = figure.findBelow(hand);
    for (const Ref<MeshRenderer>& thing : fist->getAllBelow<MeshRenderer>()) {
      if (thing->isEmpty() || &thing->object() == fist.get()) continue;
      Ref<Object> grip = fist->child(0);
      for (const char* name : {"Head", "Torso"}) {
        bool isGlove = !thing->object().isBelow(*grip);
        Ref<MeshRenderer> part = figure.findBelow(name)->get<MeshRenderer>();
        if (!part->isEmpty() && !(isGlove && name == std::string_view("Torso"))) all.push_back({thing, part});
      }
    }
  }
  return all;
}

void expectRoomInAllClips(Object& figure) {
  StillFigure still(figure);
  std::vector<Held> held = thingsHeldBy(figure);
  for (const AnimationClip& clip : still.clips())
    for (int moment = 0; moment < kMoments; ++moment) {
      float time = clip.length * float(moment) / (kMoments - 1);
      SCOPED_TRACE(fmt::format("{} of {} at {:.2f} s", clip.name, figure.name(), time));
      still.pose(clip.name, time);
      EXPECT_GT(still.lowest(), -kSoftFloor);
      for (const Held& one : held)
        EXPECT_FALSE(touches(*one.thing, *one.part))
            << one.thing->object().name() << " in " << one.part->object().name();
    }
}

TEST_F(FiguresTest, RolesHaveRoomForAllTheirWeapons) {
  for (const auto& role : Resources::loadAll<Template>("Players/Model")) {
    Object& figure = role->copy();
    for (const char* tag : {"Weapon1", "Weapon2", "Weapon3"})
      for (const Ref<Object>& weapon : CommonTools::FindChildByTags(figure, tag)) weapon->setActive(true);
    figure.findTagged("Wing")->setActive(false);  // wings have clips of their own
    expectRoomInAllClips(figure);
    figure.destroyNow();
  }
}

}  // namespace
