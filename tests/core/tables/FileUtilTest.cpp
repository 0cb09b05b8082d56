#include "core/tables/FileUtil.h"

#include "core/tables/ConfigTable.h"
#include "core/tables/LevelValues.h"
#include "core/tables/WriteFile.h"
#include "engine/render/Texture.h"
#include "engine/storage/Files.h"
#include "engine/storage/XmlRecords.h"
#include "tests/support/ContentFolder.h"
#include "tests/support/DataFolder.h"
#include "tests/support/EngineTest.h"

namespace {

using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

struct Lamp {
  int id = 0;
  std::string name;
  int price = 0;
  LevelValues<int> levels{'_', -1};
  static const Record description;
};
const Record Lamp::description =
    Record::of<Lamp>("Lamp")
        .field("id", &Lamp::id)
        .field("name", &Lamp::name)
        .field("price", &Lamp::price)
        .field("levels", &Lamp::levels);

std::vector<Lamp> lamps(const std::vector<int>& prices) {
  std::vector<Lamp> all;
  for (int price : prices) all.push_back({int(all.size()) + 1, "lamp", price});
  return all;
}

std::vector<int> pricesOf(const std::vector<Lamp>& all) {
  std::vector<int> prices;
  for (const Lamp& lamp : all) prices.push_back(lamp.price);
  return prices;
}

struct FileUtilTest : EngineTest {
  DataFolder player;
  ContentFolder content;
  const std::string updated = PathConfig::getFilePath(ConfigType::XML, "lamps");

  void package(const std::string& text) { content.write("data/lamps.xml", text); }
  static std::vector<int> load(bool isDefault = false) {
    std::vector<Lamp> all;
    FileUtil::loadConfig("lamps", all, {}, isDefault);
    return pricesOf(all);
  }
};

TEST_F(FileUtilTest, UpdateWinsOverPackage) {
  package(writeXml(lamps({1, 2})));
  EXPECT_THAT(load(), ElementsAre(1, 2));
  for (bool scrambled : {false, true}) {
    FileUtil::writeConfigToFile("lamps", lamps({7}), scrambled);
    EXPECT_THAT(load(), ElementsAre(7));
    EXPECT_THAT(load(true), ElementsAre(1, 2));
    EXPECT_EQ(Files::read(updated)->find("Lamp") == std::string::npos, scrambled);
  }
}

TEST_F(FileUtilTest, AuthorsBeginWithEqualRows) {
  GameHelper::writeFile(lamps({5})[0], updated, 3);
  EXPECT_THAT(load(), ElementsAre(5, 5, 5));
}

TEST_F(FileUtilTest, BrokenUpdateGivesWayToPackage) {
  package(writeXml(lamps({1, 2})));
  std::string cutOff = WTool::toContainer(writeXml(lamps({7})));
  cutOff.resize(cutOff.size() / 2);
  std::string growing = "<!DOCTYPE a [<!ENTITY b 'c'>]>" + writeXml(lamps({7}));
  for (const std::string& bytes :
       {std::string(), cutOff, growing, std::string("<ArrayOfShip/>"), std::string("<ArrayOfLamp/>"),
        std::string("<ArrayOfLamp><Lamp><price>much</price></Lamp></ArrayOfLamp>")}) {
    Files::write(updated, bytes);
    std::vector<Lamp> all;
    EXPECT_TRUE(FileUtil::loadConfig("lamps", all)) << bytes;
    EXPECT_THAT(logged(), ElementsAre(HasSubstr(updated))) << "says which table";
    EXPECT_THAT(pricesOf(all), ElementsAre(1, 2));
    EXPECT_FALSE(Files::exists(updated));
  }
}

TEST_F(FileUtilTest, PackageMayBeScrambled) {
  package(WTool::toContainer(writeXml(lamps({3, 4}))));
  EXPECT_THAT(load(), ElementsAre(3, 4));
  EXPECT_THAT(logged(), IsEmpty());

  package(WTool::toContainer(writeXml(lamps({3, 4}))).substr(0, 60));
  std::vector<Lamp> all = lamps({9});
  EXPECT_FALSE(FileUtil::loadConfig("lamps", all));
  EXPECT_THAT(pricesOf(all), ElementsAre(9)) << "left as it was";
  EXPECT_THAT(logged(), Contains(HasSubstr("lamps 解析出错 : ")));
}

TEST_F(FileUtilTest, NamesNeverLeaveTheirFolder) {
  Files::write("secret.xml", "<not a table");
  std::vector<Lamp> all;
  for (const char* name : {"../secret", "", "a/b", ".."}) {
    FileUtil::loadConfig(name, all);
    EXPECT_FALSE(FileUtil::HasCfg(name));
    EXPECT_THROW(PathConfig::getTmpFilePath(ConfigType::IMAGE, name), std::exception);
  }
  EXPECT_TRUE(Files::exists("secret.xml"));
}

TEST_F(FileUtilTest, ReplacedTablesAnswerToTheNameAskedFor) {
  Object& object = Object::createInactive("files");
  object.add<FileUtil>().replaceCfgNames = {
      {"lamps", "lampsOfChannel"}, {"lamps", "other"}, {"ships", "lamps", false}, {"", "lamps"}};
  object.setActive(true);
  EXPECT_THAT(logged(), ElementsAre(HasSubstr("twice")));
  EXPECT_EQ(FileUtil::CheckReplaceFile("ships"), "ships");

  package(writeXml(lamps({1})));
  content.write("data/lampsOfChannel.xml", writeXml(lamps({5})));
  std::vector<Lamp> all;
  FileUtil::loadConfig("lamps", all, FileUtil::CallBack_Void_S(object, Journal::note));
  EXPECT_THAT(pricesOf(all), ElementsAre(5));
  FileUtil::ReloadConfig("lampsOfChannel");
  EXPECT_THAT(Journal::take(), ElementsAre("lamps"));
}

TEST_F(FileUtilTest, AllReadersHearOfAnUpdate) {
  Object &one = Object::create("one"), &other = Object::create("other"), &gone = Object::create("gone");
  std::vector<Lamp> all;
  std::function<void(std::string)> readAgain = [&](std::string name) {
    FileUtil::loadConfig(name, all, {one, readAgain});
    Journal::note("one");
  };
  readAgain("lamps");
  FileUtil::loadConfig("lamps", all, {gone, [](std::string) { Journal::note("gone"); }});
  FileUtil::loadConfig("lamps", all, {other, [](std::string) { Journal::note("other"); }});
  gone.destroyNow();
  Journal::take();
  for (int i = 0; i < 2; ++i) {
    FileUtil::ReloadConfig("lamps");
    EXPECT_THAT(Journal::take(), testing::UnorderedElementsAre("one", "other"));
  }
}

TEST_F(FileUtilTest, RowsChangeInTheirPlace) {
  std::vector<Lamp> first = lamps({10, 20, 30});
  first[1].levels.setText("20_25");
  first.push_back({1, "a second 1", 99});
  package(writeXml(first));

  ConfigTable<Lamp> table("lamps", &Lamp::id);
  table.parse = [](Lamp& lamp) {
    if (lamp.price < 0) throw std::runtime_error("costs less than nothing");
  };
  table.load();
  EXPECT_THAT(logged(), ElementsAre("the table \"lamps\" has 1 twice; the first one counts"));
  EXPECT_EQ(table.rows().size(), 3);
  EXPECT_EQ(table.find(4), nullptr);
  auto one = table.find(1), two = table.find(2), three = table.find(3);
  EXPECT_EQ(one->price, 10);
  EXPECT_EQ(table.findBy(&Lamp::price, 30), three);
  EXPECT_EQ(table.findBy(&Lamp::name, "moon"), nullptr);

  std::vector<Lamp> second = lamps({11, 21, 0, 41, -1});
  second[0].price = -5;
  second[1].levels.setText("21_x");
  second.erase(second.begin() + 2);
  FileUtil::writeConfigToFile("lamps", second, true);
  FileUtil::ReloadConfig("lamps");
  EXPECT_EQ(logged().size(), 3) << "two rows cost less than nothing, and a level is no number";
  EXPECT_EQ(one->price, 10) << "a refused row stays as it was";
  EXPECT_EQ(two->price, 21);
  EXPECT_THAT(two->levels.values(), ElementsAre(21, -1));
  EXPECT_EQ(three->price, 30);
  EXPECT_EQ(table.rows().size(), 3);
  EXPECT_EQ(table.find(3), three) << "left out, but the player may be looking at it";
  EXPECT_EQ(table.findBy(&Lamp::price, 30), three);
  content.write("data/lanterns.xml", writeXml(lamps({12, 22})));
  table.load("lanterns");
  EXPECT_EQ(one->price, 12);
  EXPECT_FALSE(table.find(3) || table.findBy(&Lamp::price, 30)) << "another file says all that there is";
  table.load("candles");
  EXPECT_EQ(table.find(2), two) << "there is no such file yet";
  content.write("data/candles.xml", writeXml(lamps({13})));
  FileUtil::ReloadConfig("candles");
  EXPECT_EQ(one->price, 13);
  EXPECT_FALSE(table.find(2));
  table.load("lamps");
  two = table.find(2);

  for (const char* broken : {"<ArrayOfLamp/>", "<ArrayOf"}) {
    package(broken);
    FileUtil::writeConfigToFile("lamps", lamps({}), true);
    FileUtil::ReloadConfig("lamps");
    EXPECT_EQ(table.find(2), two);
    EXPECT_THAT(logged(), Contains("the table \"lamps\" is missing or has no rows"));
  }
}

TEST_F(FileUtilTest, WhatAnUpdateSaysWronglyIsAsUsual) {
  package(writeXml(lamps({10, 20, 30})));
  auto pricesIn = [](const std::string& file) {
    ConfigTable<Lamp> table("lamps", &Lamp::id);
    table.parse = [](Lamp& lamp) {
      if (lamp.price < 0) throw std::runtime_error("costs less than nothing");
    };
    table.load(file);
    std::vector<int> prices;
    for (const auto& lamp : table.rows()) prices.push_back(lamp->price);
    return prices;
  };
  Files::write(PathConfig::getFilePath(ConfigType::XML, "lamps-vChannel"), "<ArrayOfShip/>");
  EXPECT_THAT(pricesIn("lamps-vChannel"), ElementsAre(10, 20, 30)) << "there would be no prices at all";
  FileUtil::writeConfigToFile("lamps", lamps({11, -5}), true);
  EXPECT_THAT(pricesIn("lamps"), ElementsAre(11, 20)) << "a level of the map would be missing";
}

TEST_F(FileUtilTest, MistakesInATableAreLoggedWithTheirLine) {
  const std::pair<const char*, const char*> cases[] = {
      {"<ArrayOfLamp>\n<Lamp id='1' prise='5'/>\n<Lamp id='2' prise='5'/></ArrayOfLamp>",
       "data/lamps.xml:2: Lamp has no field \"prise\""},
      {"<ArrayOfLamp>\n\n<Lamp id='1' levels='5_x_7'/></ArrayOfLamp>",
       "data/lamps.xml:3: levels: \"x\" is no number"},
      {"<ArrayOfLamp><Lamp id='1'/>\n<Lapm id='2'/></ArrayOfLamp>",
       "data/lamps.xml:2: <Lapm> stands in a list of <Lamp>"},
  };
  for (auto [text, line] : cases) {
    package(text);
    ConfigTable<Lamp> table("lamps", &Lamp::id);
    table.load();
    EXPECT_THAT(logged(), ElementsAre(line));
    EXPECT_TRUE(table.find(1)) << "it can be used all the same";
  }
  for (const char* text :
       {"<ArrayOfLamp>\n<Lamp id='1' price='much'/></ArrayOfLamp>", "<ArrayOfLamp>\n<Lamp"}) {
    package(text);
    ConfigTable<Lamp>("lamps", &Lamp::id).load();
    EXPECT_THAT(logged(), ElementsAre(HasSubstr("data/lamps.xml:2: "), HasSubstr("has no rows")));
  }
}

TEST_F(FileUtilTest, InstalledPicturesWinOverPackagedOnes) {
  std::string installed = PathConfig::getFilePath(ConfigType::IMAGE, "gift");
  auto widthOf = [&](const std::string& name) {
    int width = -1;
    Object& panel = Object::create("panel");
    FileUtil::getImg(
        name, {panel, [&](Asset<Texture> picture, bool) { width = picture ? picture->width() : 0; }});
    return width;
  };
  content.write("gift.png", Texture::makeEmpty(2, 1)->encodePng());
  EXPECT_EQ(widthOf("gift"), 2);
  Files::write(installed, Texture::makeEmpty(5, 1)->encodePng());
  EXPECT_EQ(widthOf("gift"), 5);
  Files::write(installed, "no picture");
  EXPECT_EQ(widthOf("gift"), 2);
  EXPECT_FALSE(Files::exists(installed));
  EXPECT_EQ(widthOf("../gift"), 0);
}

TEST_F(FileUtilTest, InstalledTemplates) {
  Files::write(PathConfig::getFilePath(ConfigType::PREFAB, "stage"),
               "<object name='stage'><object name='lamp'/></object>");
  Ref<Object> lamp = FileUtil::getAsset("stage", "lamp");
  ASSERT_TRUE(lamp);
  EXPECT_FALSE(lamp->isActive());
  EXPECT_FALSE(FileUtil::getAsset("stage", "door"));
  EXPECT_FALSE(FileUtil::getAsset("missing", "lamp"));
}

TEST_F(FileUtilTest, BrokenTemplatesAreRemoved) {
  std::string file = PathConfig::getFilePath(ConfigType::PREFAB, "stage");
  Files::write(file, "<html>Please log in<br>");
  EXPECT_FALSE(FileUtil::getAsset("stage", "lamp"));
  EXPECT_FALSE(Files::exists(file)) << "so that it is fetched again";
}

TEST_F(FileUtilTest, ReadersWithoutAnOwnerAllHearOfAnUpdate) {
  using Reload = FileUtil::CallBack_Void_S;
  auto one = [](const std::string&) { Journal::note("one"); };
  auto other = [](const std::string&) { Journal::note("other"); };
  std::vector<Lamp> all;
  for (int i = 0; i < 2; ++i) {
    FileUtil::loadConfig("lamps", all, Reload(one));
    FileUtil::loadConfig("lamps", all, Reload(other));
  }
  FileUtil::ReloadConfig("lamps");
  EXPECT_THAT(Journal::take(), ElementsAre("one", "other"));
}

}  // namespace
