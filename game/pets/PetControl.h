// A pet that fights beside its master. It follows him along the road and stays in his field; `PetAction` decides what it does.
#pragma once

#include "engine/base/Asset.h"
#include "engine/base/Singleton.h"
#include "engine/math/Math.h"
#include "engine/scene/Component.h"

class PetAction;
class PetMaster;
class PetModelController;
enum class TurnDir;
struct PetTarget;
struct Template;

class PetControl final : public Component {
 public:
  static const Class description;
  static inline Singleton<PetControl> instance;  // that of the hero

  static constexpr float kArrived = 0.01f;  // so near to its place it is there

  // Set by the hero's template. Distances are along the road.
  float moveOffset = 2;       // so far from its master it may stand
  float runTargetOffset = 1;  // so far behind him it stops
  float moveSpeed = 10;       // so much faster than he it catches up
  float sideOffset = 1;       // from the ends of the field
  float outScreenSpeed = 20;  // back into the field
  float xOffset = 0, yOffset = 0;

  Ref<PetModelController> petModelCtrl;
  Ref<PetAction> petAction;
  Ref<PetMaster> master;
  bool isFollowPlayer = false;   // not while the hero climbs on a boss
  bool isChangeLimited = false;  // it comes back into the field, which has moved on without it
  float currentSpeed = 0;        // along its facing

  void Init(int petId);  // from 0 on
  void Reset();          // beside the hero, on a new road
  void SetPetLimited(float left, float right);
  void ClosePush();  // the offer for which it has shown itself is over
  void CreateBullet(const PetTarget& target);

  void TurnTo(float way);       // below 0: to the left
  float wayToMaster() const;    // to its place behind him
  bool CheckPetInSide() const;  // the end of the field keeps it from that place
  bool CheckRunToTarget();      // it has reached that place, and then stands exactly there

  void onCreated() override;
  void onLateFrame() override;

 private:
  float z() const;
  float sign() const;
  void setZ(float z);
  void placeBesideMaster();
  bool isOffered();
  void showOffer();
  void returnToField();
  void mirror();

  TurnDir turnDir{};
  float leftLimited = 0, rightLimited = 0;  // where it may be
  bool isPush = false;                      // it shows itself at an offer
  Asset<Template> m_bullet;
  Ref<Object> shootPoint;  // without one it does not shoot
};
