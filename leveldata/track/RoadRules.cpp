#include "leveldata/track/RoadRules.h"

#include <cmath>

#include "engine/scene/Template.h"
#include "leveldata/mesh/TrackMaterialFactory.h"
#include "leveldata/records/BuildGroupData.h"
#include "leveldata/records/ObstacleGroupData.h"
#include "leveldata/track/Segment.h"
#include "leveldata/track/TrackChunk.h"

namespace {

constexpr float kMargin = 30;  // units at both ends of the road that the hero never reaches
constexpr float kLeastStep = 0.5f, kWidestTurn = 75;
constexpr float kFlat = 0.01f;

class RoadRules {
 public:
  explicit RoadRules(Segment& road) : m_road(road) {}

  std::vector<std::string> faults() {
    m_road.Init(0);
    std::shared_ptr<TrackChunk> last;
    for (int i = 0; m_road.HasNextChunk(); ++i) {
      std::shared_ptr<TrackChunk> chunk = m_road.GetNextChunk();
      std::string name = fmt::format("chunk {}", i + 1);
      expect(bool(TrackMaterialFactory::GetMaterial(chunk->trackType)), name,
             "has a look that no material shows");
      if (!chunk->layOut(last.get())) return expect(false, name, "has fewer than two waypoints"), m_faults;
      checkChunk(*chunk, name);
      last = chunk;
    }
    if (last) m_length = last->TransformLocalPositionToGlobal(last->LastWaypoint().position).z;
    expect(m_length >= 120, "the road", "is less than 120 long");
    checkObstacles();
    checkBuilds();
    return m_faults;
  }

 private:
  void expect(bool holds, const std::string& record, const char* fault) {
    if (!holds) m_faults.push_back(record + " " + fault);
  }

  void checkChunk(const TrackChunk& chunk, const std::string& name) {
    const auto& points = chunk.interpolatedWaypoints;
    Vec3 direction = onGround(points.back().position - points.front().position);
    for (std::size_t i = 0; i < points.size(); ++i) {
      TrackWaypoint point = points[i].Transformed(chunk.position, chunk.rotation);
      float toHero = -point.position.x / point.tangent().x;  // the hero walks along x = 0
      expect(std::abs(toHero) < point.halfWidth, name, "leaves the hero's way");
      expect(std::abs(point.GetTrackPosition(toHero).y) < kFlat, name, "is not flat where the hero walks");
      if (i == 0) continue;
      Vec3 step = onGround(points[i].position - points[i - 1].position);
      expect(length(step) >= kLeastStep, name, "has points too close together");
      expect(angle(step, direction) <= kWidestTurn, name, "turns back");
    }
  }

  // Below a ride: nobody fights there.
  bool passesBy() const { return m_road.GetObstacles().empty(); }

  void checkObstacles() {
    std::span<const ObstacleGroupData> schemes = m_road.GetObstacles();
    if (passesBy()) return;
    if (schemes[0].enemyFields.empty())
      return expect(false, "the first obstacle scheme", "has no enemy field, so the road never ends");
    for (std::size_t i = 0; i < schemes.size(); ++i) {
      checkParts(schemes[i], fmt::format("scheme {}", i + 1));
      float free = kMargin;
      m_end = m_length - kMargin;
      for (const TrainModeTriggerData& ride : schemes[i].trainModeTrigger)
        m_end = ride.localPosition.z + ride.endPos.z;
      for (std::size_t k = 0; k < schemes[i].enemyFields.size(); ++k)
        free = checkField(schemes[i].enemyFields[k], free, fmt::format("scheme {} field {}", i + 1, k + 1));
    }
  }

  void checkParts(const ObstacleGroupData& scheme, const std::string& name) {
    auto hasScale = [](const PlacedData& part) { return part.localScale != Vec3(0); };
    expect(std::ranges::all_of(scheme.pickupGroups, hasScale), name, "has pickups without a localScale");
    expect(
        std::ranges::all_of(scheme.obstacleInfoList, hasScale), name, "has an obstacle without a localScale");
    expect(std::ranges::all_of(scheme.trapControls, hasScale), name, "has a trap without a localScale");
    for (const TrapControlData& trap : scheme.trapControls)
      expect(trap.angle != 0 || trap.speed != 0 || trap.interval != 0, name,
             "has a trap without an angle, a speed or an interval");
    for (const ObstacleComponentFieldInfoData& obstacle : scheme.obstacleInfoList) {
      if (obstacle.activeType != ActiveType::原点激活) continue;  // no ride
      expect(obstacle.moveSpeed > 0 && !obstacle.isLoop, name,
             "has a ride that never arrives: it needs a moveSpeed, and no isLoop");
    }
    for (const CameraParameterRecorderData& zone : scheme.cameraParameterRecord)
      expect(!zone.playerStop || zone.isAutoRestore, name,
             "has a camera with playerStop but without isAutoRestore, which holds the hero for ever");
  }

  // Returns where the field ends.
  float checkField(const EnemyFieldData& field, float free, const std::string& name) {
    float place = field.localPosition.z, start = place + field.startPos.z, end = place + field.endPos.z;
    expect(start >= free, name, "begins before the one before it ends, or where the hero never gets");
    expect(start < end && end <= m_end, name, "ends before it begins, or where the hero never gets");
    expect(start <= place && place < end, name,
           "needs a startPos before its localPosition, and an endPos behind it");
    expect(field.localScale != Vec3(0), name, "has no localScale");
    expect(!field.enemyWaves.empty(), name, "has no wave");
    for (std::size_t i = 0; i < field.enemyWaves.size(); ++i) {
      std::string wave = fmt::format("{} wave {}", name, i + 1);
      expect(
          field.enemyWaves[i].containerID == int(i), wave, "needs its number as containerID; the first is 0");
      expect(field.enemyWaves[i].localScale != Vec3(0), wave, "has no localScale");
      expect(!field.enemyWaves[i].enemys.empty(), wave, "has no enemy");
      for (const EnemyControlData& enemy : field.enemyWaves[i].enemys) {
        checkEnemy(enemy, int(field.enemyWaves[i].enemys.size()), wave);
        bool comesToHim = enemy.activeType != ActivityType::距离触发 ||
                          enemy.activeDistance >= enemy.localPosition.z - field.startPos.z;
        expect(comesToHim, wave, "has an enemy for whom a hero who stays at the start waits in vain");
        Vec3 stand = field.enemyWaves[i].localPosition + enemy.localPosition;
        bool comesIn = enemy.isScreenMode || enemy.obstacleMoveComponent;
        expect(comesIn || (field.startPos.z <= stand.z && stand.z <= field.endPos.z), wave,
               "has an enemy outside its field, where nobody can hit him");
      }
    }
    return end;
  }

  void checkEnemy(const EnemyControlData& enemy, int count, const std::string& wave) {
    expect(enemy.enemyID > 0, wave, "has an enemy without an enemyID");
    expect(enemy.localScale != Vec3(0), wave, "has an enemy without a localScale");
    expect(!enemy.isBoss() || enemy.activeType == ActivityType::时间触发, wave,
           "has a boss who comes too early");
    for (int index : enemy.activeEnemyIndex)
      expect(index >= 1 && index <= count, wave, "has an enemy who wakes nobody");
    expect(enemy.actionID == 0 || enemy.obstacleMoveComponent, wave, "has an enemy who leaps without a path");
    if (enemy.isBoss()) checkAttacks(enemy.bossAttackData, wave);
    if (enemy.obstacleMoveComponent) checkPath(*enemy.obstacleMoveComponent, wave);
  }

  void checkAttacks(const std::vector<BossAttackData>& attacks, const std::string& wave) {
    expect(!attacks.empty() && attacks.back().lastHp == 0, wave, "has a boss who stops attacking");
    for (std::size_t i = 0; i < attacks.size(); ++i) {
      expect(i == 0 || attacks[i].lastHp < attacks[i - 1].lastHp, wave, "has attacks out of order");
      expect(attacks[i].attackType.size() == attacks[i].damage.size(), wave, "has an attack without damage");
    }
  }

  void checkPath(const ObstacleMoveComponentData& path, const std::string& wave) {
    expect(path.nodesPos.size() >= 2 && path.speed > 0, wave, "has a path that leads nowhere");
    for (std::size_t i = 1; i < path.nodesPos.size(); ++i)
      expect(path.nodesPos[i] != path.nodesPos[i - 1], wave, "has a path with a node twice");
  }

  void checkBuilds() {
    std::span<const BuildGroupData> schemes = m_road.GetBuilds();
    bool isFurnished =
        !schemes.empty() && !schemes[0].buildList.empty() && (passesBy() || !schemes[0].boxCollider.empty());
    expect(isFurnished, "the first decoration scheme",
           "lacks scenery in its buildList, or a wall in its boxCollider");
    for (const BuildGroupData& scheme : schemes) {
      for (const BuildInfoData& build : scheme.buildList) {
        expect(Resources::load<Template>("Build/" + build.buildName) != nullptr, build.buildName,
               "does not exist");
        expect(build.localScale != Vec3(0), build.buildName, "has no localScale");
      }
      for (const BoxColliderData& box : scheme.boxCollider)
        expect(box.localScale * box.colliderSize != Vec3(0), "a boxCollider",
               "needs a localScale and a colliderSize");
    }
  }

  static Vec3 onGround(Vec3 way) { return {way.x, 0, way.z}; }
  static float angle(Vec3 a, Vec3 b) {
    return std::acos(std::clamp(glm::dot(normalized(a), normalized(b)), -1.0f, 1.0f)) * 180 / kPi;
  }

  Segment& m_road;
  float m_length = 0, m_end = 0;  // how far the hero gets
  std::vector<std::string> m_faults;
};

}  // namespace

std::vector<std::string> faultsOf(Segment& road) {
  return RoadRules(road).faults();
}
