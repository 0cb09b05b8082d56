/*
 * Lays out, draws and searches the widgets below each canvas. The running canvases stand in one
 * shared list from back to front: drawing walks it forwards, the search for a touched widget
 * backwards. Before either, a refresh fits the canvas to the screen and brings its places up to
 * date. Drawing then works out the pixel area of each mask, draws flat widgets one by one and
 * neighbouring 3D bodies in groups.
 */
#include "engine/ui/Canvas.h"

#include <ranges>

#include "engine/base/Guard.h"
#include "engine/paint/Font.h"
#include "engine/render/Camera.h"
#include "engine/render/Renderer.h"
#include "engine/render/Screen.h"
#include "engine/scene/Class.h"
#include "engine/ui/Control.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Mask.h"

const Class Canvas::description =
    Class::of<Canvas>("Canvas")
        .field("camera", &Canvas::camera)
        .field("order", &Canvas::order, &Canvas::setOrder);

namespace {

// The point of an object, in its own space, that is seen at a point of the canvas. The object may lie at any depth.
// There is no such point if the object is scaled to 0 or seen from its edge.
std::optional<Vec2> metBehind(Vec3 point, const Object& object) {
  // Solves way = x * right + y * up by Cramer's rule. An object at (10, 0) with scale 2, seen at
  // (14, 6), has way (4, 6), right (2, 0), up (0, 2) and area 4, which gives (8, 12) / 4 = (2, 3).
  const Mat4& matrix = object.matrix();
  Vec2 right(matrix[0]), up(matrix[1]), way = Vec2(point) - Vec2(matrix[3]);
  float area = right.x * up.y - right.y * up.x;
  if (area == 0) return {};
  return Vec2(way.x * up.y - way.y * up.x, right.x * way.y - right.y * way.x) / area;
}

bool contains(Rectangle& rectangle, Vec3 point) {
  std::optional<Vec2> met = metBehind(point, rectangle.object());
  return met && rectangle.bounds().contains(*met);
}

}  // namespace

std::vector<Canvas*>& Canvas::all() {
  static std::vector<Canvas*> running;
  return running;
}

void Canvas::onCreated() {
  fitScreen();
}
void Canvas::onEnabled() {
  enlist();
  Graphics::setCanvasPass(drawAll);
}
void Canvas::onDisabled() {
  std::erase(all(), this);
}

void Canvas::enlist() {
  // The upper bound puts a canvas after those of equal order, and so in front of them: a new 1
  // among 0, 1, 1, 3 goes just before the 3.
  auto next = std::ranges::upper_bound(all(), m_order, {}, &Canvas::m_order);
  all().insert(next, this);
}

void Canvas::setOrder(int order) {
  // The canvas leaves the list before its order changes, because the binary search in `enlist`
  // needs a sorted list. One that is not running stays out until it is enabled.
  std::erase(all(), this);
  m_order = order;
  if (isRunning()) enlist();
}

Vec3 Canvas::toWorld(Vec2 pixel) const {
  // The origin moves from the corner to the middle before the scaling. On 1920 × 1080 pixels with
  // 2/3 units per pixel, the upper right corner becomes (960, 540) * 2/3 = (640, 360).
  return object().toWorld(Vec3((pixel - Screen::pixels * 0.5f) * Screen::unitsPerPixel(), 0));
}

Vec2 Canvas::toScreen(Vec3 world) const {
  return Vec2(object().toLocal(world)) / Screen::unitsPerPixel() + Screen::pixels * 0.5f;
}

void Canvas::fitScreen() {
  auto& rectangle = object().getOrAdd<Rectangle>();
  if (rectangle.size() != Screen::units()) rectangle.setSize(Screen::units());
  if (!camera) return;
  camera->isFlat = true;
  // The height is in units of the world: 720 units on a canvas with scale 0.01 make 7.2.
  camera->height = Screen::units().y * object().scale().y;
  camera->mask = 0;
  camera->clearMode = ClearMode::Nothing;
}

void Canvas::refresh() {
  fitScreen();
  m_widgets.refresh(object());
  // The exchange stores the new pixel size and compares the old one. Only when it differs are all
  // graphics redrawn, including those that have not changed themselves.
  if (std::exchange(m_drawnFor, Screen::unitsPerPixel()) == Screen::unitsPerPixel()) return;
  for (const CanvasOrder::Place& place : m_widgets.places())
    if (place.graphic) place.graphic->redraw();
}

void Canvas::refreshAll() {
  Font::limitPictures();
  // Laying out runs code of components, which may enable or disable a canvas and so change the
  // list. An index survives that, an iterator would not.
  for (std::size_t i = 0; i < all().size(); ++i)
    guarded("laying out", all()[i], [canvas = all()[i]] { canvas->refresh(); });
}

bool Canvas::covers(const CanvasOrder::Place& place, Vec3 point) const {
  // `front` has already passed over places without a graphic, so the pointer can be followed here.
  if (!place.graphic->isTouchable || !contains(place.graphic->rectangle(), point)) return false;
  // Goes from the innermost mask outwards. The point has to lie within every one of them, as a
  // widget may reach beyond its masks.
  for (int clip = place.around.clip; clip >= 0; clip = m_widgets.clips()[clip].outer)
    if (!contains(m_widgets.clips()[clip].mask->rectangle(), point)) return false;
  return true;
}

Ref<Graphic> Canvas::front(const std::function<bool(const CanvasOrder::Place&)>& isMeant) const {
  // Places run from back to front, so the first match in reverse is the one that lies in front.
  for (const CanvasOrder::Place& place : m_widgets.places() | std::views::reverse)
    if (place.graphic && isMeant(place)) return place.graphic;
  return {};
}

Ref<Graphic> Canvas::frontmost(const std::function<bool(Graphic&)>& isMeant) {
  refreshAll();
  for (const Canvas* canvas : all() | std::views::reverse)
    if (auto found = canvas->front([&](const auto& place) { return isMeant(*place.graphic); })) return found;
  return {};
}

Ref<Object> Canvas::touched(Vec2 pixel) {
  // The places hold plain pointers into the tree, so they have to match it before anybody follows
  // them.
  refreshAll();
  for (const Canvas* canvas : all() | std::views::reverse) {
    // Every canvas stands somewhere else in the world, so the same pixel is another point on each.
    Vec3 point = canvas->toWorld(pixel);
    if (auto found = canvas->front([&](const auto& place) { return canvas->covers(place, point); }))
      return found->object();
  }
  return {};
}

Vec2 Canvas::pointIn(Object& object, Vec2 pixel) {
  Ref<Canvas> canvas = object.getAbove<Canvas>();
  // The result is (0, 0) if no canvas lies above the object, or if the object is seen from its
  // edge.
  return canvas ? metBehind(canvas->toWorld(pixel), object).value_or(Vec2(0)) : Vec2(0);
}

// --- drawing

namespace {

constexpr float kAway = 10000;  // 3D bodies are seen from so far away that none is behind the viewer

// Leads from units on the canvas to the screen, without any depth.
Mat4 flatProjection() {
  Mat4 projection = orthographic(Screen::units().x, Screen::units().y, -1, 1);
  // Without this, widgets that stand out of the plane by more than the range of -1 to 1 would be
  // cut off.
  projection[2][2] = 0;
  return projection;
}

// The depth does not count, since each panel lies nearer to the viewer than the one before.
bool isOnScreen(const Box& bounds) {
  Vec2 half = Screen::units() * 0.5f;
  return bounds.min.x <= half.x && bounds.min.y <= half.y && bounds.max.x >= -half.x &&
         bounds.max.y >= -half.y;
}

Mat4 scaledAbout(Vec3 centre, float scale) {
  // The centre stays where it is: with centre 100 and scale 0.92, the point 100 goes to 8 + 92 =
  // 100, and 150 goes to 8 + 138 = 146.
  return poseMatrix(centre * (1 - scale), Quat::none(), Vec3(scale));
}

Graphics::Clip common(const Graphics::Clip& a, const Graphics::Clip& b) {
  int left = std::max(a.x, b.x), low = std::max(a.y, b.y);
  int right = std::min(a.x + a.width, b.x + b.width), high = std::min(a.y + a.height, b.y + b.height);
  // Areas that do not meet would get a negative size, such as 100 - 150 = -50; 0 marks them as
  // empty.
  return {left, low, std::max(right - left, 0), std::max(high - low, 0)};
}

}  // namespace

void Canvas::drawAll() {
  for (std::size_t i = 0; i < all().size(); ++i) all()[i]->draw();
}

// Draws from back to front. Neighbouring 3D bodies are drawn together, so that the parts of a figure hide each
// other.
void Canvas::draw() {
  refresh();
  Mat4 projection = flatProjection(), fromWorld = glm::inverse(object().matrix());
  // Has to come before the loop, since both ways of drawing look up their clip by index.
  findClips(fromWorld);
  const auto& places = m_widgets.places();
  for (std::size_t i = 0; i < places.size();) {
    // `end` passes over bodies that share a mask and stays at `i` for a graphic. The sequence
    // graphic, body, body, graphic is drawn in three steps, with both bodies in the second.
    std::size_t end = i;
    while (end < places.size() && places[end].renderer && places[end].around.clip == places[i].around.clip)
      ++end;
    if (end == i)
      drawFlat(places[i++], projection, fromWorld);
    else
      drawBodies(std::exchange(i, end), end, fromWorld);
  }
}

void Canvas::drawFlat(const CanvasOrder::Place& place, const Mat4& projection, const Mat4& fromWorld) {
  Object& object = place.graphic->object();
  Vec3 scale = object.scale();
  std::optional<Graphics::Clip> clip = clipOf(place);
  // No clip means no limit, while a clip of size 0 hides everything.
  if (scale.x == 0 || scale.y == 0 || (clip && (clip->width == 0 || clip->height == 0))) return;
  Mat4 matrix = fromWorld * object.matrix();
  Control* control = place.around.control;
  if (float pressed = control ? control->pressScale() : 1; pressed != 1) {
    // All graphics of a control shrink about the middle of the control, not about their own, so
    // that an icon and its label keep their arrangement.
    Vec3 middle(control->rectangle().bounds().centre(), 0);
    matrix = scaledAbout(transformPoint(fromWorld * control->object().matrix(), middle), pressed) * matrix;
  }
  const FlatMesh& mesh = place.graphic->mesh();
  // Most rows of a long list lie outside of the screen, and so do panels that are put aside.
  if (mesh.parts().empty() || !isOnScreen(mesh.bounds().transformed(matrix))) return;
  for (const FlatMesh::Part& part : place.graphic->meshOn(matrix).parts())
    Graphics::drawFlat(projection, part.texture, part.vertices, part.triangles, nullptr, clip);
}

void Canvas::drawBodies(std::size_t first, std::size_t end, const Mat4& fromWorld) {
  m_bodies.clear();
  float nearest = std::numeric_limits<float>::max(), farthest = -nearest;
  for (std::size_t i = first; i < end; ++i) {
    Renderer& body = *m_bodies.emplace_back(m_widgets.places()[i].renderer);
    // An empty body stays in the list but must not widen the range of depth.
    if (body.isEmpty()) continue;
    Box bounds = body.bounds().transformed(fromWorld);
    nearest = std::min(nearest, bounds.min.z), farthest = std::max(farthest, bounds.max.z);
  }
  // The limits start crossed over, and still are if every body was empty.
  if (nearest > farthest) return;
  Vec3 scale = object().scale();
  // For bodies from depth -5 to 20 the viewer stands at -10005 and sees from 9999 to 10026, one
  // unit more at either end. The scale turns units of the canvas into those of the world.
  Mat4 projection = orthographic(
      Screen::units().x * scale.x, Screen::units().y * scale.y, (kAway - 1) * scale.z,
      (kAway + farthest - nearest + 1) * scale.z);
  View view = View::from(projection, object().toWorld({0, 0, nearest - kAway}), object().rotation());
  Graphics::drawBodies(view, m_bodies, clipOf(m_widgets.places()[first]));
}

void Canvas::findClips(const Mat4& fromWorld) {
  m_clips.clear();
  for (const CanvasOrder::Clip& clip : m_widgets.clips()) {
    Rect bounds = clip.mask->rectangle().bounds();
    Box box{Vec3(bounds.x, bounds.y, 0), Vec3(bounds.right(), bounds.top(), 0)};
    box = box.transformed(fromWorld * clip.mask->object().matrix());
    Vec2 low = glm::round(Vec2(box.min) / Screen::unitsPerPixel() + Screen::pixels * 0.5f);
    Vec2 high = glm::round(Vec2(box.max) / Screen::unitsPerPixel() + Screen::pixels * 0.5f);
    // A mask beside the screen gets both edges on the same border, and so the size 0.
    low = glm::clamp(low, Vec2(0), Screen::pixels), high = glm::clamp(high, Vec2(0), Screen::pixels);
    Graphics::Clip own{int(low.x), int(low.y), int(high.x - low.x), int(high.y - low.y)};
    // The outer mask was added earlier and has a smaller index, so its area is ready and already
    // cut by the masks around it.
    m_clips.push_back(clip.outer < 0 ? own : common(own, m_clips[clip.outer]));
  }
}

std::optional<Graphics::Clip> Canvas::clipOf(const CanvasOrder::Place& place) const {
  return place.around.clip < 0 ? std::nullopt : std::optional(m_clips[place.around.clip]);
}
