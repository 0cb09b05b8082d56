/*
 * Turns the server's text into a list of rules at the first offer, then walks that list at each
 * change of screen and opens at most one package or video. The rules and their counters live in
 * one shared list, so the limits hold across all places. A failure on the way is caught and
 * logged, and the caller carries on.
 */
#include "ui/shop/push/PackagePushManage.h"

#include "core/log/OstrunLog.h"
#include "engine/base/Console.h"
#include "engine/base/Guard.h"
#include "engine/base/Numbers.h"
#include "engine/base/Random.h"
#include "engine/base/Utf8.h"
#include "ui/flow/ServerSwitches.h"
#include "ui/shell/ads/Videos.h"
#include "ui/shop/packages/PackageManager.h"
#include "ui/shop/packages/PackagePanels.h"
#include "ui/shop/packages/UIPackageVideo.h"

namespace {

constexpr int kBeforeFirstPackage = 119;

// Type 3 gives item 119 + 3 = 122.
int packageOf(int pushType) {
  return kBeforeFirstPackage + pushType;
}

}  // namespace

std::string PackagePushManage::s_stringPush() {
  return ServerSwitches::ShowGiftsbox();
}

// The way to the next screen goes on, whatever the server has sent.
void PackagePushManage::Show(TypePos pos) {
  std::string rules = s_stringPush();
  if (rules.empty()) return;
  OstrunLog::Log("s_stringPush", rules);
  bool isUnderstood = guarded("an offer between two screens", nullptr, [pos] {
    initItem();
    showPage(pos);
  });
  if (!isUnderstood) Console::error("数据解析失败!");
}

void PackagePushManage::initItem() {
  // The list itself marks the text as read, even if no entry was valid, so a text that changes
  // later is not read again.
  if (*s_listItem) return;
  s_listItem->emplace();
  for (const std::string& entry : split(s_stringPush(), ',')) {
    std::vector<std::string> parts = split(entry, '_');
    // An entry with fewer than four parts is skipped; parts after the fourth are ignored.
    if (parts.size() < 4) continue;
    PackagePushItem rule;
    rule.pushType = toInt(parts[0], rule.pushType);
    rule.pushPos = toInt(parts[1], rule.pushPos);
    rule.pushProbalility = toInt(parts[2], rule.pushProbalility);
    rule.pushCountMax = toInt(parts[3], rule.pushCountMax);
    (*s_listItem)->push_back(rule);
  }
}

bool PackagePushManage::isCandidate(const PackagePushItem& rule, TypePos pos) {
  if (rule.pushPos != int(pos) || rule.pushCount >= rule.pushCountMax) return false;
  // A video has no item that could be lacking, so its place and count alone decide.
  if (rule.pushType == int(TypePackage::视频礼包)) return true;
  return PackageManager::instance->isLacking(packageOf(rule.pushType));
}

// The first rule that fits and is lucky.
void PackagePushManage::showPage(TypePos pos) {
  for (PackagePushItem& rule : **s_listItem) {
    // Chance is drawn anew for each candidate. With rules of 30 and 50 percent for one place, the
    // second gets its turn in 70 of 100 cases and is shown in 35.
    if (!isCandidate(rule, pos) || Random::range(0, 100) >= rule.pushProbalility) continue;
    ++rule.pushCount;
    return open(TypePackage(rule.pushType), getPayPos(pos));
  }
}

void PackagePushManage::open(TypePackage type, PayPosCustom payPos) {
  if (type != TypePackage::视频礼包)
    showPackage(packageOf(int(type)), payPos);
  else if (ZLQSDK::checkCanDisplayVideoEnter(int(DomobVideoPosType::视频礼包)))
    UIPackageVideo::Show(payPos);
}

// The places from 1 to 8 are mapped by their distance from the first, so both enums must keep the
// same order there: 选人到宠物 is 4 and lands 3 after 推送封面到选人. The two PK places lie outside that run
// and are matched by name.
PayPosCustom PackagePushManage::getPayPos(TypePos pos) {
  if (pos == TypePos::PK赛主界面) return PayPosCustom::PK赛主界面;
  if (pos == TypePos::PK赛结算界面) return PayPosCustom::PK赛结算界面;
  if (pos < TypePos::封面到选人 || pos > TypePos::loading到封面) return PayPosCustom::None;
  return PayPosCustom(int(PayPosCustom::推送封面到选人) + int(pos) - int(TypePos::封面到选人));
}
