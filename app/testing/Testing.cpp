/*
 * Offers small operations that share four fields as their input: set the fields, then run one.
 * Some act at once on the managers of the running game, some write tables filled with default
 * rows, and some read a file and log what it holds. Results go to the log, not back to the caller.
 * What a field means depends on the operation: `value1` can be an item, a cell or a level.
 */
#include "app/testing/Testing.h"

#include "core/data/GameDataManager.h"
#include "core/events/GameEventDispatcher.h"
#include "core/items/ItemManager.h"
#include "core/log/Log.h"
#include "core/saved/Saved.h"
#include "core/tables/WTool.h"
#include "engine/scene/Class.h"
#include "engine/storage/Bytes.h"
#include "engine/storage/Files.h"
#include "ui/gear/bonuses/AdditionItem.h"
#include "ui/gear/pets/PickUpPetEvent.h"
#include "ui/gear/roles/PlayerLevelManager.h"
#include "ui/gear/roles/RoleAttr.h"
#include "ui/hud/offers/PushManager.h"
#include "ui/levelmode/levels/ModelLevelManager.h"
#include "ui/levelmode/rewards/LevelGiftManager.h"
#include "ui/shop/offers/PropPageManager.h"
#include "ui/shop/store/StoreManager.h"
#include "ui/shop/vip/VIPManager.h"

// Fields and operations are listed by name here, so a new member must be added to the list to be
// part of the description.
const Class Testing::description =
    Class::of<Testing>("Testing")
        .FIELDS(Testing, itemId, value1, value2, filePath)
        .OPERATIONS(
            Testing, AddItem, AddItem2, ShowItemData, SetGameData, GetGameData, TestPickUpPet, GiveStar,
            SetGuidFinish, CreatePropPageConfig, CreateDefaultPushConfig, CreateDefaultShopCfg,
            CreateDefaultVIPMessage, CreateDeafultLevelGiftCfg, CreateDefaultPlayerLevelExpCfg,
            CreateDefaultRoleAttrConfig, CreateDefaultAdditioniCfg, CreateDefaultPushNoticeConfig, Write,
            Read, Read2, Read3);

namespace {

// Starts as 1, so the lesson is due until `SetGuidFinish` stores 0.
Saved<int> isLessonDue{"IsTutorial", Store::Plain, 1};

// Each row is an object of its own with the defaults of its type, so the table shows the layout
// with values to replace. A count of 0 writes an empty list.
template <class Row>
void writeDefaults(const char* table, int count) {
  std::vector<std::shared_ptr<Row>> rows;
  while (std::ssize(rows) < count) rows.push_back(std::make_shared<Row>());
  FileUtil::writeConfigToFile(table, rows, false);
}

// Takes a table in either form: a container is unpacked, other text is returned as it is. Only a
// failed unpacking gives no value, and it is logged here, so callers just stop.
std::optional<std::string> readTable(const std::string& path) {
  std::string bytes = Files::read(path).value_or("");
  try {
    return WTool::isContainer(bytes) ? WTool::fromContainer(bytes) : bytes;
  } catch (const std::exception& error) {
    Log::e(path + "_____DecryptFile Error : " + error.what());
    return std::nullopt;
  }
}

}  // namespace

// --- the player's things

void Testing::AddItem() {
  ItemManager::instance->AddItem(itemId, value2);
}

void Testing::AddItem2() {
  ItemManager::instance->AddItem(value1, value2);
}

void Testing::ShowItemData() {
  auto item = ItemManager::instance->GetItem(itemId);
  Log::d(fmt::format("{}__{}__{}", nameOf(itemId), item->Count(), item->Level()));
}

void Testing::SetGameData() {
  GameDataManager::setVal(G_DataType(value1), value2);
}

void Testing::GetGameData() {
  Log::d(fmt::format("value is : {}", GameDataManager::getVali(G_DataType(value1))));
}

void Testing::TestPickUpPet() {
  GameEventDispatcher::dispatcherEvent(nullptr, PickUpPetEvent(value2));
}

void Testing::GiveStar() {
  ModelLevelManager& levels = *ModelLevelManager::instance;
  // A level number of 0 is taken to mean that the levels are not set up yet; this must happen
  // before the lookup below.
  if (levels.getLevelNumber() == 0) levels.Initialize();
  auto level = levels.getModelLevelMessage(value1);
  if (!level) throw std::runtime_error(fmt::format("there is no level {}", value1));
  // The level is opened as well as given its stars, whatever its status was.
  level->setMStatue(LevelStatue::Open);
  level->setStar(value2);
}

void Testing::SetGuidFinish() {
  isLessonDue = 0;
}

// --- tables

void Testing::CreatePropPageConfig() {
  // Besides the rows of the shop pages this writes a second table, "test", which is a plain list
  // of texts.
  FileUtil::writeConfigToFile("test", std::vector<std::string>{"11", "22", "33"}, false);
  writeDefaults<PropPageConfig>("prop_page_config", 3);
}

void Testing::CreateDefaultPushConfig() {
  writeDefaults<PushMessage>("pushCfg", 3);
}

void Testing::CreateDefaultShopCfg() {
  writeDefaults<StoreItemModel>("shopCfg", 2);
}

void Testing::CreateDefaultVIPMessage() {
  writeDefaults<VipMessage>("vip_messsgses", 2);
}

void Testing::CreateDeafultLevelGiftCfg() {
  writeDefaults<LevelGiftItem>("test_level_gift", 3);
}

// This table is one object that holds a list, not a list of rows, so it does not go through
// `writeDefaults`. The list is set from a single text with underscores between the numbers.
void Testing::CreateDefaultPlayerLevelExpCfg() {
  PlayerLevelExpsCfg levels;
  levels.exps.setText("1_2_3");
  FileUtil::writeConfigToFile("playerLevelExperienceCfg", levels, false);
}

void Testing::CreateDefaultRoleAttrConfig() {
  writeDefaults<RoleAttr>("tmp_role_attrs", 3);
}

void Testing::CreateDefaultAdditioniCfg() {
  writeDefaults<AdditionItem>("additionCfg", 3);
}

void Testing::CreateDefaultPushNoticeConfig() {
  writeDefaults<PushNotice>("pushNotice", 3);
}

// --- files

void Testing::Write() {
  Files::write(filePath, "这是一个测试文本");
}

void Testing::Read() {
  // A missing file ends this without a word in the log.
  if (!Files::exists(filePath)) return;
  if (auto text = readTable(filePath)) Log::d("result:" + *text);
}

void Testing::Read2() {
  auto text = readTable(filePath);
  if (!text) return;
  std::vector<std::shared_ptr<RoleAttr>> roles;
  // Both the answer and the number of roles are logged, so a table that was read but is empty can
  // be told from one that failed.
  bool isRead = WTool::OpenSerializedInfoByContent(*text, roles);
  Log::d(fmt::format("result : {}__{}", isRead, roles.size()));
}

void Testing::Read3() {
  std::string bytes = Files::read(filePath).value_or("");
  ByteReader reader(bytes);
  // The three numbers are read only to move the reader 12 bytes on, to where the text begins. The
  // reader goes forward through the bytes, so the order of these reads must match the file.
  for (int i = 0; i < 3; ++i) reader.number<std::int32_t>();
  Log::d(fmt::format("read string:{}", reader.text()));
  while (reader.rest() > 0) Log::d(fmt::format("b == {}", reader.number<std::uint8_t>()));
}
