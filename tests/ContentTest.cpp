// Reads every content file. Each mistake in one of them is logged with its place and fails the test.
#include <gmock/gmock.h>

#include "core/items/Item.h"
#include "core/items/PayConfigItem.h"
#include "core/models/ModelConfig.h"
#include "core/tables/ConfigTable.h"
#include "engine/animation/AnimatorController.h"
#include "engine/audio/Sound.h"
#include "engine/device/StandInScript.h"
#include "engine/graph/Graph.h"
#include "engine/paint/Sprite.h"
#include "engine/render/Material.h"
#include "engine/render/Mesh.h"
#include "engine/render/Palette.h"
#include "engine/render/Texture.h"
#include "engine/scene/Project.h"
#include "engine/scene/Roots.h"
#include "engine/scene/Template.h"
#include "engine/scene/TemplateReader.h"
#include "engine/storage/XmlRecords.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Text.h"
#include "game/hero/action/ModelControl.h"
#include "game/hero/camera/CameraAdjustData.h"
#include "game/riders/DriverManager.h"
#include "game/run/loading/PreloadingData.h"
#include "leveldata/scenery/ScenerySet.h"
#include "services/prices/ChargeItem.h"
#include "services/prices/chargeConfig.h"
#include "tests/support/EngineTest.h"
#include "ui/audio/SoundTable.h"
#include "ui/events/fish/FishConfig.h"
#include "ui/events/gifts/BossSystem.h"
#include "ui/events/gifts/CallsManager.h"
#include "ui/events/gifts/RewardTimeManager.h"
#include "ui/events/guess/GuessConfig.h"
#include "ui/events/wheel/BigWheelConfig.h"
#include "ui/gear/armour/GoldenSkinConfig.h"
#include "ui/gear/backpacks/BackpackConfig.h"
#include "ui/gear/bonuses/AdditionItem.h"
#include "ui/gear/companions/CompanionConfig.h"
#include "ui/gear/hats/HatConfig.h"
#include "ui/gear/outfits/CollocationConfig.h"
#include "ui/gear/pets/PetAnimalConfigs.h"
#include "ui/gear/riders/Rider.h"
#include "ui/gear/roles/CharacterAttrManger.h"
#include "ui/gear/roles/OnTrialManager.h"
#include "ui/gear/roles/PlayerLevelManager.h"
#include "ui/gear/roles/RoleAttr.h"
#include "ui/gear/ships/ShipConfig.h"
#include "ui/gear/skills/SkillConfig.h"
#include "ui/gear/weapons/EquipmentConfig.h"
#include "ui/gear/wings/WingConfig.h"
#include "ui/hud/cards/CardManager.h"
#include "ui/hud/offers/PushManager.h"
#include "ui/hud/rewards/LuckyMananger.h"
#include "ui/hud/skills/CoolingButton.h"
#include "ui/levelmode/cards/PrivilegeManage.h"
#include "ui/levelmode/cards/TaskCardsManager.h"
#include "ui/levelmode/gifts/OnlineManger.h"
#include "ui/levelmode/gifts/Online_Reward_Mananger.h"
#include "ui/levelmode/levels/ModelLevelMessage.h"
#include "ui/levelmode/rewards/LevelGiftManager.h"
#include "ui/levelmode/rewards/ModelLevelReward.h"
#include "ui/levelmode/speak/SpeakSystem.h"
#include "ui/pk/ranks/PKBoxManager.h"
#include "ui/pk/ranks/RankGroupManager.h"
#include "ui/pk/ranks/RankLevelManager.h"
#include "ui/pk/ranks/UserInfoManager.h"
#include "ui/shell/remote/IptvManager.h"
#include "ui/shop/offers/PropPageManager.h"
#include "ui/shop/packages/PackageConfigUI.h"
#include "ui/shop/store/StoreManager.h"
#include "ui/shop/vip/VIPManager.h"

namespace {

// The loaded object is dropped. What counts is what the loading logs, since the test demands an
// empty log at the end.
template <class T>
void load(const AssetFile& file) {
  Resources::load<T>(file.path);
}

// Each scene gets fresh roots.
void readScene(const AssetFile& file) {
  TemplateReader(file).readScene(Roots::makeScene());
}

// For files that hold one record as a whole. The file goes along as the third argument besides its
// text.
template <class T>
void readRecord(const AssetFile& file) {
  T record;
  readXml(file.text(), record, file.file);
}

void readByOthers(const AssetFile&) {}  // levels and the project have tests of their own

// `Key` is the field by whose number the rows are found. Some tables have none.
template <class Row, auto Key = nullptr>
void readTable(const std::string& name) {
  // Decided at compile time, so the branch with ConfigTable is not instantiated for rows without a
  // key, where Key is only nullptr.
  if constexpr (Key != nullptr) {
    ConfigTable<Row>(name, Key).load();
  } else {
    std::vector<Row> rows;
    FileUtil::loadConfig(name, rows);
    // A table without a key must have at least one row. The branch above makes no such check
    // itself.
    EXPECT_FALSE(rows.empty()) << name;
  }
}

// For tables whose file fills a single record instead of a list of rows.
template <class Row>
void readSingle(const std::string& name) {
  Row row;
  FileUtil::loadConfig(name, row);
}

// Every file in content/data with the record of its rows. A value that cannot be read, an unknown column or a number
// that comes twice fails the test.
const std::map<std::string, void (*)(const std::string& name)> kTables = {
    {"GuessConfigList", readTable<GuessConfig>},
    {"PaoMaDengColorsConfigList", readTable<PaoMaDengColorsConfig>},
    {"GuessBroadCastConfigList", readTable<GuessBroadCastConfig>},
    {"BigWheelConfigList", readTable<BigWheelConfig, &BigWheelConfig::id>},
    {"BigWheelChanceConfigList", readTable<BigWheelChanceConfig>},
    {"BigWheelDengColorsConfigList", readTable<BigWheelDengColorsConfig>},
    {"BigWheelBroadCastConfigList", readTable<BigWheelBroadCastConfig>},
    {"CompetitionConfigList", readTable<CompetitionConfig>},
    {"BackpackAttrs", readTable<BackpackConfig, &BackpackConfig::itemID>},
    {"BossAttr", readTable<BossConfig, &BossConfig::index>},
    {"CollocationAttrs", readTable<CollocationConfig, &CollocationConfig::itemID>},
    {"CompanionAttr", readTable<CompanionConfig, &CompanionConfig::itemID>},
    {"FishAttr", readTable<FishConfig, &FishConfig::itemID>},
    {"ModelAttr", readTable<ModelConfig, &ModelConfig::ItemID>},
    {"HatAttrs", readTable<HatConfig, &HatConfig::itemID>},
    {"Online_Reward_Config", readTable<OnlineRewardData>},
    {"PackageAttr", readTable<PackageConfigUI, &PackageConfigUI::itemID>},
    {"RewardTimeAttr", readTable<RewardTimeItem>},
    {"ShipAttr", readTable<ShipConfig, &ShipConfig::itemID>},
    {"additionCfg", readTable<AdditionItem, &AdditionItem::id>},
    {"callsItemsAttrs", readTable<CallsItem, &CallsItem::ID>},
    {"characterAttribute", readTable<CharacterAttr, &CharacterAttr::id>},
    {"equipmentattrs", readTable<EquipmentConfig, &EquipmentConfig::itemID>},
    {"goldSkin", readTable<GoldenSkinConfig, &GoldenSkinConfig::itemID>},
    {"pay_config", readTable<PayConfigItem, &PayConfigItem::id>},
    {"petConfig", readTable<PetAnimalConfigs, &PetAnimalConfigs::itemID>},
    {"playerLevelExperienceCfg", readSingle<PlayerLevelExpsCfg>},
    {"DriverConfig", readTable<DriverConfigInfo, &DriverConfigInfo::driverId>},
    {"redpaperAttrs", readTable<RedPaperItem, &RedPaperItem::ID>},
    {"redpaperDistanceAttrs", readTable<RedPaperDistance, &RedPaperDistance::ID>},
    {"rideUrlrCfg", readSingle<RiderConfig>},
    {"riderAttrCfg", readTable<Rider, &Rider::itemID>},
    {"roleAttrs", readTable<RoleAttr, &RoleAttr::itemID>},
    {"skillConfig", readTable<SkillConfig, &SkillConfig::skillID>},
    {"wingAttrs", readTable<WingConfig, &WingConfig::itemID>},
    {"OnTrialConfig", readTable<OnTrialData, &OnTrialData::onTrialType>},
    {"PKBoxConfig", readTable<PKBox, &PKBox::BoxID>},
    {"PKRankConfig", readTable<RankLevel, &RankLevel::RankID>},
    {"RankGroupConfig", readTable<RankGroup, &RankGroup::ID>},
    {"userInfoConfig", readTable<UserInfo, &UserInfo::UserID>},
    {"CameraAdjust", readTable<CameraAdjustData>},
    {"cardCfg", readTable<CardItem, &CardItem::id>},
    {"chargeItems", readTable<chargeConfig, &chargeConfig::chargeId>},
    {"item_charge", readTable<ChargeItem, &ChargeItem::id>},
    {"items", readTable<Item, &Item::itemId>},
    {"LuckyAtts", readTable<LuckyReward, &LuckyReward::ID>},
    {"ModelLevelData", readTable<ModelLevelMessage, &ModelLevelMessage::levelID>},
    {"ModelLevelRewardAttrs", readTable<ModelLevelReward, &ModelLevelReward::LevelID>},
    {"levelGiftCfg", readTable<LevelGiftItem>},
    {"privilegeattrs", readTable<PrivilegeItem, &PrivilegeItem::ID>},
    {"taskCardAttrs", readTable<TaskCardsItem, &TaskCardsItem::ID>},
    {"VipCfg", readTable<VipMessage, &VipMessage::level>},
    {"onlineReward", readTable<OnlineConfig, &OnlineConfig::OnlineID>},
    {"pushNoticeCfg", readTable<PushNotice>},
    {"prop_page_config", readTable<PropPageConfig, &PropPageConfig::id>},
    {"shopCfg", readTable<StoreItemModel>},
    {"shopCfg-vios", readTable<StoreItemModel>},
    {"speakModelLevels", readTable<SpeakModelLevel, &SpeakModelLevel::ID>},
    {"speaksItemsAttrs", readTable<SpeakItem, &SpeakItem::ID>},
};

void readData(const AssetFile& file) {
  // The name without folder and extension is the key: data/BossAttr.xml is looked up as
  // "BossAttr".
  std::string name = file.file.stem();
  auto table = kTables.find(name);
  // A data file that nobody has registered fails the test instead of being passed over, so a new
  // table needs its row in kTables.
  if (table == kTables.end())
    ADD_FAILURE() << "add the table \"" << name << "\" to kTables in tests/ContentTest.cpp";
  else
    table->second(name);
}

// The file itself is not used: SoundTable loads by its own means, once for each file that leads
// here.
void readSounds(const AssetFile&) {
  SoundTable().load();
}

// The first row whose beginning and end fit the path.
constexpr struct {
  // Order matters, as an empty folder fits every path. "data/PlayerModelData_" must stand before
  // "data/", or those files would be looked up in kTables, and the row for all remaining .xml
  // files must come last, or it would take the scenes and graphs as well.
  const char *folder, *extension;
  void (*read)(const AssetFile&);
} kKinds[] = {
    {"", ".sound", load<Sound>},
    {"Audios/MusicData", ".txt", readSounds},
    {"", ".mesh", load<Mesh>},
    {"", ".material", load<Material>},
    {"", ".palette", load<Palette>},
    {"Scenery/", ".scenery", load<ScenerySet>},
    {"", ".picture", load<Texture>},
    {"", ".md", readByOthers},
    {"project", ".xml", readByOthers},
    {"data/PlayerModelData_", ".xml", readRecord<ModelControlData>},
    {"data/", ".xml", readData},
    {"Segments/", ".xml", readByOthers},
    {"PreloadingData/", ".xml", readRecord<PreloadingData>},
    {"Portraits/", ".xml", readByOthers},  // by the build
    {"Scenes/", ".xml", readScene},
    {"Device/", ".xml", load<StandInScript>},
    {"Clips/", ".xml", load<ClipSet>},
    {"Animators/", ".xml", load<AnimatorController>},
    {"Players/AnimatorController/", ".xml", load<AnimatorController>},
    {"Graphs/", ".xml", load<Graph>},
    {"UI/Atals/", ".xml", load<SpriteAtlas>},
    {"", ".xml", load<Template>},
};

void read(const AssetFile& file) {
  // The path carries no extension, so the beginning is compared with the path and the ending with
  // the real file. The return leaves at the first fit.
  for (const auto& kind : kKinds)
    if (file.path.starts_with(kind.folder) && file.file.extension() == kind.extension) return kind.read(file);
  // A file of an unknown kind fails the test, which keeps stray files out of the content folder.
  ADD_FAILURE() << "nothing reads " << file.file;
}

// Gives each test the real content folder and the project settings. The folder is added before
// Project::load, so that the project can be found in it.
struct ContentTest : EngineTest {
  ContentTest() {
    Resources::addFolder(Resources::ownFolder());
    Project::load();
  }
  // The folders are registered outside the fixture, so they are taken back here, or later tests
  // would still find this content.
  ~ContentTest() override { Resources::forgetFolders(); }
};

TEST_F(ContentTest, EverythingReadsWithoutAComplaint) {
  for (const auto& entry : std::filesystem::recursive_directory_iterator(Resources::ownFolder())) {
    if (!entry.is_regular_file()) continue;
    // Turns a file into the path that content is loaded by: data/items.xml becomes data/items.
    // generic_string writes forward slashes on every system, which the folders in kKinds rely on.
    auto path = std::filesystem::relative(entry.path(), Resources::ownFolder()).replace_extension();
    read({path.generic_string(), entry.path()});
  }
  // The readers report mistakes by logging, so this one check covers all files, and the log names
  // each mistake together.
  EXPECT_THAT(logged(), testing::IsEmpty());
}

TEST_F(ContentTest, EveryTextFitsIntoItsPlaceOnThePanel) {
  // The panels are placed under a canvas, as the texts are measured in the layout they have there.
  Object& canvas = Object::create("Canvas");
  canvas.add<Canvas>();
  for (const auto& entry : std::filesystem::recursive_directory_iterator(Resources::ownFolder() / "UI")) {
    auto path = std::filesystem::relative(entry.path(), Resources::ownFolder()).generic_string();
    // Atlases also lie below UI as .xml files but are not templates, so they are skipped.
    if (entry.path().extension() != ".xml" || path.starts_with(SpriteAtlas::folder)) continue;
    // Cuts the extension off, as templates are loaded without it: UI/Shop.xml gives UI/Shop.
    Object& panel = Resources::load<Template>(path.substr(0, path.rfind('.')))->copyInactive(canvas);
    for (const Ref<Text>& text : panel.getAllBelow<Text>()) text->mesh();  // logs a text that does not fit
    // Removed at once, so the canvas holds one panel at a time.
    panel.destroyNow();
  }
  EXPECT_THAT(logged(), testing::IsEmpty());
}

// But for those that strike or start a skill: they are heard by what they do.
TEST_F(ContentTest, EveryButtonClicks) {
  auto clicks = [](const Object& button) {
    // These are the exceptions: a button of this name, or one with a CoolingButton, passes without
    // a sound component.
    bool isHeard = button.name() == "m_skillImage" || button.get<CoolingButton>();
    button.eachComponent([&](const Component& one) {
      // Goes by the end of the class name, so any component type called something with ButtonSound
      // at the end counts. The |= keeps an earlier hit when later components do not match.
      isHeard |= one.type().name().ends_with("ButtonSound");
    });
    return isHeard;
  };
  Object& canvas = Object::create("Canvas");
  canvas.add<Canvas>();
  // Looks only at the files directly in UI, not in its subfolders, so the stem is enough to build
  // the path.
  for (const auto& entry : std::filesystem::directory_iterator(Resources::ownFolder() / "UI")) {
    if (entry.path().extension() != ".xml") continue;
    Object& panel = Resources::load<Template>("UI/" + entry.path().stem().string())->copyInactive(canvas);
    // EXPECT_TRUE does not stop the test, so one run names every silent button by its path.
    for (const Ref<Button>& button : panel.getAllBelow<Button>())
      EXPECT_TRUE(clicks(button->object())) << button->path();
    panel.destroyNow();
  }
}

// The arrows of a remote control find what stands beside a button only if both are about equally high.
TEST_F(ContentTest, WidgetsBesideEachOtherStandInOneRow) {
  Object& canvas = Object::create("Canvas");
  canvas.add<Canvas>();
  // Read from a newly made IptvManager, so the test follows the default that the remote control
  // itself starts with.
  const float tolerance = Object::create("Remote").add<IptvManager>().yOffsetMax;
  // Brings a widget into the canvas's coordinates, so that widgets with different parents can be
  // compared. Only the centre is converted; width and height are taken over unscaled, and the
  // corner is worked out from the centre again.
  auto placeOf = [&](Control& widget) {
    Rect own = widget.rectangle().bounds();
    Vec2 centre = canvas.toLocal(widget.object().toWorld(Vec3(own.centre(), 0)));
    return Rect{centre.x - own.width / 2, centre.y - own.height / 2, own.width, own.height};
  };
  for (const auto& entry : std::filesystem::directory_iterator(Resources::ownFolder() / "UI")) {
    if (entry.path().extension() != ".xml") continue;
    Object& panel = Resources::load<Template>("UI/" + entry.path().stem().string())->copyInactive(canvas);
    RecycledList<Ref<Control>> widgets;
    // Only panels with an IptvPanel are checked, and of its buttonList only the widgets that are
    // set and switched on themselves. The panel is an inactive copy, so a test that included the
    // parents would find none.
    if (auto remote = panel.get<IptvPanel>())
      for (const Ref<Control>& widget : remote->buttonList)
        if (widget && widget->object().isActiveSelf()) widgets.push_back(widget);
    // Runs through the pairs in both orders, because the test below only accepts the one where the
    // first widget stands to the left.
    for (const Ref<Control>& one : widgets)
      for (const Ref<Control>& other : widgets) {
        Rect a = placeOf(*one), b = placeOf(*other);
        // The height that both have in common: one from 0 to 40 and one from 30 to 70 share 10. It
        // is negative when one lies wholly above the other.
        float shared = std::min(a.top(), b.top()) - std::max(a.y, b.y);
        // Skips pairs that are not side by side: the left one must end before the other begins,
        // and they must share at least a quarter of the lower height. Two widgets 40 high that
        // share 10 are still compared; sharing 9 they are not. A widget paired with itself drops
        // out too, as its right edge lies beyond its left.
        if (a.right() > b.x || shared < std::min(a.height, b.height) / 4) continue;
        // For widgets from 0 to 40 and from 30 to 70 the centres are 20 and 50, so the tolerance
        // would have to be 30 or more. Both paths are printed, since either widget may be the one
        // to move.
        EXPECT_LE(std::abs(a.centre().y - b.centre().y), tolerance)
            << one->path() << " and " << other->path();
      }
    panel.destroyNow();
  }
}

}  // namespace
