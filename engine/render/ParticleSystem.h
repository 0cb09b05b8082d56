// Sparks, dust, drops: many small bodies that fly off along the object's forward axis and fade.
//
// The place of each particle is computed from its number and the time alone. So a system can be set to any moment, looks
// the same in every run, and costs almost nothing while no camera sees it.
#pragma once

#include "engine/render/Mesh.h"
#include "engine/render/Renderer.h"

enum class ParticleMode { Billboard, Stretch, Mesh };
const Names& names(ParticleMode);

class ParticleSystem : public Renderer {
 public:
  static const Class description;

  void play();                                                  // starts it, unless it is playing already
  void stop();                                                  // no new particles; those in the air fly on
  void clear();                                                 // removes all particles
  bool isPlaying() const { return m_state == State::Playing; }  // until the last particle is gone
  float time() const { return static_cast<float>(m_time); }
  void setTime(float seconds);  // since its start, delay included; whether it plays stays as it is

  bool autoplay = true;  // whenever its object is switched on
  float playbackSpeed = 1;
  float startDelay = 0, duration = 1;  // seconds
  bool loop = false;

  float rate = 20;  // particles a second
  int burst = 0;    // particles at once, at the start of each loop
  bool isEmitting() const { return m_isEmitting; }
  void setEmitting(bool emitting);

  // Each is the least and the most. They count in units of the world; the scale of the object changes only meshes.
  Vec2 startLifetime{0.6f}, startSpeed{3}, startSize{0.2f};
  float spread = 25;  // degrees off the forward axis; 180 for all around
  float radius = 0;   // of the ball in which they appear
  Vec3 pull{0};       // their acceleration in the world: gravity, wind
  float repeat = 0;   // metres along the road: rain that goes along with a camera falls in the same places
  float endSize = 0;  // as a share of the first
  Rgba endColour{1, 1, 1, 0};  // what their colour is multiplied with in the end

  bool glows = true;  // adds its light to what lies behind; only without a material

  ParticleMode mode = ParticleMode::Billboard;
  float lengthScale = 3;  // of stretched ones: the length of their tail; a negative one lies ahead
  Asset<Mesh> mesh;       // in that mode

  Box bounds() const override;
  bool isEmpty() const override;
  void draw(DrawList& list) override;
  void onEnabled() override;
  void onFrame() override;

 protected:
  const Asset<Material>& plainMaterial() const override;

 private:
  enum class State { Still, Playing, Fading };

  void restart();
  double end() const;  // when the last one is gone
  Mat4 frame() const;
  void drawEach(DrawList& list, double first, double interval, double until, int perBirth,
                std::uint32_t seed);
  void drawOne(DrawList& list, std::uint32_t seed, double born);

  State m_state = State::Still;
  double m_time = 0;
  double m_bornFrom = 0, m_bornUntil = 0;  // only particles that appeared in this time exist
  bool m_isEmitting = true;
  std::uint32_t m_seed = 0;
};
