/*
 * Gives an obstacle its sound and its particles. `Create` prepares the audio source, and `Init`
 * resets the state at each new place and starts a sound that loops. `Update` then watches two
 * triggers, the hero's distance for the particles and the progress of a clip for the sound.
 */
#include "game/obstacles/component/ObstacleEffects.h"

#include "engine/audio/AudioSource.h"
#include "game/hero/control/PlayerControl.h"
#include "game/obstacles/ObstacleComponent.h"
#include "ui/audio/MusicManager.h"

void ObstacleEffects::Create() {
  if (m_obstacle.audioType == ObstacleAudioType::无 || !m_obstacle.obstacleTrans) return;
  m_audioSource = m_obstacle.object().getOrAdd<AudioSource>();
  m_audioSource->playsAtStart = false;
  m_audioSource->clip = m_obstacle.audioClip;
  if (MusicManager::instance) m_enableAudio = MusicManager::IsMusicOn();
}

void ObstacleEffects::Init() {
  m_isPlayAudio = false;
  if (m_obstacle.particle) m_obstacle.particle->setActive(false);
  if (m_obstacle.audioType == ObstacleAudioType::动画触发 && m_obstacle.anim)
    m_audioAnimClip = m_obstacle.anim->state(m_obstacle.audioAnimClip.name);
  if (m_obstacle.audioType != ObstacleAudioType::无限循环 || !m_audioSource) return;
  m_audioSource->loop = true;
  PlaySound();
}

void ObstacleEffects::PlaySound() {
  if (m_enableAudio && m_audioSource) m_audioSource->play();
}

void ObstacleEffects::Update() {
  const Ref<Object>& particle = m_obstacle.particle;
  // Particles that are already active are not started again in each frame.
  if (m_obstacle.particleType == ParticleType::距离触发 && particle && !particle->isActiveSelf()) {
    Vec3 hero = PlayerControl::instance->trans->position();
    if (distance(hero, m_obstacle.object().position()) < m_obstacle.data.activeParticleDis)
      ObstacleComponent::PlayEffect(*particle);
  }
  // The time is a share of the clip: with 0.5, the sound comes once, in the first frame past the
  // middle.
  if (m_isPlayAudio || m_audioAnimClip.normalizedTime() <= m_obstacle.playAudioTime) return;
  m_isPlayAudio = true;
  PlaySound();
}
