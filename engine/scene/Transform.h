// Position, rotation and scale of a scene object, local to its parent and in the world.
#pragma once

#include "engine/math/Math.h"

class Transform {
 public:
  virtual ~Transform() = default;

  Vec3 localPosition() const { return m_position; }
  Quat localRotation() const { return m_rotation; }
  Vec3 localScale() const { return m_scale; }
  // What is not finite is refused and logged; the old value stays.
  void setLocalPosition(Vec3 position);
  void setLocalRotation(const Quat& rotation);
  void setLocalScale(Vec3 scale);

  Vec3 position() const { return Vec3(world().matrix[3]); }
  Quat rotation() const { return world().rotation; }
  Vec3 scale() const { return world().scale; }  // product up to the root, sign kept
  void setPosition(Vec3 position);
  void setRotation(const Quat& rotation);

  // Degrees, about z, then x, then y. They read back as they were last set, each in [0, 360), and as worked
  // out from the rotation after that was set: a turn from 350 to 10 goes back through 180.
  Vec3 euler() const;
  Vec3 localEuler() const;
  void setEuler(Vec3 degrees);
  void setLocalEuler(Vec3 degrees);

  void translate(Vec3 by);       // along the world's axes
  void translateLocal(Vec3 by);  // along its own
  void rotate(Vec3 degrees);     // about the world's axes
  void rotateLocal(Vec3 degrees);
  void lookAt(Vec3 point, Vec3 up = kUp);  // keeps its rotation when it stands there

  // A negative scale mirrors what is drawn, not these.
  Vec3 right() const { return rotation() * kRight; }
  Vec3 up() const { return rotation() * kUp; }
  Vec3 forward() const { return rotation() * kForward; }
  void setRight(Vec3 right);

  const Mat4& matrix() const { return world().matrix; }
  Vec3 toWorld(Vec3 point) const { return transformPoint(matrix(), point); }
  Vec3 toLocal(Vec3 point) const;  // 0 on an axis that a scale of 0 has flattened

  // Changes whenever the pose in the world may have: cheaper to compare than the matrix.
  std::uint32_t poseVersion() const { return world().version; }

 protected:
  virtual std::string path() const = 0;
  void setAbove(const Transform* above, bool keepWorldPose);
  void copyPose(const Transform& other);

 private:
  struct World {
    Mat4 matrix{1};
    Quat rotation = Quat::none();
    Vec3 scale{1};
    std::uint32_t version = 1;
    std::uint32_t seenAbove = 0;  // version of the parent's pose that this one was made from
    bool isStale = true;
  };

  const World& world() const;
  bool accept(bool isFinite, const char* what) const;
  void changed() { m_world.isStale = true; }

  const Transform* m_above = nullptr;
  Vec3 m_position{0}, m_scale{1};
  Quat m_rotation = Quat::none();
  Vec3 m_euler{0};  // as last set
  bool m_hasEuler = true;
  mutable World m_world;
};
