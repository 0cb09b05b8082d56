// The pets that show themselves beside an offer.
#include <set>

#include "tests/ui/flow/FlowTest.h"
#include "ui/gear/pets/UIPackagePetAnimation.h"
#include "ui/gear/pets/petamiation.h"

namespace {

struct PackagePetsTest : FlowTest {
  Ref<Object> place = Object::create("Package");

  // The names and their nesting are part of the setup. Pets are named from 1 but returned from
  // index 0, so pets[0] is Pet_1.
  std::vector<Ref<Animator>> addPets(int pets) {
    std::vector<Ref<Animator>> added;
    Object& row = Object::create("GameObject (1)", Object::create("zhuangshi3", place));
    for (int i = 1; i <= pets; ++i)
      added.push_back(Object::create(fmt::format("Pet_{}", i), row).add<Animator>());
    return added;
  }
};

TEST_F(PackagePetsTest, EachPetComesOnceInARound) {
  auto pets = addPets(5);
  auto& show = place->add<UIPackagePetAnimation>();
  for (const auto& pet : pets) EXPECT_EQ(pet->speed(), 0) << "the screen of pets is closed";
  for (int round = 0; round < 20; ++round) {
    // The pet that ended the round before must stay out of the next one, which leaves four of
    // five. In the first round all five come, so ind has to start outside 0 to 4.
    int last = show.ind;
    std::set<int> seen;
    for (int i = 0; i < (round ? 4 : 5); ++i) {
      show.RandomPlay();
      seen.insert(show.ind);
      EXPECT_EQ(pets[show.ind]->speed(), 1);
    }
    EXPECT_EQ(seen.size(), round ? 4u : 5u);
    EXPECT_FALSE(seen.contains(last));
  }
}

TEST_F(PackagePetsTest, EachHasTimeToShowItself) {
  UIManager::instance->ShowPanel("PetUI");
  UIManager::instance->ShowPanel("UIPackagePet");
  auto show = widget("UIPackagePet")->getBelow<UIPackagePetAnimation>();
  int turns = 0;
  float since = 0;
  for (float time = 0; time < 15; time += 0.02f) {
    // A turn is noticed by a change of ind. Since the last one more than 0.8 seconds must have
    // gone by, and this holds for the first turn too.
    int before = show->ind;
    step();
    since += 0.02f;
    if (show->ind == before) continue;
    EXPECT_GT(since, 0.8f) << "pet " << before << " hangs in the air";
    since = 0;
    ++turns;
  }
  EXPECT_GT(turns, 6);
  EXPECT_LT(turns, 16);
}

// Neither an empty row nor a missing fifth pet may cause a crash, and a single pet may follow
// itself.
TEST_F(PackagePetsTest, OnePetOrNoneIsEnough) {
  place->add<UIPackagePetAnimation>().RandomPlay();
  addPets(1);
  auto& show = place->add<UIPackagePetAnimation>();
  for (int i = 0; i < 3; ++i) show.RandomPlay();
  EXPECT_EQ(show.ind, 0);
  show.PlayPet5Action();
}

TEST_F(PackagePetsTest, TheRowChangesAfterThreeSeconds) {
  auto pets = addPets(5);
  // The object stays off until all five fields are filled, so the component does not start with
  // empty ones.
  place->setActive(false);
  auto& row = place->add<petamiation>();
  Ref<Object>* fields[] = {&row.pet1, &row.pet2, &row.pet3, &row.pet4, &row.pet5};
  for (int i = 0; i < 5; ++i) *fields[i] = pets[i]->object();
  place->setActive(true);
  auto forward = [&] {
    return std::ranges::count_if(pets, [](const auto& pet) { return pet->speed() == 1; });
  };
  EXPECT_EQ(pets[4]->speed(), 1);
  EXPECT_EQ(forward(), 1);
  // Speed -1 marks the pet, so that a return to 1 can only come from the row. The two waits, 2.9
  // and then 0.2 seconds, lie on either side of the three seconds.
  pets[4]->setSpeed(-1);
  row.rans = 5;  // the last one whose turn can come at once
  stepFor(2.9f);
  EXPECT_EQ(forward(), 0);
  stepFor(0.2f);
  EXPECT_EQ(forward(), 1);
  EXPECT_EQ(pets[4]->speed(), 1);
}

}  // namespace
