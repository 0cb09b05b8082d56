#include "app/players/VirtualPlayer.h"

#include "core/data/GameDataManager.h"
#include "engine/animation/ClipPlayer.h"
#include "engine/base/Clock.h"
#include "engine/base/Console.h"
#include "engine/graph/BehaviourGraph.h"
#include "engine/scene/Class.h"
#include "engine/scene/Scene.h"
#include "game/enemies/boss/BossFireBall.h"
#include "game/enemies/boss/NianBoss.h"
#include "game/enemies/bullets/EnemyBullet.h"
#include "game/enemies/figures/EnemyManager.h"
#include "game/hero/action/PlayerAction.h"
#include "game/hero/control/Healthy.h"
#include "game/hero/control/PlayerControl.h"
#include "game/offers/PushCamera.h"
#include "game/pk/Duel.h"
#include "game/pk/PKTutorial.h"
#include "game/run/control/GameLevelReward.h"
#include "game/run/control/Master.h"
#include "game/run/loading/SpawnManager.h"
#include "game/run/roads/GroundManager.h"
#include "game/skills/SkillHelper.h"
#include "game/tutorial/TutorialManager.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/hud/speak/UISpeak.h"
#include "ui/shell/panels/UIManager.h"

const Class VirtualPlayer::description = Class::of<VirtualPlayer>("VirtualPlayer");

const Names& names(VirtualPlayer::Kind) {
  using Kind = VirtualPlayer::Kind;
  static const Names table{
      {"idler", Kind::Idler},
      {"masher", Kind::Masher},
      {"careless", Kind::Careless},
      {"fighter", Kind::Fighter}};
  return table;
}

namespace {

// How each kind fights.
struct Manner {
  float pause;      // seconds between two presses; who does not press ahead can still roll away
  float attention;  // the share of the blows that he sees coming
  DuelManner duel;
};
constexpr Manner kManners[] = {
    {0.14f, 0, {false, false}},                // idler, who only strikes in lessons
    {0.14f, 0, {}},                            // masher
    {0.36f, 0.5f, {true, true, 0.4f, 0.3f}},   // careless
    {0.36f, 0.85f, {true, true, 0.8f, 0.8f}},  // fighter
};

constexpr float kStrikeDistance = 1.5f,
                kReach = 2.1f;  // he comes so near, and goes on as long as his blows reach
constexpr float kRollWay = 4;
constexpr float kArrowWay = 4.5f;  // an arrow that is nearer will arrive in a moment
constexpr float kFireBall = 1;     // its radius
constexpr float kMoment = 1;       // seconds
constexpr float kLook = 1;         // seconds for an offer
constexpr float kMargin = 0.4f;    // nobody sees exactly how far a blow reaches
constexpr float kStep = 0.8f;      // so far before a trap he stops

const Manner& mannerOf(VirtualPlayer::Kind kind) {
  return kManners[int(kind)];
}

// A close-up shows the hero with what he tries out. There are no buttons then.
bool isFilmed() {
  const Ref<PushCamera>& closeUp = PlayerControl::instance->pushCamera;
  return closeUp && closeUp->isOpen();
}

float heroPlace() {
  return PlayerControl::instance->trans->position().z;
}

float facing(const Object& fighter) {
  return SkillHelper::isLeft(fighter) ? -1 : 1;
}

// How far ahead of it a blow will land that the enemy prepares now; 0 for none. Of shooters the arrows count.
float threat(const EnemyBase& enemy) {
  auto clips = enemy.object().get<ClipPlayer>();
  if (!clips || enemy.object().find("Muzzle")) return 0;
  bool isStriking =
      enemy.object().find("Alarm")->isActive() || clips->isPlaying("Strike") || clips->isPlaying("Charge");
  return isStriking ? enemy.object().get<BehaviourGraph>()->variable<float>("reach") + kMargin : 0;
}

// Who sees its arm on the ground runs up there.
Ref<Object> whereToStrike(NianBoss& boss) {
  if (boss.actionState != NianBossState::手臂虚弱) {
    Ref<Object> target = boss.GetShootTarget();
    return target ? target : boss.object();
  }
  bool isOnArm = PlayerControl::instance->playerAction->isBounceToBoss;
  return isOnArm ? boss.armWeakPoint : boss.wayPoints.front();
}

}  // namespace

void VirtualPlayer::begin(Kind kind, bool hasFingers) {
  if (!instance) {
    Object& player = Object::create("VirtualPlayer");
    player.keepAcrossScenes();
    instance = &player.add<VirtualPlayer>();
  }
  instance->m_controls.letGo();  // another one takes over
  instance->kind = kind;
  instance->m_controls.hasFingers = hasFingers;
}

void VirtualPlayer::end() {
  if (instance) instance->object().destroy();
}

void VirtualPlayer::onFrame() {
  if (GameRunUI::instance && GameRunUI::instance->isEndPushOpen()) return decline();
  if (!PlayerControl::instance || !Master::IsGameRun() || isFilmed()) return m_controls.letGo();
  if (UISpeak::instance && UISpeak::instance->object().isActive()) return UISpeak::instance->OnClickBreak();
  if (Duel::instance)
    return PKTutorial::instance->isOn()
               ? m_duellist.learn(m_controls)
               : m_duellist.act(mannerOf(kind).duel, m_controls);
  if (TutorialManager::instance && TutorialManager::instance->isTutorial) return learn();
  m_time += Clock::delta();
  watchHealth();
  m_pace.watch();
  if (const Sight* sight = m_reaction.see(look())) act(*sight);
}

void VirtualPlayer::onDestroyed() {
  Console::information(
      "{}: {:.0f} s, hurt {} times, {} of his health lost", nameOf(kind), m_time, m_hurts, m_lost);
  m_controls.letGo();
}

void VirtualPlayer::watchHealth() {
  int before = std::exchange(m_health, Healthy::instance->HealthyValue());
  if (m_health >= before) return;
  ++m_hurts;
  m_lost += before - m_health;
  m_latest.push_back({m_time, before - m_health});
  while (m_latest.front().time < m_time - kMoment) m_latest.pop_front();
  int together = 0;
  for (const Hurt& hurt : m_latest) together += hurt.lost;
  m_worst = std::max(m_worst, float(together) / float(GameDataManager::getVali(G_DataType::Health_Max)));
}

// He never pays money.
void VirtualPlayer::decline() {
  m_controls.letGo();
  m_look += Clock::delta();
  if (m_look < kLook) return;
  m_look = 0;
  UIManager::instance->GetTopPanel()->send("OnClose");
}

// A new player does what he is told.
void VirtualPlayer::learn() {
  const TutorialManager& lessons = *TutorialManager::instance;
  m_controls.walk(
      float(lessons.IsTeaching(TypeTeaching::Right)) - float(lessons.IsTeaching(TypeTeaching::Left)));
  strike(lessons.IsTeaching(TypeTeaching::Attack) || lessons.IsTeaching(TypeTeaching::Attacks) ||
         lessons.IsTeaching(TypeTeaching::Skill));
}

VirtualPlayer::Sight VirtualPlayer::look() {
  Sight sight;
  float hero = heroPlace();
  auto note = [&](const Object& object) {
    float place = object.position().z;
    if (!sight.hasTarget || std::abs(place - hero) < std::abs(sight.target - hero)) sight.target = place;
    sight.hasTarget = true;
  };
  auto fear = [&](const Object& object, float reach) {
    float place = object.position().z;
    if (reach > 0)
      sight.threats.push_back({place - kMargin * facing(object), place + reach * facing(object)});
  };
  for (const Ref<EnemyBase>& enemy : EnemyManager::instance->enemyList)
    if (enemy && GroundManager::instance->hasFieldActive && !enemy->IsDeadState()) {
      note(enemy->object());
      fear(enemy->object(), threat(*enemy));
      sight.tricks.look(*enemy);
    }
  auto avoid = [&](const Object& mark, float radius) {
    float place = mark.position().z;
    sight.threats.push_back({place - radius - kMargin, place + radius + kMargin});
  };
  bool hasBoss = false;  // only it makes fire balls, and to search the scene takes long
  for (const Ref<EnemyBase>& enemy : EnemyManager::instance->enemyList) {
    NianBoss* boss = dynamic_cast<NianBoss*>(enemy.get());
    if (!boss) continue;
    hasBoss = true;
    note(*whereToStrike(*boss));
    for (const Ref<Object>& mark : boss->attackWarningEffect)
      if (mark && mark->isActive()) avoid(*mark, boss->leftAttackRange);
  }
  if (hasBoss)
    for (const Ref<BossFireBall>& ball : Scene::getAll<BossFireBall>()) avoid(ball->object(), kFireBall);
  for (const Ref<EnemyBullet>& arrow : Scene::getAll<EnemyBullet>()) fear(arrow->object(), kArrowWay);
  for (const TrapWatch::Stretch& trap : m_traps.look()) {
    sight.closed.push_back({trap.from - kMargin, trap.to + kMargin});
    if (trap.isStruck) sight.threats.push_back(sight.closed.back());
  }
  const SpawnManager& pool = *SpawnManager::instance;
  for (const Ref<Object>& chest : {pool.goldRewardBox, pool.cuprumRewardBox})
    if (chest && chest->isActive() && chest->get<GameLevelReward>()->IsNontOpenBox()) note(*chest);
  return sight;
}

int VirtualPlayer::Sight::threatsAt(float place) const {
  return int(std::ranges::count_if(threats, [&](const Threat& threat) { return threat.reaches(place); }));
}

bool VirtualPlayer::Sight::isClosed(float place) const {
  return std::ranges::any_of(closed, [&](const Threat& trap) { return trap.reaches(place); });
}

void VirtualPlayer::act(const Sight& sight) {
  if (m_roll.isOn()) return m_roll.goOn(m_controls);
  float hero = heroPlace();
  float way = sight.hasTarget ? sight.target - hero : 1;
  bool isInDanger = sight.threatsAt(hero) > 0;
  bool isAtTrap = !sight.isClosed(hero) && sight.isClosed(hero + std::copysign(kStep, way));
  if (!m_danger.notices(isInDanger || isAtTrap, mannerOf(kind).attention)) return fight(sight);
  if (!isInDanger) return fight(sight, false);
  int left = sight.threatsAt(hero - kRollWay), right = sight.threatsAt(hero + kRollWay);
  bool isFar = std::abs(way) > kRollWay;  // else he would go on rolling at the end of a field
  roll(isFar || left == right ? way : float(left - right));  // rather behind an enemy than into the next one
}

// He waits until a fire is out, and walks past a shield.
bool VirtualPlayer::meetsTrick(const Sight& sight) {
  float hero = heroPlace(), attention = mannerOf(kind).attention;
  bool waits = m_fire.notices(sight.tricks.burnsBeside(hero), attention);
  float way = sight.tricks.wayRound(sight.target, hero);
  bool passes = m_shield.notices(way != 0, attention);
  if (!waits && !passes) return false;
  strike(false);
  m_controls.walk(waits ? 0 : way);
  return true;
}

void VirtualPlayer::fight(const Sight& sight, bool mayWalk) {
  if (mayWalk && meetsTrick(sight)) return;
  float way = sight.target - heroPlace();
  bool isIdle = kind == Kind::Idler;
  bool isFacing = PlayerControl::instance->IsDirectLeft() == (way < 0);
  bool isStriking = PlayerControl::instance->playerAction->IsAttackState();
  bool isNear = sight.hasTarget && std::abs(way) < (isStriking ? kReach : kStrikeDistance);
  if (!mayWalk)
    m_controls.walk(0);
  else if (!sight.hasTarget)
    m_controls.walk(1);
  else
    m_controls.walk(isIdle || (isNear && isFacing) ? 0 : way);
  strike(isNear && !isIdle);
}

void VirtualPlayer::roll(float direction) {
  strike(false);
  if (PlayerControl::instance->playerAction->IsAttackState()) return;  // he cannot roll yet
  m_roll.begin(direction);
  m_roll.goOn(m_controls);
}

void VirtualPlayer::strike(bool wants) {
  m_untilStrike -= Clock::delta();
  bool isDue = wants && m_untilStrike <= 0;
  m_controls.strike(isDue);
  if (isDue) m_untilStrike = mannerOf(kind).pause;
}
