// What the two dialogues for questions have in common: a title, a text, perhaps a picture, one button or two.
//
// They stay open when they are answered: whoever asked hides them, at once or when he is done.
#pragma once

#include "engine/base/Callback.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "ui/shell/remote/IptvPanel.h"

class UniversalDialog : public IptvPanel {
 public:
  static const Class description;

  static constexpr int kLowest = -1;

  struct Question {
    std::string tile;                             // on the ribbon; without it there is none
    std::string info;                             // the text
    std::string spriteName;                       // of a picture beside it, or none
    std::string ok, cancel;                       // on the buttons; without `cancel` there is one button
    Callback<int> callback;                       // hears the answer
    bool fingerOK = false, fingerCancel = false;  // which button a hand points to
    bool fingerVideo = false;                     // the second button shows a video
    int depth = kLowest;                          // above the top panel by so much
    bool isFree = false;                          // to say yes costs nothing
    bool isSpecal = false;                        // asked in the words for special users
  };
  static constexpr int kOK = 0, kSecond = 1, kClosed = 2;  // answers

  Ref<Text> m_labelTitle;     // hidden with its parent, as the next two are
  Ref<Text> m_labelInfo;      // the text without a picture,
  Ref<Text> m_labelInfoItem;  // and the one beside it
  Ref<Image> m_spriteItem;
  Ref<Button> m_buttonOK, m_buttonCancel;
  std::vector<Ref<Object>> m_listOne, m_listTwo;  // what else is seen with one button, and with two
  Ref<Object> m_objectFingerOK, m_objectFingerCancel;

  void OnClickOK() { m_callback(kOK); }
  void OnClose() override { m_callback(kClosed); }

  void onCreated() override;

 protected:
  static void open(const std::string& panelName, int depth);
  void fill(const Question& question);
  void showButtons(bool areTwo);

  Vec3 m_vec3OK{0}, m_vec3Cancel{0};  // where the layout has the buttons
  Callback<int> m_callback;
};
