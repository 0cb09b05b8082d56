// A dialog of the stand-in device, in front of all panels of the game. It asks the player what a real device would find
// out in another way, for example whether a payment succeeds.
#pragma once

#include <functional>

#include "engine/device/StandInScript.h"
#include "engine/scene/Component.h"

class Button;
class Text;

class DeviceQuestion : public Component {
 public:
  static const Class description;

  // `answer` gets the index of the choice.
  static void ask(const std::string& question, const std::vector<StandInScript::Choice>& choices,
                  std::function<void(int)> answer);
  static Ref<Object> top();  // the dialog that lies in front of all others; none when the device asks nothing

  Ref<Text> text;
  Ref<Button> choice;  // the model for the button of each choice

 private:
  void addChoice(int index, const StandInScript::Choice& made, const std::function<void(int)>& answer);
};
