/*
 * Times frames of twenty animated figures in two ways: animators that blend between two clips
 * built here, and people from a template who play a loaded clip while they move. The first needs
 * no content folder, as `makeController` makes its clips and states in memory.
 */
#include "engine/animation/Animator.h"

#include <benchmark/benchmark.h>

#include "engine/Engine.h"
#include "engine/animation/ClipPlayer.h"
#include "engine/scene/Project.h"
#include "engine/scene/Template.h"

namespace {

constexpr int kFigures = 20, kParts = 12;

// In both clips every part turns and moves. The animator blends from one state to the other and back all the time.
std::shared_ptr<AnimatorController> makeController() {
  auto clips = std::make_shared<ClipSet>();
  auto controller = std::make_shared<AnimatorController>();
  for (int i = 0; i < kParts; ++i)
    for (const char* property : {"position", "rotation"})
      clips->targets.push_back({"Part" + std::to_string(i), PartProperty(property)});
  for (const char* name : {"Stand", "Run"}) {
    AnimationClip clip{.name = name, .length = 1, .wrapMode = WrapMode::Loop};
    // Each clip gets a track for every target, 12 parts with 2 properties, so 24 tracks. Both
    // clips move the same targets, so each of them has to be blended.
    for (std::size_t target = 0; target < clips->targets.size(); ++target)
      clip.tracks.push_back({target, {{0.3f, Ease::InOutSine, Vec4(1)}, {1, Ease::InOutSine, Vec4(0)}}});
    clips->clips.push_back(clip);
  }
  using Test = AnimatorController::Condition::Test;
  controller->clips = clips;
  // The states point into `clips->clips`, so both clips have to be there already: a later
  // `push_back` could move them and leave the pointers dangling. `1 - i` leads state 0 to 1 and
  // state 1 to 0.
  for (std::size_t i = 0; i < 2; ++i)
    controller->states.push_back(
        {.name = clips->clips[i].name,
         .clip = &clips->clips[i],
         .transitions = {{.to = 1 - i, .blend = 0.9f, .conditions = {{Test::End}}}}});
  return controller;
}

void twentyAnimatorsThatBlend(benchmark::State& state) {
  std::shared_ptr<AnimatorController> controller = makeController();
  for (int i = 0; i < kFigures; ++i) {
    Object& figure = Object::create("Figure");
    // The children bear the names that the targets of the clips use.
    for (int part = 0; part < kParts; ++part) Object::create("Part" + std::to_string(part), &figure);
    figure.add<Animator>().setController(controller);
  }
  for (auto _ : state) Engine::step(0.02f);
  Engine::clear();
}
BENCHMARK(twentyAnimatorsThatBlend)->Unit(benchmark::kMicrosecond);

void twentyPeopleWhoRun(benchmark::State& state) {
  Resources::addFolder(Resources::ownFolder());
  Project::load();
  std::vector<Object*> people;
  for (int i = 0; i < kFigures; ++i) {
    people.push_back(&Resources::load<Template>("Figures/Human")->copy());
    ClipPlayer& player = people.back()->add<ClipPlayer>();
    player.setClips(Resources::load<ClipSet>("Clips/Swords"));
    player.play("Run");
  }
  for (auto _ : state) {
    // 0.08 in a step of 0.02 seconds is 4 units a second.
    for (Object* one : people) one->translate({0, 0, 0.08f});
    Engine::step(0.02f);
  }
  Engine::clear();
  // Undoes `addFolder`, so benchmarks that run later in this process do not find these resources.
  Resources::forgetFolders();
}
BENCHMARK(twentyPeopleWhoRun)->Unit(benchmark::kMicrosecond);

}  // namespace
