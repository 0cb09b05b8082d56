/*
 * Registers the link through which this volume hands its touches to a SkillCollider.
 */
#include "game/skills/SkillColliderExpand.h"

#include "engine/scene/Class.h"

const Class SkillColliderExpand::description =
    Class::of<SkillColliderExpand>("SkillColliderExpand")
        .field("m_collider", &SkillColliderExpand::m_collider);
