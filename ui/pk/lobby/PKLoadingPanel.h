// Introduces both fighters while their duel loads.
#pragma once

#include "engine/base/Routine.h"
#include "engine/base/Singleton.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

class TweenAnimation;

class PKLoadingPanel final : public Component {
 public:
  static const Class description;
  static inline Singleton<PKLoadingPanel> instance;
  static constexpr const char* Name = "PKLoadingPanel";

  static void Show();
  static void LoadFinish();     // the scene is there: its panels take the place of the menu's
  static float DelayTimeAll();  // seconds until the load may begin, so that nothing holds the entrance up

  void ShowParticle();  // the blow with which both meet; the entrance calls it
  void SetProgress(float p);

  // Set by the layout.
  Ref<Text> userFightValue, aiFightValue, userName, aiName;
  Ref<Image> m_imageLeft, m_imageRight;       // portraits
  Ref<TweenAnimation> jueseLeft, jueseRight;  // bring them in
  Ref<Object> spinObj, particle;
  Ref<Text> m_percent;
  std::string m_percentStr;  // "{0}%"
  float delayTime = 1;       // seconds from the entrance until the load
  float delayReleaseParticle = 0, hitSoundTime = 0.5f, drumSoundTime = 0.5f;  // seconds between the sounds

  void onCreated() override { instance = this; }
  void onEnabled() override;
  void onFrame() override;

 private:
  Routine enter();
  Routine playBlow();
  void showFighters();

  bool startLoading = false;
  bool isGameBackUI = false;  // the load has not begun yet
  float uptime = 0;           // moves the number as long as the load does not
};
