/*
 * Leads the player through a list of lessons, one at a time. `ShowTutorial` takes the next lesson
 * and resets what was noted about the last one; `onLateFrame` asks `isDone` each frame and moves
 * on when it is. Input comes in from outside through `SetButtonPressed` and `AttacksEnd`, and
 * `IsTeaching` tells which button counts now. Lessons with enemies first hold the player back for
 * a moment, and only then show their text. `InitLevelModeTutorial` has to come before the first
 * `ShowTutorial`, which does nothing while `isTutorial` is false.
 */
#include "game/tutorial/TutorialManager.h"

#include "core/data/GameDataManager.h"
#include "core/saved/Saved.h"
#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "game/enemies/figures/Enemy.h"
#include "game/enemies/figures/EnemyManager.h"
#include "game/hero/action/PlayerAction.h"
#include "game/hero/control/PlayerControl.h"
#include "game/run/control/LevelModelManager.h"
#include "game/run/control/Master.h"
#include "game/run/loading/SpawnManager.h"
#include "game/skills/SkillManage.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/shell/panels/ScreenHelper.h"

const Record TutorialEnemyData::description =
    Record::of<TutorialEnemyData>("TutorialEnemyData")
        .FIELDS(TutorialEnemyData, enemyID, actionID, offset, isDirLeft);

const Class TutorialManager::description =
    Class::of<TutorialManager>("TutorialManager")
        .FIELDS(TutorialManager, isSkip, attackEnemyData, skillEnemyData, enemyDelay);

namespace {

constexpr int kFirstLevel = 1;
// Starts as 1 and is cleared only in `EndTutorial`, so someone who leaves halfway begins again
// with the first lesson.
Saved<int> isDue{"IsTutorial", Store::Plain, 1};

}  // namespace

GameRunTeachingUI& TutorialManager::overlay() {
  return *GameRunUI::instance->m_teachUI;
}

bool TutorialManager::IsTutorial() const {
  return !isSkip && isDue == 1 && LevelModelManager::instance &&
         LevelModelManager::instance->levelID == kFirstLevel;
}

void TutorialManager::InitLevelModeTutorial() {
  isTutorial = GameHelper::isGame() && IsTutorial();
  m_teachIndex = 0;
  GameDataManager::setVal(G_DataType::Tutorial, isTutorial ? 1 : 0);
}

// --- the lessons

void TutorialManager::ShowTutorial() {
  if (!isTutorial) return;
  const auto& lessons = overlay().m_listTeaching;
  // The index moves on at once and so points to the next lesson. Past the end of the list an empty
  // lesson is taken.
  m_curTeach = m_teachIndex < lessons.size() ? lessons[m_teachIndex++] : GameRunTeaching();
  m_startPos = PlayerControl::instance->trans->position();
  m_curState = Press::None;
  m_attacksEnd = false;
  PlayerControl::instance->holdKeyType = HoldDirKey::None;
  switch (m_curTeach.type) {
    case TypeTeaching::None:
      return EndTutorial();
    case TypeTeaching::Attacks:
      // `meet` does not show the text; `waitForEnemies` does so when the delay is over.
      return meet(attackEnemyData);
    case TypeTeaching::Skill:
      return meet(skillEnemyData);
    default:
      overlay().ShowTeching(m_curTeach);
  }
}

void TutorialManager::EndTutorial() {
  overlay().ShowTeching(m_curTeach);
  isTutorial = false;
  isDue = 0;
  GameDataManager::setVal(G_DataType::Tutorial, 0);
  LevelModelManager::instance->ShowLevelStory();
}

void TutorialManager::onLateFrame() {
  if (!isTutorial || !Master::IsGameRun()) return;
  // Returns at once, because `ShowTutorial` has just reset the press for the new lesson.
  if (isDone()) return ShowTutorial();
  if (m_curState == Press::Pressed) m_curState = Press::Released;
}

bool TutorialManager::isDone() {
  bool hasPressed = m_curState != Press::None;
  switch (m_curTeach.type) {
    case TypeTeaching::Left:
    case TypeTeaching::Right:
      // With a distance the lesson asks for a walk, without one for a single press.
      return m_curTeach.distance > 0 ? hasWalked() : hasPressed;
    case TypeTeaching::Attack:
      // The press alone is not enough: the lesson lasts until the strike has ended, so the next
      // one does not cut into it.
      return hasPressed && !PlayerControl::instance->playerAction->IsAttackState();
    case TypeTeaching::Attacks:
      waitForEnemies();
      return m_attacksEnd;
    case TypeTeaching::Skill:
      waitForEnemies();
      // The order matters: `areEnemiesGone` sends living enemies away, so it may run only after
      // the press and once the skill is over.
      return hasPressed && !SkillManage::isSkill() && areEnemiesGone();
    default:
      return false;
  }
}

// He stops exactly where the lesson ends.
bool TutorialManager::hasWalked() {
  Object& hero = *PlayerControl::instance->trans;
  if (distance(hero.position(), m_startPos) < m_curTeach.distance) return false;
  // With a distance of 3, a hero who is 3.2 from the start is set back to 3 in the same direction.
  // The direction cannot be zero here, since he is at least a positive distance away.
  hero.setPosition(m_startPos + normalized(hero.position() - m_startPos) * m_curTeach.distance);
  return true;
}

// --- the enemies of a lesson

void TutorialManager::meet(const std::vector<TutorialEnemyData>& enemies) {
  m_curTime = 0;
  m_isWaiting = true;
  // Takes the lead from the player until `waitForEnemies` gives it back under the same name.
  // Without that second call he could not move on.
  PlayerControl::instance->lead.take(Leader::Dialogue, *this);
  for (const TutorialEnemyData& data : enemies) CreateEnemy(data);
}

void TutorialManager::waitForEnemies() {
  // `isDone` calls this in every frame of the lesson; the flag lets the lead be given back and the
  // text be shown only once.
  if (!m_isWaiting) return;
  m_curTime += Clock::delta();
  if (m_curTime < enemyDelay) return;
  m_isWaiting = false;
  PlayerControl::instance->lead.giveBack(Leader::Dialogue, *this);
  overlay().ShowTeching(m_curTeach);
}

void TutorialManager::CreateEnemy(const TutorialEnemyData& data) {
  const PlayerControl& hero = *PlayerControl::instance;
  Ref<Object> made = SpawnManager::instance->GetSpawnObject(SpawnType::小怪, data.enemyID);
  if (!made) return;
  made->setParent(object());
  made->setPosition(hero.GetPlayerOffset(data.offset.x, data.offset.y, data.offset.z));
  made->setLocalRotation(Quat::none());
  // Mirrors the figure along z to make it face the other way.
  made->setLocalScale({1, 1, data.isDirLeft ? -1.f : 1.f});
  Enemy& enemy = *made->get<Enemy>();
  enemy.InitTutorial(data.enemyID, data.actionID);
  enemy.Init(nullptr, nullptr, {}, true);
  enemy.FieldActive();
  made->setActive(true);
  EnemyManager::instance->AddEnemy(enemy);
}

// Whoever has survived the skill leaves; the others have to fall first.
bool TutorialManager::areEnemiesGone() {
  bool areGone = true;
  // Goes through a copy, so the loop stays valid if `Recycle` changes the manager's list.
  for (const Ref<EnemyBase>& one : std::vector(EnemyManager::instance->enemyList)) {
    auto* enemy = dynamic_cast<Enemy*>(one.get());
    if (!enemy || !enemy->IsTutorialEnemy()) continue;
    // A dead enemy holds the lesson up while it is still in the list. One that is recycled here
    // does not.
    if (enemy->CheckDead())
      areGone = false;
    else
      enemy->Recycle();
  }
  return areGone;
}

// --- the buttons

bool TutorialManager::IsTeaching(TypeTeaching type) const {
  if (!isTutorial || type != m_curTeach.type) return false;
  bool isWalk = type == TypeTeaching::Left || type == TypeTeaching::Right;
  // A chain and a walk need their button again and again, so a press does not close them. The
  // other lessons accept the first press only.
  return type == TypeTeaching::Attacks || (isWalk && m_curTeach.distance > 0) || m_curState == Press::None;
}

void TutorialManager::SetButtonPressed() {
  // Later presses in the same lesson are ignored; `ShowTutorial` opens it for a new one.
  if (!isTutorial || m_curState != Press::None) return;
  m_curState = Press::Pressed;
  if (GameRunUI::instance) overlay().Hide();
}

void TutorialManager::AttacksEnd(bool closingAttackMade) {
  // Only the closing strike of a chain counts, and only during that lesson.
  if (closingAttackMade && IsTeaching(TypeTeaching::Attacks)) m_attacksEnd = true;
}
