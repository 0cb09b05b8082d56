/*
 * Keeps one track with its own time, speed and wrap mode for each clip of a set, and plays at most
 * one of them, which m_playing names by index. A step advances that track, poses the rig, moves on
 * to the queue if the clip has ended and then calls the events passed. ClipState is a handle of
 * player and index that looks up its track at each use.
 */
#include "engine/animation/ClipPlayer.h"

const Class ClipPlayer::description =
    Class::of<ClipPlayer>("ClipPlayer")
        .field("clips", &ClipPlayer::clips, &ClipPlayer::setClips)
        .FIELDS(ClipPlayer, clip, autoplay);

void ClipPlayer::setClips(Asset<ClipSet> clips) {
  // Has to run while the old tracks are still there, since m_playing and the queue are indices
  // into them. A ClipState from before stays usable, but then means the clip at the same place in
  // the new set.
  stop();
  m_clips = std::move(clips);
  m_tracks.clear();
  if (m_clips)
    for (const AnimationClip& one : m_clips->clips) m_tracks.push_back({&one});
}

int ClipPlayer::find(std::string_view name) const {
  auto found = std::ranges::find_if(m_tracks, [&](const Track& track) { return track.clip->name == name; });
  return found == m_tracks.end() ? -1 : static_cast<int>(found - m_tracks.begin());
}

// --- playing

void ClipPlayer::play() {
  play(defaultState().name());
}

bool ClipPlayer::play(std::string_view name) {
  int track = find(name);
  if (track >= 0 && track != m_playing) {
    // Clears the queue as well. The time of the new track is left alone, so one set beforehand
    // decides where it starts.
    stop();
    m_playing = track;
  }
  return track >= 0;
}

bool ClipPlayer::playQueued(std::string_view name) {
  int track = find(name);
  if (track < 0) return false;
  // A clip that loops does not end by itself, so what is queued behind it waits.
  if (isPlaying())
    m_queue.push_back(track);
  else
    m_playing = track;
  return true;
}

void ClipPlayer::stop() {
  m_queue.clear();
  if (isPlaying()) m_tracks[m_playing].time = 0;
  m_playing = -1;
}

void ClipPlayer::playNext() {
  // Unlike stop(), this leaves the queue alone. The time is reset first, so the same clip may
  // follow itself.
  m_tracks[m_playing].time = 0;
  m_playing = -1;
  if (m_queue.empty()) return;
  m_playing = m_queue.front();
  m_queue.erase(m_queue.begin());
}

void ClipPlayer::sample() {
  if (!isPlaying()) return;
  const Track& track = m_tracks[m_playing];
  if (!m_rig.isBoundTo(m_clips)) m_rig.bind(object(), m_clips);
  // The figure gets a new pose here, so onEnabled() has no broken one to release.
  m_isBrokenOff = false;
  m_rig.pose({track.clip, track.clip->timeAfter(track.time, track.wrap())});
}

void ClipPlayer::pose(std::string_view name) {
  if (!play(name)) return;
  sample();
  // Sets the time of the clip back to 0 and drops the queue, also when the clip was already
  // playing.
  stop();
}

bool ClipPlayer::Track::hasEnded() const {
  if (wrap() != WrapMode::Once) return false;
  // Played backward from time 0, a clip that plays once ends in its first step; its time has to be
  // set to its length before. At speed 0 it does not end.
  return speed > 0 ? time >= clip->length : speed < 0 && time <= 0;
}

void ClipPlayer::step(float seconds) {
  if (!isPlaying()) return;
  Track& track = m_tracks[m_playing];
  float before = track.time = AnimationClip::withoutOldPasses(track.time, track.clip->length);
  advance(track, seconds);
  // A copy, since playNext() sets the time back to 0 and the events still need it.
  const Track now = track;

  Asset<ClipSet> clips = m_clips;  // moving a part or calling an event may replace the clips
  sample();
  // Asks again whether something plays, because showing the pose may have stopped the clip.
  if (isPlaying() && m_tracks[m_playing].hasEnded()) playNext();
  now.clip->callEvents(object(), before, now.time, now.wrap());
}

void ClipPlayer::advance(Track& track, float seconds) {
  float way = seconds * track.speed;
  if (track.clip->stride > 0) {
    m_stride.follow(object(), seconds);
    way = m_stride.advance(*track.clip, way, m_rig.legLength());
  } else {
    m_stride.forget();
  }
  track.time += way;
}

void ClipPlayer::onEnabled() {
  PartMover::onEnabled();
  m_stride.forget();
  if (std::exchange(m_isBrokenOff, false)) m_rig.release();
  if (autoplay && !isPlaying()) play();
}

void ClipPlayer::onDisabled() {
  PartMover::onDisabled();
  // If the object is still on, only this component was switched off, and the clip goes on from the
  // same place later.
  if (object().isActive()) return;
  // Has to be noted before stop(), after which nothing plays. An earlier break stays noted until a
  // pose is shown or the rig is released.
  m_isBrokenOff |= isPlaying();
  stop();
}

// --- the clips one by one

bool ClipPlayer::isPlaying(std::string_view name) const {
  // For an unknown name find() gives -1, which equals m_playing when nothing plays, so the first
  // test is needed.
  return isPlaying() && find(name) == m_playing;
}

ClipState ClipPlayer::state(std::string_view name) {
  int track = find(name);
  return track < 0 ? ClipState() : ClipState(*this, track);
}

ClipState ClipPlayer::defaultState() {
  return clip.empty() && !m_tracks.empty() ? ClipState(*this, 0) : state(clip);
}

RecycledList<ClipState> ClipPlayer::states() {
  RecycledList<ClipState> all;
  for (std::size_t i = 0; i < m_tracks.size(); ++i) all.push_back(ClipState(*this, static_cast<int>(i)));
  return all;
}

ClipPlayer::Track* ClipState::track() const {
  ClipPlayer* player = m_player.get();
  // The index is checked each time, since a new set may have fewer clips.
  return player && m_index < static_cast<int>(player->m_tracks.size()) ? &player->m_tracks[m_index] : nullptr;
}

const std::string& ClipState::name() const {
  // Static, because the caller gets a reference that must outlive this call.
  static const std::string kNone;
  return track() ? track()->clip->name : kNone;
}

float ClipState::length() const {
  return track() ? track()->clip->length : 0;
}
bool ClipState::isPlaying() const {
  return track() && m_player->m_playing == m_index;
}

float ClipState::time() const {
  return track() ? track()->time : 0;
}
void ClipState::setTime(float seconds) const {
  if (track() && isFinite(seconds)) track()->time = seconds;
}
float ClipState::normalizedTime() const {
  return track() ? time() / length() : 0;
}
void ClipState::setNormalizedTime(float time) const {
  setTime(time * length());
}

float ClipState::speed() const {
  return track() ? track()->speed : 0;
}
void ClipState::setSpeed(float speed) const {
  if (track() && isFinite(speed)) track()->speed = speed;
}
void ClipState::setWrapMode(WrapMode mode) const {
  if (track()) track()->wrapMode = mode;
}
