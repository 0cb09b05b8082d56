// Poses people in all clips of their class of weapon: what they hold stays out of their faces and coats, and nothing
// sinks into the floor.
#include "engine/animation/StillFigure.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Project.h"
#include "engine/scene/Template.h"
#include "tests/support/EngineTest.h"

namespace {

constexpr int kMoments = 15;         // of each clip
constexpr int kEach = 5;             // so many corners of a weapon stand for the others
constexpr float kSoftFloor = 0.05f;  // soles may press into it

struct FiguresTest : EngineTest {
  FiguresTest() {
    Resources::addFolder(Resources::ownFolder());
    Project::load();
  }
  ~FiguresTest() override { Resources::forgetFolders(); }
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

bool touches(const MeshRenderer& weapon, const MeshRenderer& part) {
  const std::vector<Vec3>& corners = weapon.mesh->positions();
  for (std::size_t i = 0; i < corners.size(); i += kEach)
    if (isInside(part.object().toLocal(weapon.object().toWorld(corners[i])), *part.mesh)) return true;
  return false;
}

TEST_F(FiguresTest, WeaponsStayOutOfFacesAndCoatsAndNothingSinksIntoTheFloor) {
  struct {
    const char *clips, *weapon;
    std::vector<const char*> sockets, parts;
  } const kClasses[] = {
      {"Clips/Fists", "Weapons/BronzeGloves", {"HandR", "HandL"}, {"Head"}},
      {"Clips/Swords", "Weapons/SteelSword", {"GripR"}, {"Head", "Torso"}},
      {"Clips/Hammers", "Weapons/StoneHammer", {"GripR"}, {"Head", "Torso"}},
      {"Clips/Fans", "Weapons/PaperFan", {"GripR", "GripL"}, {"Head", "Torso"}},
      {"Clips/Ribbons", "Weapons/RedRibbon", {"GripR"}, {"Head", "Torso"}},
  };
  auto hero = Resources::load<Template>("Figures/Hero");
  for (const auto& one : kClasses) {
    Object& figure = hero->copy();
    figure.findBelow("Scarf")->destroyNow();
    std::vector<MeshRenderer*> weapons;
    for (const char* socket : one.sockets) {
      weapons.push_back(&Object::create("weapon", figure.findBelow(socket)).add<MeshRenderer>());
      weapons.back()->mesh = Resources::load<Mesh>(one.weapon);
    }
    figure.add<ClipPlayer>().setClips(Resources::load<ClipSet>(one.clips));
    StillFigure still(figure);
    for (const AnimationClip& clip : still.clips())
      for (int moment = 0; moment < kMoments; ++moment) {
        float time = clip.length * float(moment) / (kMoments - 1);
        SCOPED_TRACE(fmt::format("{} of {} at {:.2f} s", clip.name, one.clips, time));
        still.pose(clip.name, time);
        EXPECT_GT(still.lowest(), -kSoftFloor);
        for (MeshRenderer* weapon : weapons)
          for (const char* part : one.parts)
            EXPECT_FALSE(touches(*weapon, *figure.findBelow(part)->get<MeshRenderer>())) << part;
      }
    figure.destroyNow();
  }
}

}  // namespace
