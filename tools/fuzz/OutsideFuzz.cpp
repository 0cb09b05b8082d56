/*
 * Feeds arbitrary bytes to the places where the game takes data from outside: tables, downloaded
 * templates, pictures and answers of the device. Errors that count as a proper refusal are caught,
 * and others reach the caller. Templates and answers need a running game, which start() sets up
 * once, and both clear the scene at the end so that the next input meets an empty one.
 */
#include "tools/fuzz/OutsideFuzz.h"

#include "core/items/ItemManager.h"
#include "core/items/PayConfigItem.h"
#include "core/tables/Installation.h"
#include "core/tables/WTool.h"
#include "core/update/UpdateInfo.h"
#include "engine/Engine.h"
#include "engine/device/DeviceMessages.h"
#include "engine/render/Texture.h"
#include "engine/scene/Project.h"
#include "engine/scene/Template.h"
#include "engine/storage/Files.h"
#include "engine/storage/FreshFolder.h"
#include "engine/storage/XmlRecords.h"
#include "services/payment/PayInfo.h"
#include "services/prices/ChargeItem.h"
#include "services/prices/chargeConfig.h"

namespace {

constexpr float kFrame = 0.02f;

// The first byte of an input picks an entry by its place. Inserting or moving entries changes what
// saved inputs mean, while appending changes it only for bytes that wrap round.
constexpr struct {
  const char *object, *operation;
} kQuestions[] = {
    {"TavrinManager", "onGotPackageListData"},
    {"TavrinManager", "OnGotValidateVIPStatusData"},
    {"TavrinManager", "onGotRankInfo"},
    {"TavrinManager", "onGotBeatRat"},
    {"TavrinManager", "IsNameOK"},
    {"TavrinManager", "IsCanDoCharge"},
    {"TavrinManager", "LeShiLoginStatus"},
    {"TavrinManager", "SDKDialogShow"},
    {"JavaInterface", "handleResult"},
    {"TavrinManager", "onGotCDKeyData"},
    {"TavrinManager", "AddItem"},
    {"TavrinManager", "reduceUserItems"},
    {"TavrinManager", "discount"},
    {"TavrinManager", "JumpIntoGameType"},
    {"TavrinManager", "activityIconPath"},
    {"TavrinManager", "onGotCompetitionData"},
    {"JavaCallback11", "giveUserReward"},
    {"JavaCallback11", "onGotPackListData"},
    {"JavaCallback11", "onGotCDKey"},
    {"__dynamic_event__", "onLoadSuccess"},
    {"__dynamic_event__", "onPlaySuccess"},
};

template <class T>
void read(const std::string& text) {
  T value;
  // The written text is thrown away. Writing only has to get through with whatever values were
  // read.
  if (WTool::OpenSerializedInfoByContent(text, value)) writeXml(value);
}

struct Game {
  Game() {
    Files::useFolder(data.path());
    Resources::addFolder(Resources::ownFolder());
    Project::load();
  }
  FreshFolder data;
};

void start() {
  // A local static is built on the first call and kept until the process ends, so later calls do
  // nothing.
  static Game game;
}

}  // namespace

void tryTable(std::string_view bytes) {
  std::string text(bytes);
  try {
    // If unpacking throws, the assignment has not happened and the raw bytes are tried as a table
    // instead.
    if (WTool::isContainer(bytes)) text = WTool::fromContainer(bytes);
  } catch (const std::runtime_error&) {
  }
  read<UpdateInfo>(text);
  read<PayInfo>(text);
  read<std::vector<Item>>(text);
  read<std::vector<ChargeItem>>(text);
  read<std::vector<chargeConfig>>(text);
  read<std::vector<PayConfigItem>>(text);
  read<std::vector<Installation::File>>(text);
}

void tryTemplate(std::string_view bytes) {
  start();
  Files::Path file = Files::folder() / "download";
  Files::write(file, bytes);
  try {
    auto downloaded = Template::read({"download", file});
    downloaded->copy();
    // A few frames let the copied objects run, so faults that appear only after loading show up
    // too.
    for (int i = 0; i < 3; ++i) Engine::step(kFrame);
  } catch (const std::exception&) {
  }
  // Stands outside the try block, so that a half-built scene is also removed after an error.
  Engine::clear();
}

void tryPicture(std::string_view bytes) {
  try {
    Texture::decode(bytes);
  } catch (const std::runtime_error&) {
  }
}

void tryAnswer(std::string_view bytes) {
  start();
  if (bytes.empty()) return;
  // 'a' picks entry 0 and 'k' entry 10. The cast keeps bytes below 'a' from giving a negative
  // index: '0' is 48 - 97 = -49, which becomes 207, and 207 % 21 is 18.
  const auto& question = kQuestions[static_cast<unsigned char>(bytes[0] - 'a') % std::size(kQuestions)];
  Object::create("Items").add<ItemManager>();
  Resources::load<Template>("Managers/Services")->copy();
  // The receivers get two frames before the message arrives, and two more follow for its effects.
  for (int i = 0; i < 2; ++i) Engine::step(kFrame);
  DeviceMessages::send(question.object, question.operation, std::string(bytes.substr(1)));
  for (int i = 0; i < 2; ++i) Engine::step(kFrame);
  Engine::clear();
}
