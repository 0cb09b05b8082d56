/*
 * Puts a combo display together from bare objects and feeds it numbers of hits through init. The
 * active flags then tell which grade is lit, whether the change mark is on and whether the display
 * has closed for want of hits.
 */
#include "ui/hud/run/ComBo.h"

#include "tests/support/EngineTest.h"

namespace {

struct ComBoTest : EngineTest {
  Object& root = Object::create("ComBo");
  ComBo& combo = root.add<ComBo>();
  std::vector<Ref<Object>> grades;

  ComBoTest() {
    for (const char* name : {"A", "B", "C"}) grades.push_back(Object::create(name, &root));
    combo.m_numberAdd = Object::create("Number", &root).add<UITextAdd>();
    combo.m_objectChange = Object::create("Change", &root);
    // Each score is the lowest that earns its grade: 9 hits light none, 10 light A, 20 light B and
    // 50 light C.
    combo.m_listScore = {10, 20, 50};
    combo.m_listObjectNumberMax = grades;
    auto& effect = static_cast<UITweenEffectBase&>(root.add(*Class::named("UIDotweenScaleEffect")));
    effect.delay = 1.5f, effect.duration = 0.5f;
  }
  int grade() const {
    int found = -1;
    // With several active the last one would count; -1 means that none is.
    for (int i = 0; i < 3; ++i)
      if (grades[i]->isActive()) found = i;
    return found;
  }
  bool isNew() const { return combo.m_objectChange->isActive(); }
};

TEST_F(ComBoTest, GradesComeWithTheirHits) {
  const struct {
    int hits, grade;
    bool isNew;
  } cases[] = {{9, -1, true}, {10, 0, false}, {19, 0, false}, {20, 1, true},
               {49, 1, true}, {50, 2, true},  {500, 2, true}};
  // The cases run in this order on one display, so each has to clear what the one before it lit.
  for (const auto& each : cases) {
    combo.init(each.hits);
    EXPECT_EQ(grade(), each.grade) << each.hits;
    EXPECT_EQ(isNew(), each.isNew) << each.hits;
  }
}

TEST_F(ComBoTest, ItClosesWhenNoHitComesInTime) {
  EXPECT_FLOAT_EQ(combo.getDurationMax(), 2);
  combo.init(10);
  stepFor(1.5f);
  combo.init(11);
  // Three seconds have passed since the first hit but 1.5 since the last, less than the limit of
  // 1.5 + 0.5 = 2. Another 0.6 goes beyond it.
  stepFor(1.5f);
  EXPECT_TRUE(root.isActive());
  stepFor(0.6f);
  EXPECT_FALSE(root.isActive());
  combo.init(2);
  EXPECT_TRUE(isNew()) << "a new row begins";
}

}  // namespace
