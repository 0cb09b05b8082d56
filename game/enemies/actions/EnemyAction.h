// The bases of what the behaviour graphs of enemies do.
#pragma once

#include "engine/animation/ClipPlayer.h"
#include "engine/graph/GraphAction.h"

class Enemy;

class EnemyAction : public GraphAction {
 public:
  static const ActionClass description;
  void onPrepare() override;

 protected:
  Enemy& enemy() const;

  // Whom enemies go for: the hero, or the person whom he protects. None where there is no fight.
  static Ref<Object> target();
  float wayTo(const Object& other) const;  // how far ahead it is along the road; below 0 behind the enemy
  void face(const Ref<Object>& other);     // may be none

 private:
  Ref<Enemy> m_enemy;
};

// An action that plays a clip of the figure. Without the clip it finishes at once, as if the clip was over.
class EnemyClipAction : public EnemyAction {
 public:
  static const ActionClass description;

 protected:
  bool findClip();  // to be called first when the action is entered
  void playClip();
  void playClipAnew();
  bool isClipOver() const { return !m_clip.isPlaying() || m_clip.time() > m_clip.length(); }

  const ClipState& clip() const { return m_clip; }
  ClipPlayer& player() const { return *m_player; }

  Bound<Ref<Object>> gameObject = GraphOwner{};
  Bound<std::string> animName;
  GraphEvent finishEvent;

 private:
  Ref<ClipPlayer> m_player;
  ClipState m_clip;
};
