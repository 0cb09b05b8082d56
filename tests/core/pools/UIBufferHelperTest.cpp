#include "core/pools/UIBufferHelper.h"

#include "tests/support/EngineTest.h"

namespace {

struct UIBufferHelperTest : EngineTest {
  Ref<Object> digit = Object::createInactive("digit");
};

TEST_F(UIBufferHelperTest, CopiesComeBackOnce) {
  Object& first = GameHelper::InstantiateObject(digit);
  EXPECT_TRUE(first.isActive());
  GameHelper::DestroyObject(first, digit, 0.5f);
  stepFor(0.3f);
  EXPECT_TRUE(first.isActive());
  GameHelper::DestroyObject(first, digit);
  EXPECT_FALSE(first.isActive());
  EXPECT_EQ(&GameHelper::InstantiateObject(digit), &first);
  stepFor(0.5f);
  EXPECT_TRUE(first.isActive()) << "the first wait was cancelled";
}

TEST_F(UIBufferHelperTest, MakesCopiesInAdvance) {
  Object& used = GameHelper::InstantiateObject(digit);
  GameHelper::initPoor(digit, 3, false);
  GameHelper::initPoor(digit, 2, false);
  Ref<Object> holder = UIBufferHelper::instance->object();
  EXPECT_EQ(holder->childCount(), 3);
  GameHelper::initPoor(digit, 0, true);
  EXPECT_EQ(holder->childCount(), 0);
  EXPECT_TRUE(used.isActive());
}

TEST_F(UIBufferHelperTest, CopiesEndWithTheirOriginal) {
  Object& used = GameHelper::InstantiateObject(digit);
  GameHelper::initPoor(digit, 3, false);
  digit->destroy();
  step(2);
  EXPECT_EQ(UIBufferHelper::instance->object().childCount(), 0);
  Ref<Object> last = used;
  GameHelper::DestroyObject(last, digit, 0.1f);
  stepFor(0.3f);
  EXPECT_FALSE(last);
}

}  // namespace
