/*
 * Runs downloads against local servers while the test steps frames, and checks that slow, endless
 * or failing ones end with an error and hold up neither frames nor other requests. A request
 * returns at once with an answer that is filled in during later frames, so tests look at it after
 * arrived() has stepped that far. The limits Http::longestAnswer and Http::patience are shared by
 * the whole process, so a test that changes one puts it back.
 */
#include "engine/storage/Http.h"

#include <unistd.h>

#include "engine/base/Routine.h"
#include "engine/storage/Files.h"
#include "tests/support/DataFolder.h"
#include "tests/support/EngineTest.h"
#include "tests/support/HttpServer.h"
#include "tests/support/SilentNameServer.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;

struct Reader : Component {
  static const Class description;
  // The address is taken by value because the coroutine goes on after the call, when a referenced
  // temporary would be gone.
  Routine read(std::string address) {
    auto page = Http::get(address);
    co_await page;
    Journal::note(page->error + page->body);
  }
};
const Class Reader::description = Class::of<Reader>("Reader");

struct HttpTest : EngineTest {
  HttpServer server;

  // Steps frames until the answer has come. Nothing else in these tests takes real time.
  template <class Answer>
  const HttpAnswer& arrived(const Answer& answer) {
    EXPECT_TRUE(stepUntil([&] { return answer->isDone; }));
    // This refers into the answer, so with a temporary answer it may only be used within the same
    // expression.
    return *answer;
  }
};

TEST_F(HttpTest, GetsTextsAndBytes) {
  std::string bytes(300'000, '\0');
  server.answer("/list.xml", "灯笼");
  server.answer("/picture", bytes);
  server.answer("/broken", "sorry", 500);
  DataFolder player;
  Files::write("secret.txt", "of the player");

  auto list = Http::get(server.address() + "/list.xml"), picture = Http::get(server.address() + "/picture");
  auto missing = Http::get(server.address() + "/missing"), broken = Http::get(server.address() + "/broken");
  // A local file must not be readable through an address, even though it exists.
  auto file = Http::get("file://" + player.path().string() + "/secret.txt");
  auto nowhere = Http::get("http://127.0.0.1:1/"), otherKind = Http::get("ftp://127.0.0.1/");
  EXPECT_FALSE(list->isDone) << "never inside the call";

  EXPECT_EQ(arrived(list).body, "灯笼");
  EXPECT_EQ(list->status, 200);
  EXPECT_EQ(list->error, "");
  // Compared outside EXPECT_EQ so that a failure doesn't print 300,000 bytes.
  EXPECT_TRUE(arrived(picture).body == bytes);
  EXPECT_EQ(picture->progress, 1);
  EXPECT_EQ(arrived(broken).body, "sorry");
  EXPECT_THAT(broken->error, HasSubstr("500"));
  EXPECT_THAT(arrived(missing).error, HasSubstr("404"));
  for (const auto& one : {file, nowhere, otherKind}) {
    EXPECT_NE(arrived(one).error, "");
    EXPECT_EQ(one->body, "");
  }
}

TEST_F(HttpTest, SilenceHoldsNobodyUp) {
  server.answer("/never", "", HttpServer::kSilent);
  server.answer("/now", "here");
  auto forgotten = Http::get(server.address() + "/never");
  auto limited = Http::post(server.address() + "/never", {{"name", "a&b=灯"}, {"value", "1"}}, 0.5f);
  EXPECT_EQ(arrived(Http::get(server.address() + "/now")).body, "here");
  EXPECT_NE(arrived(limited).error, "");
  // The & and = inside the value are escaped, or the server would take them for separators between
  // fields.
  EXPECT_THAT(server.requests(), testing::Contains("POST /never name=a%26b%3D%E7%81%AF&value=1"));
  EXPECT_FALSE(forgotten->isDone);
}

// A process can only have so many files and connections open.
TEST_F(HttpTest, ManyDownloadsTakeTurns) {
  // Listing the folder opens a descriptor itself, but does so in both counts, so the difference is
  // right.
  auto open = [] { return std::ranges::distance(std::filesystem::directory_iterator("/proc/self/fd")); };
  auto before = open();
  server.answer("/never", "", HttpServer::kSilent);
  for (int i = 0; i < 300; ++i) Http::get(server.address() + "/never");
  HttpServer other;
  other.answer("/now", "here");
  // The 300 unanswered requests go to the first server and must not keep another server's answer
  // waiting.
  EXPECT_EQ(arrived(Http::get(other.address() + "/now")).body, "here");
  EXPECT_LT(open(), before + 100);
}

TEST_F(HttpTest, EndlessAnswersEnd) {
  std::size_t before = std::exchange(Http::longestAnswer, 100'000);
  server.answer("/long", std::string(100'001, 'a'));
  // The limit itself is still allowed; one byte more is an error.
  server.answer("/fits", std::string(100'000, 'a'));
  EXPECT_EQ(arrived(Http::get(server.address() + "/long")).error, "the answer is too long");
  EXPECT_EQ(arrived(Http::get(server.address() + "/fits")).error, "");
  Http::longestAnswer = before;
}

TEST_F(HttpTest, ASilentNameServerHoldsNoFrameUp) {
  using Watch = std::chrono::steady_clock;
  SilentNameServer names;
  auto given = Http::post("http://lantern-road.example/", {}, 0.05f);
  auto forgotten = Http::get("http://lantern-road.example/");
  Watch::duration longest{};
  for (int i = 0; i < 1000 && !given->isDone; ++i) {
    auto start = Watch::now();
    step();
    longest = std::max(longest, Watch::now() - start);
    usleep(1000);
  }
  EXPECT_NE(given->error, "");
  auto start = Watch::now();
  // Timed as well, since dropping a request must not wait for its name lookup to finish.
  Http::forget();
  EXPECT_LT(std::max(longest, Watch::now() - start), std::chrono::seconds(1));
}

TEST_F(HttpTest, RoutinesWaitForIt) {
  server.answer("/now", "here");
  Routine reading = Object::create("reader").add<Reader>().read(server.address() + "/now");
  stepUntil([&] { return !reading.isRunning(); });
  EXPECT_THAT(Journal::take(), ElementsAre("here"));
}

TEST_F(HttpTest, AServerThatFallsSilentIsGivenUp) {
  server.answer("/never", "", HttpServer::kSilent);
  Http::patience = 1;
  EXPECT_NE(arrived(Http::get(server.address() + "/never")).error, "");
  Http::patience = 30;
}

}  // namespace
