// The answers of one class of the device, from a file in content/Device. The README there explains the format.
#pragma once

#include <map>

#include "engine/device/DeviceClass.h"
#include "engine/storage/Resources.h"

struct StandInScript : Resource {
  static constexpr const char* extensions[] = {".xml"};
  static std::shared_ptr<StandInScript> read(const AssetFile& file);

  // A message to the game. Its texts may contain values of the call: "$1" is the first argument.
  struct Message {
    std::string object, method, text;
    float after = 0;  // seconds
    int times = 1;    // how often it is sent
    // Names a JSON list: then one message is sent for each element, and "$each" is this element.
    std::string each;
    std::string network;  // "on" or "off": sent only then
  };
  struct Choice {
    std::string text;
    std::string offer;  // of its button, where the press costs something
    std::vector<Message> messages;
    bool quits = false;  // ends the game
  };
  struct Method {
    std::string name;
    DeviceValue result;
    std::vector<Message> messages;
    std::string question;  // for the player, when there are choices
    std::vector<Choice> choices;
    bool quits = false;   // the same at once
    bool secret = false;  // its arguments are not logged
    std::string keeps;    // the name under which its first argument is kept
    std::string needs;    // such a name: it answers only once that is kept
  };

  const Method* find(const std::string& method, const std::map<std::string, std::string>& kept) const;

  std::string className;
  std::vector<Method> methods;
};
