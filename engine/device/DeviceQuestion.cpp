/*
 * Opens a dialog from a template, with one button for each choice, and passes the index of the
 * pressed one to a callback. The open dialogs form a list whose last living entry is the top one.
 */
#include "engine/device/DeviceQuestion.h"

#include "engine/base/Global.h"
#include "engine/scene/Class.h"
#include "engine/scene/Template.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"

const Class DeviceQuestion::description =
    Class::of<DeviceQuestion>("DeviceQuestion").FIELDS(DeviceQuestion, text, choice);

namespace {
Global<std::vector<Ref<Object>>> dialogs;  // in the order in which they were opened
}

Ref<Object> DeviceQuestion::top() {
  // Closed dialogs are not taken off the list when they close; they are dropped here, before the
  // last entry is read.
  std::erase_if(*dialogs, [](const Ref<Object>& dialog) { return !dialog || dialog->isLeaving(); });
  return dialogs->empty() ? Ref<Object>() : dialogs->back();
}

void DeviceQuestion::ask(const std::string& question, const std::vector<StandInScript::Choice>& choices,
                         std::function<void(int)> answer) {
  Object& dialog = Resources::load<Template>("UI/Device/DeviceQuestion")->copy();
  dialog.keepAcrossScenes();
  dialogs->push_back(dialog);
  Ref<DeviceQuestion> asking = dialog.get<DeviceQuestion>();
  asking->text->setText(question);
  for (int i = 0; i < std::ssize(choices); ++i) asking->addChoice(i, choices[i], answer);
  // The model is switched off only after the copies are made from it, so that it does not show as
  // a choice itself.
  asking->choice->object().setActive(false);
}

void DeviceQuestion::addChoice(int index, const StandInScript::Choice& made,
                               const std::function<void(int)>& answer) {
  Object& button = choice->object().copy(choice->object().parent());
  button.setName(made.text);
  button.getBelow<Text>()->setText(made.text);
  button.get<Button>()->setOffer(made.offer);
  // The handler holds its own copy of `answer`, because the press comes long after ask() has
  // returned.
  button.get<Button>()->clicked.add(*this, [this, index, answer] {
    object().destroy();
    answer(index);
  });
}
