#include "game/enemies/boss/NianBoss.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/scene/Template.h"
#include "tests/game/enemies/FightTest.h"

namespace {

TEST_F(FightTest, Dump) {
  Object& figure = Resources::load<Template>("Enemy/NianBoss")->copy();
  auto ani = figure.get<ClipPlayer>();
  for (const char* clip : {"QTE_boss虚弱状态", "QTE_boss倒地状态"}) {
    ani->state(clip).setNormalizedTime(0.999f);
    ani->pose(clip);
    step(1);
    for (const char* name : {"LegL", "ShinL", "ShoeL", "Head", "Mouth", "Wound"}) {
      Vec3 p = figure.findBelow(name)->position();
      fmt::print("{} {} {:.2f} {:.2f} {:.2f}\n", clip, name, p.x, p.y, p.z);
    }
  }
}

}  // namespace
