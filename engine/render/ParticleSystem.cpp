/*
 * Draws particles without storing any: each frame works out from the time which births still
 * count, and from a seed what each particle looks like. onFrame() only moves m_time on. The
 * control methods shift m_bornFrom and m_bornUntil, the span in which births count, and isEmpty()
 * and drawEach() go by it. draw() sends the steady stream and the bursts through drawEach(), which
 * calls drawOne() for each candidate.
 */
#include "engine/render/ParticleSystem.h"

#include <limits>

#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "engine/render/DrawList.h"
#include "engine/render/Texture.h"
#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

namespace {

constexpr double kForever = std::numeric_limits<double>::infinity();
// Counted in each call of drawEach(), so the stream and the bursts have a limit of their own.
constexpr int kMostAtOnce = 1000;  // particles of one system

// Random numbers for one particle. The same seed always gives the same numbers.
class Dice {
 public:
  explicit Dice(std::uint32_t seed) : m_state(seed * 0x9E3779B9u + 0x7F4A7C15u) {}
  float share() {  // 0 to 1
    m_state += 0x9E3779B9u;
    std::uint32_t mixed = (m_state ^ m_state >> 16) * 0x85EBCA6Bu;
    mixed = (mixed ^ mixed >> 13) * 0xC2B2AE35u;
    // Keeps 24 bits, as many as a float holds exactly. The largest result is 16777215 / 16777216,
    // so 1 is never reached.
    return static_cast<float>((mixed ^ mixed >> 16) >> 8) / (1 << 24);
  }
  float between(Vec2 limits) { return std::lerp(limits.x, limits.y, share()); }
  Vec3 direction(float degreesOffForward) {
    // Equal steps in z cover equal areas of a sphere, so the directions do not crowd around the
    // axis. 90 degrees give a z from 0 to 1, half a sphere.
    float z = std::lerp(std::cos(degreesOffForward * kPi / 180), 1.0f, share());
    float around = share() * 2 * kPi, aside = std::sqrt(std::max(0.0f, 1 - z * z));
    return {std::cos(around) * aside, std::sin(around) * aside, z};
  }

 private:
  std::uint32_t m_state;
};

std::shared_ptr<Material> makeDots(const char* shader) {
  constexpr int kSize = 32;
  std::vector<Rgba8> pixels;
  for (int y = 0; y < kSize; ++y)
    for (int x = 0; x < kSize; ++x) {
      float away = length(Vec3(x + 0.5f, y + 0.5f, 0) / (kSize / 2.0f) - Vec3(1, 1, 0));
      // Solid up to half the radius, then fading to nothing at the rim: at 0.75 of the way the
      // alpha is 0.5.
      pixels.push_back(Rgba{1, 1, 1, clamp01((1 - away) * 2)}.to8());
    }
  std::shared_ptr<Material> material = Material::make(shader);
  material->setTexture("_MainTex", Texture::make(kSize, kSize, std::move(pixels)));
  return material;
}

}  // namespace

const Names& names(ParticleMode) {
  static const Names table{
      {"Billboard", ParticleMode::Billboard},
      {"Stretch", ParticleMode::Stretch},
      {"Mesh", ParticleMode::Mesh}};
  return table;
}

// "emitting" goes through its setter, because the span of births has to change with it.
const Class ParticleSystem::description =
    Class::of<ParticleSystem, Renderer>("ParticleSystem")
        .FIELDS(ParticleSystem, autoplay, playbackSpeed, startDelay, duration, loop, rate, burst)
        .field("emitting", &ParticleSystem::isEmitting, &ParticleSystem::setEmitting)
        .FIELDS(ParticleSystem, startLifetime, startSpeed, startSize, spread, radius, pull, repeat, endSize,
                endColour, glows, mode, lengthScale, mesh)
        .OPERATIONS(ParticleSystem, play, stop);

void ParticleSystem::onEnabled() {
  Renderer::onEnabled();
  if (autoplay) restart();
}

void ParticleSystem::restart() {
  m_state = State::Playing;
  // A new seed gives other particles at each start. setTime() keeps the seed, so going back in
  // time shows the same ones.
  m_seed = static_cast<std::uint32_t>(Random::range(0, std::numeric_limits<int>::max()));
  setTime(0);
}

void ParticleSystem::play() {
  if (isPlaying()) return;
  // After stop() m_bornUntil is finite, so play() starts from the beginning. Only a system whose
  // births are still open goes on from its present time.
  bool isUnderWay = m_bornUntil == kForever && m_time < end();  // its time was set by `setTime`
  isUnderWay ? void(m_state = State::Playing) : restart();
}

void ParticleSystem::stop() {
  if (isPlaying()) m_state = State::Fading;
  // The lesser of the two, so a second call does not let in births from after the first.
  m_bornUntil = std::min(m_bornUntil, m_time);
}

void ParticleSystem::clear() {
  // Births before now no longer count, while new ones go on.
  m_bornFrom = m_time;
}

void ParticleSystem::setTime(float seconds) {
  m_time = seconds;
  m_bornFrom = 0;
  m_bornUntil = m_isEmitting ? kForever : 0;
}

void ParticleSystem::setEmitting(bool emitting) {
  if (std::exchange(m_isEmitting, emitting) == emitting) return;
  // Without this, the particles of the pause would suddenly appear in mid-flight.
  if (emitting) m_bornFrom = m_time;
  m_bornUntil = emitting ? kForever : m_time;
}

// With the defaults, births end at 1 and the longest life is 0.6, so the end is 1.6. Stopped at
// 0.5, it is 1.1. Unless it is fading, a system lasts for its whole duration, even if a lone burst
// is gone sooner.
double ParticleSystem::end() const {
  double lastBirth = loop ? kForever : startDelay + (rate > 0 ? duration : 0);
  double lastDeath = std::min(lastBirth, m_bornUntil) + startLifetime.y;
  return m_state == State::Fading ? lastDeath : std::max<double>(lastDeath, startDelay + duration);
}

void ParticleSystem::onFrame() {
  if (m_state == State::Still) return;
  m_time += Clock::delta() * playbackSpeed;
  if (m_time >= end()) m_state = State::Still;
}

// Does not ask for the state, so a system that stands still is drawn at a time given to setTime().
bool ParticleSystem::isEmpty() const {
  return m_bornFrom >= m_bornUntil || m_time < startDelay || m_time >= end();
}

// The particles of a mirrored figure fly in the mirrored direction.
Mat4 ParticleSystem::frame() const {
  if (mode == ParticleMode::Mesh) return object().matrix();
  // Only the signs of the scale are used, and 0 counts as 1 so that no axis collapses: (-2, 0, 3)
  // becomes (-1, 1, 1).
  Vec3 scale = object().scale();
  return poseMatrix(
      object().position(), object().rotation(), glm::sign(scale) + Vec3(glm::equal(scale, Vec3(0))));
}

Box ParticleSystem::bounds() const {
  float life = startLifetime.y, size = std::abs(startSize.y) * std::max(1.0f, std::abs(lengthScale));
  // The defaults give 0 + 3 * 0.6 + 0.2 * 3 = 2.4 each way.
  float reach = radius + std::abs(startSpeed.y) * life + size;
  Box box = Box::around(Vec3(0), Vec3(reach * 2)).transformed(frame());
  // The pull acts in the world, so it is added after the frame. A pull of -10 over 0.6 seconds
  // shifts the second box by -1.8.
  Vec3 pulled = pull * (life * life / 2);
  box.include({box.min + pulled, box.max + pulled});
  return box;
}

void ParticleSystem::draw(DrawList& list) {
  double emissionEnd = loop ? kForever : startDelay + duration;
  if (rate > 0) drawEach(list, startDelay, 1 / rate, emissionEnd, 1, m_seed);
  // Without a loop the end lies just behind the first birth, so there is one burst. The least
  // interval keeps a duration of 0 from dividing by zero, and the inverted seed sets the burst
  // apart from the stream.
  if (burst > 0)
    drawEach(
        list, startDelay, std::max(duration, 0.01f), loop ? kForever : startDelay + 0.001, burst, ~m_seed);
}

// Draws the particles that appear at regular times and still exist.
void ParticleSystem::drawEach(DrawList& list, double first, double interval, double until, int perBirth,
                              std::uint32_t seed) {
  double oldest = std::max({first, m_time - startLifetime.y, m_bornFrom});
  int left = kMostAtOnce;
  // Starts at the first birth that can still be alive. At time 2.02, with 20 a second and a life
  // of 0.6, these are births 29 to 40. Beyond the limit the youngest are left out.
  for (double birth = std::ceil((oldest - first) / interval); left > 0; ++birth) {
    double born = first + birth * interval;
    if (born > m_time || born >= until || born >= m_bornUntil) return;
    // Each particle keeps its seed from frame to frame, since it comes from its number and not
    // from its place in this loop.
    for (int i = 0; i < perBirth && left-- > 0; ++i)
      drawOne(
          list, seed + static_cast<std::uint32_t>(static_cast<std::uint64_t>(birth)) * perBirth + i, born);
  }
}

void ParticleSystem::drawOne(DrawList& list, std::uint32_t seed, double born) {
  Dice dice(seed);
  float age = static_cast<float>(m_time - born), lifetime = dice.between(startLifetime);
  // drawEach() reckons with the longest life, so shorter ones end here. It also keeps a lifetime
  // of 0 out of the division below.
  if (age >= lifetime) return;
  float share = age / lifetime, size = dice.between(startSize) * std::lerp(1.0f, endSize, share);
  // The cube root fills the ball evenly: an eighth of the particles lie within half the radius.
  // The order of the draws from the dice matters, as another one in between changes all that
  // follow.
  Vec3 start = dice.direction(180) * (radius * std::cbrt(dice.share()));
  Vec3 flight = dice.direction(spread) * dice.between(startSpeed);
  float roll = dice.share() * 360;

  Mat4 frame = this->frame();
  Vec3 position = transformPoint(frame, start + flight * age) + pull * (age * age / 2);
  if (repeat > 0) {  // the nearest of its places
    float place = position.z - frame[3].z;
    // Moves it by whole repeats to within half a repeat of the system. With a repeat of 10 and a
    // place of 3, a system at 100 or at 104 gives 103 both times, so the drop stays put.
    position.z = place + std::round((frame[3].z - place) / repeat) * repeat;
  }
  const View& view = list.view();
  Mat4 matrix;
  if (mode == ParticleMode::Mesh) {
    matrix = frame * poseMatrix(Vec3(0), Quat::fromEuler(Vec3(roll, roll * 2, 0) + age * 200), Vec3(size));
    // The position is in the world already, so it replaces what the frame put there.
    matrix[3] = Vec4(position, 1);
  } else if (mode == ParticleMode::Stretch) {
    Vec3 along = normalized(transformDirection(frame, flight) + pull * age),
         tail = along * size * lengthScale;
    // Square to both the flight and the line to the eye, so the strip shows its broad side. Its
    // middle lies half a tail back, which puts its head at the position.
    Vec3 across = normalized(glm::cross(along, view.eye - position)) * size;
    matrix =
        Mat4(Vec4(across, 0), Vec4(-tail, 0), Vec4(view.forward * size, 0), Vec4(position - tail * 0.5f, 1));
  } else {
    Quat turn = Quat::fromAxis(view.forward, roll);
    matrix = Mat4(Vec4(turn * view.right * size, 0), Vec4(turn * view.up * size, 0),
                  Vec4(view.forward * size, 0), Vec4(position, 1));
  }
  list.add(*this, mode == ParticleMode::Mesh && mesh ? *mesh : Mesh::square(), matrix,
           colour * blend(Rgba{}, endColour, share));
}

const Asset<Material>& ParticleSystem::plainMaterial() const {
  // Made at the first call and shared by all systems, so a change to one of them shows everywhere.
  static const Asset<Material> light = makeDots("Glow"), dust = makeDots("UnlitBothSides");
  if (mode == ParticleMode::Mesh) return Renderer::plainMaterial();
  return glows ? light : dust;
}
