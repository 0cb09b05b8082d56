#include "core/models/GameModelHelper.h"

#include "core/items/ItemManager.h"
#include "core/update/ConfigUpdateManager.h"
#include "engine/base/Numbers.h"
#include "engine/storage/Preferences.h"
#include "tests/support/ContentFolder.h"
#include "tests/support/DataFolder.h"
#include "tests/support/EngineTest.h"
#include "tests/support/HttpServer.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

// Hears what it holds.
struct Holder final : Component {
  static const Class description;
  void Init(int number) { Journal::note("Init " + toText(number)); }
  void UpdateSkin(int level) { Journal::note("UpdateSkin " + toText(level)); }
};
const Class Holder::description =
    Class::of<Holder>("TestHolder")
        .operation("Init", &Holder::Init)
        .operation("UpdateSkin", &Holder::UpdateSkin);

struct GameModelHelperTest : EngineTest {
  ContentFolder content;
  DataFolder player;
  HttpServer server;

  GameModelHelperTest() {
    Preferences::open();
    content.write("data/items.xml", R"(<ArrayOfItem><Item itemId="31" tag="pet"/><Item itemId="32" tag="pet"/>
      <Item itemId="33" tag="pet"/><Item itemId="100" tag="role"/><Item itemId="101" tag="role"/>
      <Item itemId="850" tag="equipment"/></ArrayOfItem>)");
    for (const char* name : {"Pets/Pet_1", "Pets/Fox", "Roles/Role_1", "Roles/Role_2", "Weapons/Weapon_1"})
      content.write(std::string(name) + ".xml", fmt::format("<object name='{}'/>", name));
    content.write("Holder.xml", "<object name='Holder' position='1 2 3'><object name='Shadow'/></object>");
    Object::create("items").add<ItemManager>();
  }

  // As a scene has it.
  static GameModelHelper& add(ItemIDCustom first, const std::string& path) {
    GameModelHelper& helper = Object::createInactive("models").add<GameModelHelper>();
    helper.m_itemIDStart = first;
    helper.modelPath = path;
    return helper;
  }
  static Ref<GameModelHelper> of(int first) {
    return GameModelHelper::getGameModelHelperByItemIDStart(first);
  }
};

TEST_F(GameModelHelperTest, MakesModelsOfEachKind) {
  content.write("data/ModelAttr.xml", R"(<ArrayOfModelConfig><ModelConfig ItemID="32" modelName="Fox"/>
    <ModelConfig ItemID="33" modelName="../secret"/></ArrayOfModelConfig>)");
  GameModelHelper& pets = add(ItemIDCustom::Pet, "Pets/{0}");
  pets.modelPath = "Pets/Pet_{0}";
  pets.prefabPathName = "Holder";
  pets.m_giftFileName = "Pets/Fox";
  GameModelHelper& weapons = add(ItemIDCustom::Equip_Start, "Weapons/Weapon_{0}");
  for (GameModelHelper* helper : {&pets, &weapons}) helper->object().setActive(true);
  step(5);
  EXPECT_EQ(pets.getCount(), 3);
  EXPECT_TRUE(pets.HasModel(31));
  EXPECT_FALSE(pets.HasModel(33)) << "paths stay in the content folder";
  EXPECT_FALSE(pets.isAllLoaded());
  EXPECT_TRUE(weapons.isAllLoaded());

  Ref<Object> pet = of(31)->loadModle(0).modelObj;
  EXPECT_EQ(pet->name(), "Holder(Clone)");
  EXPECT_EQ(pet->find("PetModel")->localPosition(), Vec3(0));
  Ref<Object> weapon = of(850)->loadModle(850).modelObj;
  EXPECT_EQ(weapon->name(), "Weapons/Weapon_1(Clone)");
  EXPECT_FALSE(of(31)->loadModle(33).modelObj);
  EXPECT_FALSE(of(100)) << "nobody makes these";
  EXPECT_EQ(GameModelHelper::loadModelGift()->name(), "Pets/Fox(Clone)");
}

TEST_F(GameModelHelperTest, TheTagOfAnItemDecidesHowItsModelIsPlaced) {
  content.write("Holder.xml", "<object name='Holder'><TestHolder/></object>");
  GameModelHelper& helper = add(ItemIDCustom::Equip_Start, "Weapons/Weapon_{0}");
  helper.prefabPathName = "Holder";
  helper.object().setActive(true);
  step(5);
  const std::string own = "Weapons/Weapon_1(Clone)";
  const struct {
    const char* tag;
    std::string model;
    bool isHeld;
  } kCases[] = {
      {TagString::Pet, "PetModel", true},
      {TagString::Skin, "SkinModel", true},
      {TagString::Role, "PlayerModel", true},
      {TagString::Weapon, "WeaponModel", true},
      {TagString::Wing, own, true},
      {TagString::Rider, "Driver", true},
      {TagString::Backpack, own, false},
      {TagString::Equipment, own, false},
      {TagString::WingModel, own, false},
      {TagString::Ship, "Model", true},
      {"", "Model", true}};
  auto item = ItemManager::instance->GetItem(850);
  item->setLevel(4);
  for (const auto& one : kCases) {
    item->tag = one.tag;
    ModelInfoItem made = helper.loadModle(850);
    EXPECT_EQ(made.modelObj->name() == "Holder(Clone)", one.isHeld) << one.tag;
    EXPECT_EQ((one.isHeld ? made.modelObj->children().at(0) : made.modelObj)->name(), one.model) << one.tag;
    EXPECT_EQ(bool(made.defaultObj), one.tag == std::string(TagString::Backpack)) << one.tag;
  }
  EXPECT_THAT(Journal::take(), ElementsAre("Init -80", "UpdateSkin 4")) << "only riders are told";
}

TEST_F(GameModelHelperTest, FiguresComeWhileTheLoadingBarRises) {
  GameModelHelper& roles = add(ItemIDCustom::Role1, "Roles/Role_{0}");
  roles.object().setActive(true);
  step(5);
  EXPECT_TRUE(roles.HasModel(100));
  EXPECT_FALSE(roles.HasModel(101));
  *GameModelHelper::m_Progress = 0.5f;
  step(2);
  EXPECT_TRUE(roles.isAllLoaded());
}

TEST_F(GameModelHelperTest, DownloadsWhatContentLacksAndKeepsIt) {
  auto start = [&] {
    GameModelHelper& pets = add(ItemIDCustom::Pet, "Pets/Pet_{0}");
    pets.assetBundleFileName = server.address() + "/{0}.xml";
    pets.object().setActive(true);
    pets.addListener(Callback<int>([](int item) { Journal::note(toText(item)); }));
    step(5);
    return Ref<GameModelHelper>(pets);
  };
  Ref<GameModelHelper> pets = start();
  EXPECT_FALSE(pets->HasModel(32));

  server.answer("/2.xml", "<html>log in first</html>");
  pets->DownloadAsset(32);
  stepUntil([] { return GameModelHelper::getVersionByItemID(32) == 2; });
  EXPECT_FALSE(pets->HasModel(32));
  EXPECT_THAT(Journal::take(), IsEmpty());

  server.answer("/2.xml", "<object name='top'><object name='Pet_2'/></object>");
  pets->DownloadAsset(32);
  stepUntil([&] { return pets->HasModel(32); });
  EXPECT_THAT(Journal::take(), ElementsAre("32"));
  EXPECT_EQ(pets->loadModle(32).modelObj->name(), "PetModel");

  pets->object().destroyNow();
  server.answer("/2.xml", "", 500);
  pets = start();
  EXPECT_TRUE(pets->HasModel(32)) << "it is on the device";
}

TEST_F(GameModelHelperTest, ModelsComeAsSafelyAsUpdates) {
  Object::create("updater").add<ConfigUpdateManager>();
  GameModelHelper& pets = add(ItemIDCustom::Pet, "Pets/Pet_{0}");
  pets.assetBundleFileName = server.address() + "/{0}.xml";
  pets.object().setActive(true);
  step(5);
  server.answer("/2.xml", "<object name='Pet_2'/>");
  pets.DownloadAsset(32);
  stepUntil([] { return GameModelHelper::getVersionByItemID(32) == 2; });
  EXPECT_THAT(server.requests(), IsEmpty());
}

}  // namespace
