// The base of all figures that fight: they face left or right, walk and slide along the stage, strike with a weapon and
// are hurt by the blows of others.
//
// Clips call the operations of a fighter: <event at="0.1" call="Swing(0)"/> ... <event at="0.2" call="Lower"/>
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

  std::vector<Blow> blows;  // a clip names a blow by its place in this list
  Ref<Weapon> weapon;
  Asset<Template> mark;  // a copy of it shows each blow that hurts this figure

  Health& health() const { return *m_health; }
  Animator& animator() const;

  float facing() const { return m_facing; }  // 1 to the right, -1 to the left
  void face(float direction);                // above 0 is right, below 0 is left, 0 changes nothing
  void move(float distance);                 // metres to the right; walls stop the figure
  void slide(float speed);                   // metres a second to the right; friction ends it
  void take(const Blow& blow, const Fighter& striker);

  virtual void setPaused(bool isPaused);  // stops this figure; the clock goes on

  void Swing(int blow);
  void Lower();
  void Lunge(float speed);

  void onCreated() override;
  void onFrame() override;
  void onDisabled() override;

 protected:
  virtual void onBlow(const Blow& blow) = 0;  // called after the health has changed

 private:
  float m_facing = 1;
  float m_slide = 0;
  Ref<Health> m_health;
  Ref<Animator> m_animator;
  Ref<CharacterMover> m_mover;
  Ref<Impact> m_impact;
};
