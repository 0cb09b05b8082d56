#include "engine/device/DeviceQuestion.h"

#include "engine/scene/Class.h"
#include "engine/scene/Template.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"

const Class DeviceQuestion::description =
    Class::of<DeviceQuestion>("DeviceQuestion")
        .field("text", &DeviceQuestion::text)
        .field("choice", &DeviceQuestion::choice);

void DeviceQuestion::ask(const std::string& question, const std::vector<std::string>& choices,
                         std::function<void(int)> answer) {
  Object& dialog = Resources::load<Template>("UI/Device/DeviceQuestion")->copy();
  dialog.keepAcrossScenes();
  Ref<DeviceQuestion> asking = dialog.get<DeviceQuestion>();
  asking->text->setText(question);
  for (int i = 0; i < std::ssize(choices); ++i) asking->addChoice(i, choices[i], answer);
  asking->choice->object().setActive(false);
}

void DeviceQuestion::addChoice(int index, const std::string& caption,
                               const std::function<void(int)>& answer) {
  Object& button = choice->object().copy(choice->object().parent());
  button.setName(caption);
  button.getBelow<Text>()->setText(caption);
  button.get<Button>()->clicked.add(*this, [this, index, answer] {
    object().destroy();
    answer(index);
  });
}
