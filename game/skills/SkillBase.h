// A skill: its caster gathers strength, waits, and then it does its work for a while. It stands on the
// template "Skill/Skill_" + the name of its kind. Each kind has a class in `game/skills/kinds` that shows its pieces, which
// are templates of that name with "_1", "_2" and so on behind it.
//
// In a run, time passes for a skill only while the fight goes on.
#pragma once

#include <memory>
#include <vector>

#include "engine/base/Global.h"
#include "engine/base/Record.h"
#include "engine/base/Routine.h"
#include "engine/math/Math.h"
#include "engine/scene/Component.h"
#include "game/skills/TypeSkill.h"

class Camera;
class SkillCaster;
struct SkillConfig;

class SkillBase : public Component {
 public:
  static const Class description;

  struct SkillEffect {
    bool isPlay = false;
    int index = 0;  // of the sound "SkillMusicEffect"
    float delay = 0;
    static const Record description;
  };

  // ---- Set by the template. Times are seconds.
  TypeSkill::Id m_type = TypeSkill::None;
  int m_animationID = 1;            // what the caster plays
  bool m_isEffectBQ = false;        // he gathers strength first
  bool m_isEffectBQCamera = false;  // and is seen from near meanwhile
  float m_FdelaySkill = 0;          // before its work begins
  float m_FdurationTime = 0;        // of its work
  bool m_isPauseEnemy = true;       // enemies stand still
  bool m_isHitFly = false;          // its last hit throws them away
  float m_durationDontHurt = 0;     // after a hit in which no other skill can hit the same enemy
  std::string m_stringFinishEvent;  // what an enemy's graph hears when its reaction is over
  bool resetStartPos = false;       // in a duel he is back at his place when it ends
  float m_screenTurn = 0;           // nearer to the edge of the screen than this share, he turns round
  SkillEffect m_skillMusicDelay;
  bool m_isPuzzyCamera = false;  // the edges of the screen blur

  bool m_isShakeScreen = false;
  float m_FshakeDelay = 1, m_FshakeDuration = 0;
  float m_FshakeRateStart = 0, m_FshakeRateFinish = 0;
  float m_FshakeRateStrengthStart = 0, m_FShakeRateStrengthFinish = 0;

  bool m_isColor = false;
  float m_FcolorDelay = 0, m_FcolorDuration = 0, m_FcolorDela1 = 0, m_FcolorDela2 = 0;
  Rgba m_colorBackground;
  bool m_isLayerPlayer = true;  // he stays visible in the flash

  bool m_isSpecialCamera = false;                          // the piece "_camera" films it
  Vec3 m_camera_PositonLeft{0}, m_camera_RotationLeft{0};  // when he looks to the left
  Vec3 m_camera_PositionRight{0}, m_camera_RotationRight{0};

  // ---- Casts
  // Takes it from the pool; none when there is no such skill.
  static Ref<SkillBase> create(TypeSkill::Id type, const std::shared_ptr<SkillConfig>& record,
                               SkillCaster& caster, bool isPet);
  void initSkill();
  void playMusicEffect();  // its delayed sound
  void OnSkillEnd();
  static void ClearSkill();                              // of the run, at once, with all that it has shown
  static void initCache(const std::vector<int>& types);  // makes ready what they will show

  static RecycledText getStringName(TypeSkill::Id type);
  static void addObjectSkill(const Ref<Object>& object);
  static void removeObjectSkill(const Ref<Object>& object) { std::erase(*s_listSkill, object); }

  bool isPet() const { return m_isPet; }
  SkillCaster& caster() const;
  bool isCastBy(const Ref<SkillCaster>& somebody) const { return m_caster && m_caster == somebody; }
  const std::shared_ptr<SkillConfig>& record() const { return m_record; }  // while it runs; may be none
  bool isFinish() const { return m_isFinish; }
  bool m_isRun() const;  // time passes for it

  void onContactEnter(Collider& other) override;

 protected:
  // ---- For the kinds of skills
  virtual void initData() {}          // a cast begins
  virtual void UpdateSkillDelay() {}  // each frame before its work
  virtual void UpdateSkill() {}       // each frame of its work
  virtual void UpdateSkillEnd() {}

  Object& body() const;  // of the caster
  bool isLeft() const;   // he looks to the left
  void setCameraEnabled(bool isEnabled) const;
  float facing() const { return isLeft() ? -1.f : 1.f; }
  const Ref<Camera>& camera() const { return m_camera; }
  Vec3 screenCentre() const { return (m_vec3ScreenPointLeft + m_vec3ScreenPointRight) * 0.5f; }
  float screenWidth() const;  // in the world, at his depth

  // Shows a piece, turned as the caster is.
  Ref<Object> show(std::string_view suffix, Vec3 position, bool isLastAttack = false);
  Ref<Object> showFacing(const std::string& suffix, Vec3 position, bool isLastAttack = false);  // mirrored

  float m_FdelaySkillSelf = 0, m_FdurtionTimeSelf = 0;  // seconds since the wait, and the work, has begun
  Vec3 m_vec3PlayerPointStart{0};                       // where he stood
  Vec3 m_vec3ScreenPointLeft{0}, m_vec3ScreenPointRight{0};

 private:
  void faceMiddle();
  Routine run();
  float gatherStrength();
  void showEffects();
  void showCamera();
  void shake();
  void flash();
  void invoke_playEffect();
  void returnCamera(Ref<Object>& camera);
  void guardedCall(void (SkillBase::*step)());

  static inline Global<Ref<SkillBase>> curSkill;               // of the run
  static inline Global<std::vector<Ref<Object>>> s_listSkill;  // all that skills show now

  Ref<SkillCaster> m_caster;
  std::shared_ptr<SkillConfig> m_record;
  bool m_isPet = false, m_isFinish = false;
  bool m_hasShaken = false, m_hasFlashed = false, m_hasCamera = false;
  Ref<Camera> m_camera;
  Ref<Object> m_objectCameraBQ, m_objectCamera;
  RoutineSlot m_timeline;
};
