// The position, rotation and scale of a scene object, relative to its parent and in the world.
#pragma once

#include "engine/math/Math.h"

class Transform {
 public:
  virtual ~Transform() = default;

  Vec3 localPosition() const { return m_position; }
  Quat localRotation() const { return m_rotation; }
  Vec3 localScale() const { return m_scale; }
  // A value that is not finite is logged and changes nothing.
  void setLocalPosition(Vec3 position);
  void setLocalRotation(const Quat& rotation);
  void setLocalScale(Vec3 scale);

  Vec3 position() const { return Vec3(world().matrix[3]); }
  Quat rotation() const { return world().rotation; }
  Vec3 scale() const { return world().scale; }  // its own scale times all scales above it
  void setPosition(Vec3 position);
  void setRotation(const Quat& rotation);

  // Angles in degrees, applied about z, then x, then y. They are read as they were last set, each in [0, 360). If the
  // rotation was set in another way, they are worked out from it. So a motion of the angles from 350 to 10 turns back
  // through 180.
  Vec3 euler() const;
  Vec3 localEuler() const;
  void setEuler(Vec3 degrees);
  void setLocalEuler(Vec3 degrees);

  void translate(Vec3 by);       // along the world's axes
  void translateLocal(Vec3 by);  // along its own axes
  void rotate(Vec3 degrees);     // about the world's axes
  void rotateLocal(Vec3 degrees);
  void lookAt(Vec3 point, Vec3 up = kUp);  // changes nothing if it stands at this point

  // A negative scale mirrors what is drawn, but not these directions.
  Vec3 right() const { return rotation() * kRight; }
  Vec3 up() const { return rotation() * kUp; }
  Vec3 forward() const { return rotation() * kForward; }

  const Mat4& matrix() const { return world().matrix; }
  Vec3 toWorld(Vec3 point) const { return transformPoint(matrix(), point); }
  Vec3 toLocal(Vec3 point) const;  // 0 along an axis whose scale is 0

  // A number that changes when the pose in the world may have changed. It is faster to compare than the matrix.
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
    std::uint32_t seenAbove = 0;  // the version of the parent's pose from which this one was made
    bool isStale = true;
  };

  const World& world() const;
  bool accept(bool isFinite, const char* what) const;
  void changed() { m_world.isStale = true; }

  const Transform* m_above = nullptr;
  Vec3 m_position{0}, m_scale{1};
  Quat m_rotation = Quat::none();
  Vec3 m_euler{0};  // the angles as they were last set
  bool m_hasEuler = true;
  mutable World m_world;
};
