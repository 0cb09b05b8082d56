// Shows a particle effect where its falling object meets the ground.
#include "core/log/OstrunLog.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Class.h"
#include "engine/scene/Template.h"
#include "game/run/schemes/ObstacleGroup.h"

class OnHitGround : public Component {
 public:
  static const Class description;

  Asset<Template> particle;

  void onContactEnter(Collider& other) override {
    OstrunLog::Log(other.object().name());
    // Touching another layer is logged but brings no effect.
    if (other.object().layer() != Project::layer("Ground")) return;
    // The effect appears where this ray, cast straight down from the object's position, meets the
    // ground, which need not be the point of contact. If the ray finds no ground, nothing is
    // shown.
    auto ground = Physics::ray(object().position(), -kUp, Physics::kEndless, Project::layerMask("Ground"));
    if (ground && particle) ObstacleGroup::ShowEffect(object(), *particle, ground->point, Quat::none());
  }
};

const Class OnHitGround::description =
    Class::of<OnHitGround>("OnHitGround").field("particle", &OnHitGround::particle);
