// What all who fight on the stage have in common: they face left or right, walk and slide along it, strike with a
// weapon and take blows.
//
// Clips call its operations: <event at="0.1" call="Swing(0)"/> ... <event at="0.2" call="Lower"/>
#pragma once

#include "app/arena/figures/Blow.h"
#include "app/arena/figures/Health.h"
#include "app/arena/figures/Weapon.h"
#include "engine/scene/Template.h"

class Animator;
class CharacterMover;
class Impact;

class Fighter : public Component {
 public:
  static const Class description;

  std::vector<Blow> blows;  // by the number that clips strike with
  Ref<Weapon> weapon;
  Asset<Template> mark;  // shows a blow that it has taken

  Health& health() const { return *m_health; }
  Animator& animator() const;

  float facing() const { return m_facing; }  // 1 to the right, -1 to the left
  void face(float direction);                // of any length; 0 changes nothing
  void move(float distance);                 // to the right; walls stop it
  void slide(float speed);                   // to the right, until it comes to rest
  void take(const Blow& blow, const Fighter& striker);

  virtual void setPaused(bool isPaused);  // the fight, not the clock

  void Swing(int blow);
  void Lower();
  void Lunge(float speed);

  void onCreated() override;
  void onFrame() override;
  void onDisabled() override;

 protected:
  virtual void onBlow(const Blow& blow) = 0;  // what it does beyond the damage

 private:
  float m_facing = 1;
  float m_slide = 0;
  Ref<Health> m_health;
  Ref<Animator> m_animator;
  Ref<CharacterMover> m_mover;
  Ref<Impact> m_impact;
};
