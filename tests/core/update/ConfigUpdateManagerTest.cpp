/*
 * Plays whole update sessions against a local HTTP server and compares the tables the game then
 * reads. A test first fills the update list and the server's answers, then starts the game, which
 * publishes the list as it is at that moment, and runs frames until no request is open. Files in
 * the data folder outlast a restart, so a second start shows what was remembered, left waiting or
 * lost. Because a table's only row is its version, reading a table tells which version is
 * installed.
 */
#include "core/update/ConfigUpdateManager.h"

#include <poll.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>

#include "core/data/GameDataManager.h"
#include "core/tables/FileUtil.h"
#include "core/tables/Installation.h"
#include "engine/Engine.h"
#include "engine/render/Texture.h"
#include "engine/storage/Files.h"
#include "engine/storage/Http.h"
#include "engine/storage/Preferences.h"
#include "engine/storage/XmlRecords.h"
#include "tests/support/ContentFolder.h"
#include "tests/support/DataFolder.h"
#include "tests/support/EngineTest.h"
#include "tests/support/HttpServer.h"

namespace {

using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;
using testing::StartsWith;

std::string table(int version) {
  return writeXml(std::vector<int>{version});
}

struct ConfigUpdateManagerTest : EngineTest {
  DataFolder player;
  ContentFolder content;
  HttpServer server;
  UpdateInfo list;

  ConfigUpdateManagerTest() { list.version = 7; }

  // Lets the server offer a table whose only row is its version.
  UpdateItem& offer(const std::string& name, int version) {
    // Items are shared, so the returned reference stays valid while the list grows, and a test can
    // still change version, type or localVer until the next start writes the list out. Numbers
    // count from 1 in the order of the offers; groups refer to them.
    auto item = std::make_shared<UpdateItem>();
    item->fileName = name;
    item->id = int(list.items.size()) + 1;
    item->version = version;
    item->url = server.address() + "/" + name;
    list.items.push_back(item);
    server.answer("/" + name, table(version));
    return *item;
  }

  void package(const std::string& name, int version) {
    content.write("data/" + name + ".xml", table(version));
    packaged.items.push_back(std::make_shared<UpdateItem>());
    packaged.items.back()->fileName = name;
    // Packaged items count from 101, so their numbers differ from those of the same names in the
    // server's list.
    packaged.items.back()->id = 100 + int(packaged.items.size());
    packaged.items.back()->version = version;
    content.write("data/updateConfig7.xml", writeXml(packaged));
  }

  // Starts the game anew and lets it update.
  void start(int version = 7) { start(version, server.address() + "/vkx/"); }
  void start(int version, const std::string& centre) {
    // The list is written anew at each start, so changes made to it since the last one reach the
    // server here. Clearing the engine then ends the previous game before its successor is built.
    server.answer("/vkx/12/updateConfig7.xml", writeXml(list));
    Engine::clear();
    Preferences::open();
    GameDataManager::Initialize();
    GameDataManager::setVal(G_DataType::GAME_APP_ID, 12);
    GameDataManager::setVal(G_DataType::CONFIG_VERSION, version);
    Object::create("files").add<FileUtil>();
    auto& updater = Object::create("updater").add<ConfigUpdateManager>();
    updater.configCentre = centre;
    for (const char* name : {"items", "shop"}) {
      std::vector<int> rows;
      // Both tables are loaded before the update, with a callback owned by the updater, so that
      // their later replacement shows in the journal. Emptying the journal below leaves only what
      // the update itself causes.
      FileUtil::loadConfig(name, rows, {updater, [](std::string name) { Journal::note("reload " + name); }});
    }
    Journal::take();
    updater.Initialize();
  }
  void run(int frames) {
    // The short sleep gives the server time to answer between frames; without it a few frames
    // could pass before anything arrives.
    for (int i = 0; i < frames; ++i) step(), usleep(200);
  }
  void run() {
    // Five frames go by before the first look at the connection, since a request need not be open
    // right after the start.
    do run(5);
    while (Http::isBusy());
    step();  // the last answer may have come at the very end
  }

  static int read(const std::string& name) {
    std::vector<int> rows;
    FileUtil::loadConfig(name, rows);
    // An empty table reads as 0, which no test uses as a version, so 0 means that there is no such
    // table.
    return rows.empty() ? 0 : rows.front();
  }
  std::vector<std::string> requests() {
    auto all = server.requests();
    // Returns only what came in since the last call by moving the mark to the end. A call whose
    // result is dropped therefore serves to forget earlier requests.
    return {all.begin() + std::exchange(m_seen, all.size()), all.end()};
  }

  UpdateInfo packaged;

 private:
  std::size_t m_seen = 0;
};

TEST_F(ConfigUpdateManagerTest, NewTablesComeIntoTheRunningGame) {
  content.write("data/items.xml", table(1));
  offer("items", 3);
  EXPECT_EQ(read("items"), 1);
  start();
  run();
  EXPECT_EQ(read("items"), 3);
  EXPECT_THAT(Journal::take(), ElementsAre("reload items"));
  EXPECT_THAT(requests(), ElementsAre("GET /vkx/12/updateConfig7.xml", "GET /items"));
  EXPECT_EQ(ConfigUpdateManager::getCurVersion(ConfigUpdateManager::KEY_CONFIG_VERSION), 7);

  // The list for version 7 and the table are both stored by now, so a restart needs no request at
  // all. Once the table is deleted, only the table is fetched again, not the list.
  start();
  run();
  EXPECT_THAT(requests(), IsEmpty()) << "all is there";
  Files::remove(PathConfig::getFilePath(ConfigType::XML, "items"));
  start();
  run();
  EXPECT_THAT(requests(), ElementsAre("GET /items"));
  EXPECT_EQ(read("items"), 3);
}

TEST_F(ConfigUpdateManagerTest, NothingIsFetchedWithoutAVersion) {
  offer("items", 3);
  start(0);
  run();
  EXPECT_THAT(requests(), IsEmpty());
}

TEST_F(ConfigUpdateManagerTest, GroupsAreInstalledAsAWhole) {
  package("prices", 2);
  offer("items", 2);
  offer("shop", 2);
  offer("prices", 2);  // its packaged copy is as new
  // The group names shop, prices and items by number, in this order. With items failing, the
  // finished download of shop is kept aside; the next start fetches items alone and installs both,
  // and the reloads follow the group's order rather than the list's.
  list.groups = {{1, {2, 3, 1}}};
  server.answer("/items", "", 503);
  start();
  run();
  EXPECT_EQ(read("shop"), 0) << "waits for the items";

  server.answer("/items", table(2));
  requests();
  start();
  run();
  EXPECT_THAT(requests(), Not(Contains("GET /shop"))) << "the shop had been waiting since the last start";
  EXPECT_EQ(read("shop") + read("items"), 4);
  EXPECT_THAT(Journal::take(), ElementsAre("reload shop", "reload items"));
}

TEST_F(ConfigUpdateManagerTest, AGroupChangesAsAWholeWhenTheNextReleasePackagesAPart) {
  offer("items", 2);
  offer("shop", 2);
  list.groups = {{1, {1, 2}}};
  start();
  run();
  EXPECT_EQ(read("items") + read("shop"), 4);

  // The new release brings items 3 along, while shop 3 can't be had yet. Showing the packaged
  // items beside shop 2 would mix two versions in one group, so both stay at 2 until shop 3
  // arrives. The stored list has to go first, or the changed one would not be fetched.
  list.items[0]->version = list.items[1]->version = 3;
  package("items", 3);
  Files::remove(PathConfig::getFilePath(ConfigType::XML, "updateConfig7"));
  server.answer("/shop", "", 503);
  start();
  run();
  EXPECT_EQ(read("items"), 2) << "as long as there is no shop that fits";
  EXPECT_EQ(read("shop"), 2);

  server.answer("/shop", table(3));
  Journal::take();
  start();
  run();
  EXPECT_EQ(read("items"), 3);
  EXPECT_EQ(read("shop"), 3);
  EXPECT_THAT(Journal::take(), ElementsAre("reload items", "reload shop"));
}

TEST_F(ConfigUpdateManagerTest, AWithdrawnFileDoesNotHoldUpItsGroup) {
  offer("items", 2);
  // A localVer of -1 marks a file as withdrawn. Nothing will be downloaded for it, so a group that
  // waited for it would never be installed.
  offer("shop", 2).localVer = -1;
  list.groups = {{1, {1, 2}}};
  start();
  run();
  EXPECT_EQ(read("items"), 2);
}

TEST_F(ConfigUpdateManagerTest, AListThatNamesAFileTwiceChangesNothing) {
  offer("items", 2);
  offer("items", 3);
  start();
  run();
  EXPECT_EQ(read("items"), 0);
  EXPECT_THAT(logged(), Contains(HasSubstr("the update list has items twice")));
}

TEST_F(ConfigUpdateManagerTest, WhatIsNoTableReplacesNothing) {
  package("items", 1);
  offer("items", 2);
  start();
  run();
  offer("items", 3);
  // Only the offer of version 3 remains, as a list with the name twice would be refused as a
  // whole.
  list.items.erase(list.items.begin());
  for (const char* answer :
       {"<html><body>Please log in</body></html>", "<ArrayOfInt><int>3</int>", "",
        "<!DOCTYPE x><ArrayOfInt/>", "<ArrayOfShip/>", "<ArrayOfInt/>",
        "<ArrayOfInt><int>three</int></ArrayOfInt>"}) {
    server.answer("/items", answer);
    Files::remove(PathConfig::getFilePath(ConfigType::XML, "updateConfig7"));
    start();
    run();
    EXPECT_EQ(read("items"), 2) << answer;
  }
  // Each start empties the journal, so this speaks for the last of the answers.
  EXPECT_THAT(Journal::take(), IsEmpty());
}

TEST_F(ConfigUpdateManagerTest, OtherFilesThanTables) {
  std::string picture = Texture::makeEmpty(3, 3)->encodePng();
  offer("rules", 1).type = ConfigType::TEXT;
  offer("gift", 1).type = ConfigType::IMAGE;
  offer("login", 1).type = ConfigType::IMAGE;
  // This replaces the table that the offer had set as the answer. The login item keeps that table
  // and so is refused as an image, which is why the second start asks for it again and for nothing
  // else.
  server.answer("/gift", picture);
  start();
  run();
  EXPECT_EQ(Files::read(PathConfig::getFilePath(ConfigType::TEXT, "rules")), table(1));
  EXPECT_EQ(Files::read(PathConfig::getFilePath(ConfigType::IMAGE, "gift")), picture);
  EXPECT_FALSE(Files::exists(PathConfig::getFilePath(ConfigType::IMAGE, "login"))) << "it was no picture";
  requests();
  start();
  run();
  EXPECT_THAT(requests(), ElementsAre("GET /login"));
}

TEST_F(ConfigUpdateManagerTest, FilesCanBeWithdrawn) {
  offer("items", 2);
  UpdateItem& shop = offer("shop", 2);
  start();
  run();
  EXPECT_EQ(read("shop"), 2);
  shop.localVer = -1;
  list.version = 8;
  server.answer("/vkx/12/updateConfig8.xml", writeXml(list));
  // The list for version 8 is already stored, so the withdrawal is carried out from the local
  // copy.
  FileUtil::writeConfigToFile("updateConfig8", list, true);
  requests();
  start(8);
  run();
  EXPECT_EQ(read("shop"), 0);
  EXPECT_THAT(requests(), Not(Contains("GET /shop")));
}

TEST_F(ConfigUpdateManagerTest, NamesWithPathsAreSkipped) {
  Files::write("save.xml", "precious");
  // The first name would lead a deletion out of the tables' folder to the saved game, the second
  // would lead a download out of it. Both are passed over, also as members of a group, and the
  // ordinary item is still fetched.
  offer("../save", 2).localVer = -1;
  offer("../../evil", 2);
  offer("items", 2);
  list.groups = {{1, {1, 2}}};
  start();
  run();
  EXPECT_THAT(requests(), ElementsAre("GET /vkx/12/updateConfig7.xml", "GET /items"));
  EXPECT_EQ(Files::read("save.xml"), "precious");
}

TEST_F(ConfigUpdateManagerTest, AnyStepCanBeTheLast) {
  offer("items", 5);
  offer("shop", 5);
  list.groups = {{1, {1, 2}}};
  for (int frames = 0; frames < 12; ++frames) {
    // Each round gets an empty data folder, so that no table from an earlier round can hide an
    // unfinished update.
    DataFolder fresh;
    start();
    run(frames);
    start();
    // Read before any frame has run: a start must find the group either untouched or completely
    // installed, wherever the last game stopped. After a full run both tables are at 5, which
    // makes 10.
    EXPECT_EQ(read("items"), read("shop")) << "after " << frames;
    run();
    EXPECT_EQ(read("items") + read("shop"), 10) << "after " << frames;
  }
}

TEST_F(ConfigUpdateManagerTest, KilledInstallationsAreFinished) {
  constexpr const char* kNames[] = {"items", "shop", "prices"};
  int pipes[2], installed = 0;
  ASSERT_EQ(pipe(pipes), 0);
  auto installForever = [&] {
    // The child has its own copy of the counter and goes on from the last version the parent
    // knows. It reports a version only after its installation, so a reported one must be found
    // later. Should the pipe fail, _exit leaves without running the parent's test code a second
    // time.
    for (int version = installed + 1;; ++version) {
      std::vector<Installation::File> files;
      for (const char* name : kNames) {
        Files::write(PathConfig::getTmpFilePath(ConfigType::XML, name), table(version));
        files.push_back({name, ConfigType::XML});
      }
      Installation::install(files);
      if (write(pipes[1], &version, sizeof version) != sizeof version) _exit(1);
    }
  };
  for (int i = 0; i < 20; ++i) {
    pid_t child = fork();
    if (child == 0) installForever();
    // This waits for the first one.
    ASSERT_EQ(::read(pipes[0], &installed, sizeof installed), int(sizeof installed));
    // The delay grows from 0 to 3.8 milliseconds, so that the kill falls on different points of an
    // installation.
    usleep(200 * i);
    kill(child, SIGKILL);
    waitpid(child, nullptr, 0);
    Installation::finish();
    // The child may have got further than its first report, so the version can be higher, but the
    // three tables must agree once the installation is finished.
    EXPECT_GE(read("items"), installed);
    EXPECT_EQ(read("items"), read("shop"));
    EXPECT_EQ(read("items"), read("prices"));
    // Reports left in the pipe would pass for the next child's first one. The parent keeps its own
    // writing end open, so an empty pipe makes poll return 0 instead of signalling a hang-up.
    for (pollfd more{pipes[0], POLLIN, 0}; poll(&more, 1, 0) > 0;)
      ASSERT_EQ(::read(pipes[0], &installed, sizeof installed), int(sizeof installed));
    // A child killed between installing and reporting leaves a version that was never reported, so
    // the count goes on from the files.
    installed = read("items");
  }
  close(pipes[0]), close(pipes[1]);
}

TEST_F(ConfigUpdateManagerTest, NewerListsReplaceAllButWhatIsHere) {
  offer("items", 1).localVer = 1;
  offer("old", 1);
  UpdateInfo newer;
  newer.version = 8;
  newer.groups = {{1, {2}}};
  // Items are matched by name, not by number: items takes the new address, number and version but
  // keeps its own localVer of 1 and downloadVer of 0 instead of the 0 and 9 given here.
  newer.items = {std::make_shared<UpdateItem>(UpdateItem{"items", 2, "elsewhere", 2, 0, 9}),
                 std::make_shared<UpdateItem>(UpdateItem{"gone", 3, "", 1, -1})};
  list.merge(newer);
  ASSERT_EQ(list.items.size(), 2) << "number 2 is no longer the old file";
  EXPECT_EQ(list.version, 7);
  EXPECT_EQ(list.groups.size(), 1);
  EXPECT_EQ(list.items[0]->url, "elsewhere");
  EXPECT_EQ(list.items[0]->id, 2);
  EXPECT_EQ(list.items[0]->version, 2);
  EXPECT_EQ(list.items[0]->localVer, 1);
  EXPECT_EQ(list.items[0]->downloadVer, 0);
  EXPECT_EQ(list.items[1]->localVer, -1);
}

TEST_F(ConfigUpdateManagerTest, ALoginPageIsNoTemplate) {
  offer("stage", 1).type = ConfigType::PREFAB;
  server.answer("/stage", "<html><body>Please log in</body></html>");
  start();
  run();
  EXPECT_FALSE(Files::exists(PathConfig::getFilePath(ConfigType::PREFAB, "stage")));
}

TEST_F(ConfigUpdateManagerTest, OnlyItsOwnFilesAreReplacedOrWithdrawn) {
  Files::write("device-id", "precious");
  offer("device-id", 2).type = ConfigType::NONE;
  start();
  run();
  EXPECT_EQ(Files::read("device-id"), "precious");
  list.items[0]->localVer = -1;
  // Without its stored copy the list is fetched again, now with the file withdrawn. A file of type
  // NONE must survive this as it survived the offer.
  Files::remove(PathConfig::getFilePath(ConfigType::XML, "updateConfig7"));
  start();
  run();
  EXPECT_EQ(Files::read("device-id"), "precious");
}

TEST_F(ConfigUpdateManagerTest, ASafeServerNamesNoUnsafeAddress) {
  offer("items", 2);
  // With the list already stored, the https centre need not answer; what counts is that an item's
  // address is held against it and refused before any request.
  FileUtil::writeConfigToFile("updateConfig7", list, true);
  start(7, "https://127.0.0.1:1/vkx/");
  run();
  EXPECT_THAT(requests(), IsEmpty());
  EXPECT_THAT(logged(), Contains(HasSubstr("is no safe address for items")));
}

// This happens while the servers get a new release one after another.
TEST_F(ConfigUpdateManagerTest, GoingBackToAnEarlierVersionBringsItsTables) {
  offer("items", 1);
  start(7);
  run();
  UpdateInfo newer = list;
  newer.version = 8;
  // The item is copied because the copied list still shares it; setting version 2 on the shared
  // one would change list 7 as well.
  newer.items = {std::make_shared<UpdateItem>(*list.items[0])};
  newer.items[0]->version = 2;
  server.answer("/vkx/12/updateConfig8.xml", writeXml(newer));
  for (bool fails : {false, true}) {
    server.answer("/items", table(2));
    start(8);
    run();
    EXPECT_EQ(read("items"), 2);
    // In the second round the way back fails once. List 7 has been asked for by then, yet the next
    // start must still see that the table of version 8 is in place and fetch the older one.
    if (fails) {
      server.answer("/items", "", 503);
      start(7);
      run();
    }
    server.answer("/items", table(1));
    start(7);
    run();
    EXPECT_EQ(read("items"), 1) << (fails ? "the first download has failed" : "");
  }
}

}  // namespace
