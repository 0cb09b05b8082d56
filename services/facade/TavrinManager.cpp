#include "services/facade/TavrinManager.h"

#include "core/log/Log.h"
#include "engine/base/TypeName.h"
#include "engine/scene/Class.h"
#include "services/facade/TavrinSDK.h"
#include "services/logs/LogSender.h"
#include "services/payment/PayRecords.h"

const Class TavrinManager::description =
    Class::of<TavrinManager>("TavrinManager").deviceOperation("SDKDialogShow", &TavrinManager::SDKDialogShow);

void EmptyGameDataInf::showNotePanel(NOTE_FROM, NOTE_REASON, const std::string&) {
  Log::e("这里需要显示提示框");
}

UIInf& TavrinManager::ui() {
  static EmptyGameDataInf nobody;
  UIInf* registered = instance ? instance->mUIInf.get() : nullptr;
  return registered ? *registered : nobody;
}

void TavrinManager::RegisterLanguageInf(std::shared_ptr<LanguageInf> inf) {
  const LanguageInf* given = inf.get();
  Log::d("RegisterLanguageInf:" + (given ? typeName(typeid(*given)) : "none"));
  *mLanguageInf = std::move(inf);
}

void TavrinManager::onCreated() {
  object().keepAcrossScenes();
  instance = this;
  tavrinSDK = object().get<TavrinSDK>();
  logSender = object().get<LogSender>();
}

void TavrinManager::onFirstFrame() {
  // The records may be ready before or after the first frame. If they are not, `start` runs from
  // their result callback instead.
  if (*PayRecords::isInited)
    start();
  else
    *PayRecords::onResult = {*this, &TavrinManager::start};
}

void TavrinManager::start() {
  tavrinSDK->initSDK();
  logSender->Initialize();
}

void TavrinManager::SDKDialogShow(std::string text) {
  Log::d("SDKDialogShow >> " + text);
  bool isOpen = text == "1";
  *dialogCount += isOpen ? 1 : -1;
  // The count is already updated when both signals go out. Any text but "1" counts as a closed
  // dialog, so "1", "1", "0" emits the counts 1, 2, 1.
  OnSDKDialogShowEvent2->emit(isOpen, *dialogCount);
  OnSDKDialogShowEvent->emit(isOpen);
}
