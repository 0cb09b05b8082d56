/*
 * Shows lines and meshes in the scene during the frame in which they are asked for. Boxes, spheres
 * and paths are broken up into calls of `line`, which one renderer collects, while each mesh gets
 * a renderer of its own below the same object. Nothing is taken away when a frame ends: a renderer
 * notes the frame it was last used in and counts as empty in any other.
 */
#include "engine/debug/Sketch.h"

#include "engine/base/Clock.h"
#include "engine/base/Singleton.h"
#include "engine/render/DrawList.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Class.h"

namespace {

constexpr float kThickness = 0.04f;
constexpr int kCorners = 24;  // of a circle

// All lines of a frame. Each is a long thin box.
class SketchLines final : public Renderer {
 public:
  static const Class description;
  static inline Singleton<SketchLines> instance;

  // `lines` reads the instance directly after adding the component, so it has to be set here.
  void onCreated() override { instance = this; }
  bool isEmpty() const override { return m_frame != Clock::frame(); }
  Box bounds() const override { return m_bounds; }

  void draw(DrawList& list) override {
    static const Asset<Mesh> box = Resources::load<Mesh>("Shapes/SharpBox");
    if (!box) return;
    for (const Line& line : m_lines) {
      Vec3 way = line.to - line.from;
      // The box is centred between the ends and reaches half a thickness beyond each, so that
      // lines meeting at a corner leave no notch. A line of length 1 is scaled to 1.04.
      Mat4 pose = poseMatrix((line.from + line.to) * 0.5f, Quat::looking(way),
                             {kThickness, kThickness, length(way) + kThickness});
      list.add(*this, *box, pose, line.colour);
    }
  }

  void add(Vec3 from, Vec3 to, const Rgba& colour) {
    // The first line of a new frame throws away those of the old one. The bounds restart at its
    // own start point, since the old bounds or the origin would make them too large.
    if (std::exchange(m_frame, Clock::frame()) != Clock::frame()) {
      m_lines.clear();
      m_bounds = {from, from};
    }
    m_lines.push_back({from, to, colour});
    m_bounds.include(from);
    m_bounds.include(to);
  }

 private:
  struct Line {
    Vec3 from, to;
    Rgba colour;
  };
  const Asset<Material>& plainMaterial() const override {
    static const Asset<Material> unlit = Material::make("Unlit");
    return unlit;
  }

  std::vector<Line> m_lines;
  Box m_bounds;
  int m_frame = -1;  // in which they were added
};
const Class SketchLines::description = Class::of<SketchLines, Renderer>("SketchLines");

// Shows a mesh in a single frame, and can then show another one.
class SketchMesh final : public MeshRenderer {
 public:
  static const Class description;
  bool isFree() const { return m_frame != Clock::frame(); }
  bool isEmpty() const override { return isFree() || MeshRenderer::isEmpty(); }
  void use() { m_frame = Clock::frame(); }

 private:
  int m_frame = -1;
};
const Class SketchMesh::description = Class::of<SketchMesh, MeshRenderer>("SketchMesh");

SketchLines& lines() {
  if (!SketchLines::instance) Object::create("Sketch").add<SketchLines>().castsShadows = false;
  return *SketchLines::instance;
}

SketchMesh& freeMesh() {
  // `lines` also creates the object that holds the meshes, if it does not exist yet.
  Object& sketch = lines().object();
  for (const Ref<Object>& child : sketch.children())
    if (Ref<SketchMesh> shown = child->get<SketchMesh>(); shown && shown->isFree()) return *shown;
  // Comes only when all meshes are in use in this frame. After a frame with three, one with two
  // takes the first two again, and the third stays empty.
  return Object::create("mesh", &sketch).add<SketchMesh>();
}

void circle(const Mat4& space, Vec3 centre, Vec3 across, Vec3 up, const Rgba& colour) {
  Vec3 before{0};
  // One step more than there are corners: the last point falls on the first and closes the circle.
  // Step 0 draws nothing and only sets `before`.
  for (int i = 0; i <= kCorners; ++i) {
    float angle = 2 * kPi * float(i) / kCorners;
    Vec3 point = transformPoint(space, centre + across * std::cos(angle) + up * std::sin(angle));
    if (i > 0) Sketch::line(before, point, colour);
    before = point;
  }
}

}  // namespace

void Sketch::line(Vec3 from, Vec3 to, const Rgba& colour) {
  // One endless or undefined coordinate would spoil the bounds that all lines of the frame share.
  if (isFinite(from) && isFinite(to)) lines().add(from, to, colour);
}

void Sketch::path(std::span<const Vec3> points, const Rgba& colour) {
  // Fewer than two points draw nothing.
  for (std::size_t i = 1; i < points.size(); ++i) line(points[i - 1], points[i], colour);
}

void Sketch::box(const Mat4& space, Vec3 centre, Vec3 size, const Rgba& colour) {
  auto corner = [&](int i) {
    // Each bit of the number picks a side on one axis: corner 5 has bits 1 and 4, so it is at
    // {0.5, -0.5, 0.5} of the size.
    Vec3 side{i & 1 ? 0.5f : -0.5f, i & 2 ? 0.5f : -0.5f, i & 4 ? 0.5f : -0.5f};
    return transformPoint(space, centre + size * side);
  };
  // An edge joins two corners that differ in one bit. Starting only where the bit is clear gives
  // each of the 12 edges once.
  for (int i = 0; i < 8; ++i)
    for (int axis : {1, 2, 4})
      if (!(i & axis)) line(corner(i), corner(i | axis), colour);
}

void Sketch::sphere(const Mat4& space, Vec3 centre, float radius, const Rgba& colour) {
  circle(space, centre, kRight * radius, kUp * radius, colour);
  circle(space, centre, kRight * radius, kForward * radius, colour);
  circle(space, centre, kForward * radius, kUp * radius, colour);
}

void Sketch::mesh(const Asset<Mesh>& mesh, Vec3 position, const Quat& rotation,
                  const Asset<Material>& material) {
  SketchMesh& shown = freeMesh();
  // Has to happen before the next `freeMesh`, which would otherwise hand out the same one again.
  shown.use();
  shown.mesh = mesh;
  shown.setSharedMaterial(material);
  shown.object().setPosition(position);
  shown.object().setRotation(rotation);
}
