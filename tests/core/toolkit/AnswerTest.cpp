/*
 * Checks a callback that is delivered once, either with a real answer or with the fallback given
 * when it was made. Dropping, replacing or destroying an unanswered one delivers the fallback;
 * moving hands the duty on, and forgetting cancels it. Delivery depends on the asking object,
 * which must still exist. The journal records what arrived and in which order.
 */
#include "core/toolkit/Answer.h"

#include "tests/support/EngineTest.h"

namespace {

using testing::ElementsAre;

struct AnswerTest : EngineTest {
  Object& asker = Object::create("asker");

  Answer<std::string> ask(const std::string& name) {
    return {asker, [name](const std::string& answer) { Journal::note(name + " " + answer); }, "no"};
  }
};

TEST_F(AnswerTest, ComesExactlyOnce) {
  {
    Answer<std::string> answer = ask("A");
    answer("yes");
    answer("yes");
    EXPECT_FALSE(answer);
  }
  { ask("B"); }
  {
    Answer<std::string> answer = ask("C");
    // The assignment delivers C's fallback at once, while D's waits for the end of the scope.
    answer = ask("D");  // replaced
    EXPECT_THAT(Journal::take(), ElementsAre("A yes", "B no", "C no"));
    Answer<std::string> elsewhere = std::move(answer);
    EXPECT_TRUE(Journal::take().empty()) << "it only moved";
  }
  EXPECT_THAT(Journal::take(), ElementsAre("D no"));
  ask("E").forget();
  EXPECT_TRUE(Journal::take().empty());
}

TEST_F(AnswerTest, MayAskAgainWhileItIsGiven) {
  Answer<int> place;
  place = {asker,
           [&](int first) {
             // The callback assigns to the very answer that is running it, so that answer must
             // already be spent before the call, or the new one would be lost. The inner lambda
             // copies first, which is gone by the second call.
             place = {asker, [=](int second) { Journal::note(fmt::format("{} {}", first, second)); }, 0};
           },
           0};
  place(1);
  place(2);
  EXPECT_THAT(Journal::take(), ElementsAre("1 2"));
}

struct Asker : Component {
  static const Class description;
  void hear(int answer) { Journal::note(fmt::format("heard {}", answer)); }
};
const Class Asker::description = Class::of<Asker>("Asker");

TEST_F(AnswerTest, GoesToAFunctionOfTheAsker) {
  Answer<int> answer{asker.add<Asker>(), &Asker::hear, -1};
  answer.drop();
  EXPECT_THAT(Journal::take(), ElementsAre("heard -1"));
}

TEST_F(AnswerTest, IsSilentWhenTheAskerIsGone) {
  Answer<std::string> answer = ask("A");
  asker.destroyNow();
  answer("yes");
  answer.drop();
  EXPECT_TRUE(Journal::take().empty());
}

}  // namespace
