// Shows a particle effect once its object has played so much of a clip.
#include "engine/animation/ClipPlayer.h"
#include "engine/scene/Class.h"
#include "engine/scene/Template.h"
#include "game/run/schemes/ObstacleGroup.h"

class OnAnimationEnd : public Component {
 public:
  static const Class description;

  std::string animClip;
  Asset<Template> particle;
  Ref<Object> particleTr;   // where it appears
  float createTime = 0.6f;  // share of the clip

  void onEnabled() override {
    m_anim = object().get<ClipPlayer>();
    m_isCreate = false;
  }

  void onFrame() override {
    if (m_isCreate || !particle || m_anim->state(animClip).normalizedTime() <= createTime) return;
    m_isCreate = true;
    ObstacleGroup::ShowEffect(object(), *particle, particleTr->position(), particleTr->rotation());
  }

 private:
  Ref<ClipPlayer> m_anim;
  bool m_isCreate = false;
};

const Class OnAnimationEnd::description =
    Class::of<OnAnimationEnd>("OnAnimationEnd")
        .FIELDS(OnAnimationEnd, animClip, particle, particleTr, createTime);
