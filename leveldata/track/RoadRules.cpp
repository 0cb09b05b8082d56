/*
 * Walks a road the way a run builds it and collects a text and a path for whatever breaks a rule.
 * `faultsOf` hands the segment to a short-lived `RoadRules`, which lays out the chunks one behind
 * the other, measures how far the last one reaches, and then goes through the obstacle and scenery
 * schemes. That order matters: rides and enemy fields are compared with the measured length, and a
 * chunk that cannot be laid out ends the whole check. Other faults don't stop it, so one call can
 * name many. The walk restarts the segment, so a walk that the caller has begun is lost.
 */
#include "leveldata/track/RoadRules.h"

#include <cmath>
#include <limits>

#include "engine/scene/Template.h"
#include "leveldata/mesh/TrackMaterialFactory.h"
#include "leveldata/records/BuildGroupData.h"
#include "leveldata/records/ObstacleGroupData.h"
#include "leveldata/track/Segment.h"
#include "leveldata/track/TrackChunk.h"

namespace {

constexpr float kMargin = 30;  // units at both ends of the road that the hero never reaches
constexpr float kLeastLength = 120;
// The step is in units. The turn is in degrees, away from the straight line between both ends of
// the chunk.
constexpr float kLeastStep = 0.5f, kWidestTurn = 75;
constexpr float kFlat = 0.01f;
constexpr int kFireBalls = 2;  // among the attacks of a boss

// What a fault calls a part of the road, and the way to it.
struct Part {
  std::string name, path;

  // One of a list in this part, which has a name of its own.
  Part in(const char* list, std::size_t i, const char* word) const {
    // Names count from 1 and paths from 0: the second of the `enemyFields` of `scheme 1` at
    // `obstacles/0` becomes `scheme 1 field 2` at `obstacles/0/enemyFields/1`.
    return {fmt::format("{}{}{} {}", name, name.empty() ? "" : " ", word, i + 1), in(list, i).path};
  }
  // One that is called like this part.
  Part in(const char* list, std::size_t i) const {
    // The name stays that of the owner, so two records of a list can give the same text and differ
    // only in their path.
    return {name, fmt::format("{}{}{}/{}", path, path.empty() ? "" : "/", list, i)};
  }
};

// The root of all parts. Its name and path are empty, so `in` puts no space or slash in front of
// the first word.
const Part kRoad;

class RoadRules {
 public:
  RoadRules(Segment& road, RoadStock* stock) : m_road(road), m_stock(stock) {}

  std::vector<RoadFault> faults() {
    m_road.Init(0);
    std::shared_ptr<TrackChunk> last;
    for (int i = 0; m_road.HasNextChunk(); ++i) {
      std::shared_ptr<TrackChunk> chunk = m_road.GetNextChunk();
      Part part = kRoad.in("chunks", i, "chunk");
      // Asked before the layout, because `layOut` takes any material when the chunk's own is
      // missing. A chunk with an unknown look is therefore named here and still checked for its
      // shape.
      expect(bool(TrackMaterialFactory::GetMaterial(chunk->trackType)), part,
             "has a look that no material shows");
      // The places of all later chunks and the length of the road depend on this one, so the check
      // ends here, with the faults found so far.
      if (!chunk->layOut(last.get())) return expect(false, part, "has fewer than two waypoints"), m_faults;
      checkChunk(*chunk, part);
      last = chunk;
    }
    float length = last ? last->TransformLocalPositionToGlobal(last->LastWaypoint().position).z : 0;
    // A shorter road leaves `m_length` at its huge default. Otherwise the one fault about the
    // length would bring others about fields and rides that lie too far ahead.
    if (length >= kLeastLength)
      m_length = length;
    else
      expect(false, {"the road", "chunks"}, "is less than 120 long");
    checkObstacles();
    checkBuilds();
    return m_faults;
  }

 private:
  // The text is put together only for a broken rule, so `fault` may be null while `holds` is true.
  // `checkField` relies on that.
  void expect(bool holds, const Part& part, const char* fault) {
    if (!holds) add(part.name + " " + fault, part);
  }

  // An empty text means no fault, which lets the answers of a stock come here unchecked. Text and
  // path together decide what is a repetition: ten bad waypoints of one chunk give one fault, the
  // same mistake in two chunks gives two.
  void add(const std::string& text, const Part& part) {
    RoadFault fault{text, part.path};
    if (!text.empty() && !std::ranges::count(m_faults, fault)) m_faults.push_back(fault);
  }

  void expectKnown(SpawnType type, int number, const Part& part) {
    if (m_stock) add(m_stock->missing(type, number), part);
  }

  // Needs a chunk that has been laid out, since it reads the interpolated waypoints and not the
  // stored ones. A bend between two good waypoints can thus still be a fault.
  void checkChunk(const TrackChunk& chunk, const Part& part) {
    const auto& points = chunk.interpolatedWaypoints;
    Vec3 direction = onGround(points.back().position - points.front().position);
    for (std::size_t i = 0; i < points.size(); ++i) {
      TrackWaypoint point = points[i].Transformed(chunk.position, chunk.rotation);
      // How far to go from the middle of the road, along its tangent, to reach x = 0. With the
      // middle at x = 2 and a tangent x of 0.5 that is -4, which needs a `halfWidth` above 4. A
      // tangent without any x gives no finite number, and the comparison fails as it should.
      float toHero = -point.position.x / point.tangent().x;  // the hero walks along x = 0
      expect(std::abs(toHero) < point.halfWidth, part, "leaves the hero's way");
      // The height has to be that of the world's ground, y = 0, and not just the same all along
      // the road.
      expect(std::abs(point.GetTrackPosition(toHero).y) < kFlat, part, "is not flat where the hero walks");
      if (i == 0) continue;
      // Steps and `direction` are both in the chunk's own space, so its rotation doesn't matter
      // for the angle between them. Heights are left out.
      Vec3 step = onGround(points[i].position - points[i - 1].position);
      expect(length(step) >= kLeastStep, part, "has points too close together");
      expect(angle(step, direction) <= kWidestTurn, part, "turns back");
    }
  }

  // Below a ride: nobody fights there.
  bool passesBy() const { return m_road.GetObstacles().empty(); }

  void checkObstacles() {
    std::span<const ObstacleGroupData> schemes = m_road.GetObstacles();
    if (passesBy()) return;
    if (schemes[0].enemyFields.empty())
      return expect(
          false, {"the first obstacle scheme", "obstacles/0"}, "has no enemy field, so the road never ends");
    // The limits start afresh for each scheme, because a run uses only one of them. On a road of
    // length 300 the fields have the stretch from 30 to 270.
    for (std::size_t i = 0; i < schemes.size(); ++i) {
      Part part = kRoad.in("obstacles", i, "scheme");
      checkParts(schemes[i], part);
      float free = kMargin;
      m_end = m_length - kMargin;
      // Rides come before the fields because `checkRide` moves `m_end`, against which `checkField`
      // then measures.
      each(schemes[i].trainModeTrigger, part, "trainModeTrigger",
           [&](const TrainModeTriggerData& ride, const Part& own) { checkRide(ride, own); });
      // Each field hands its end to the next one as `free`, so the fields have to be listed in the
      // order in which the hero meets them.
      for (std::size_t k = 0; k < schemes[i].enemyFields.size(); ++k)
        free = checkField(schemes[i].enemyFields[k], free, part.in("enemyFields", k, "field"));
    }
  }

  // Calls `check` with each record of a list, and its part.
  template <class Record, class Check>
  static void each(const std::vector<Record>& list, const Part& owner, const char* name, Check check) {
    for (std::size_t i = 0; i < list.size(); ++i) check(list[i], owner.in(name, i));
  }

  void checkParts(const ObstacleGroupData& scheme, const Part& owner) {
    each(
        scheme.pickupGroups, owner, "pickupGroups", [&](const PickupSpawnGroupData& group, const Part& part) {
          // Only a scale that is zero on all three axes counts as missing; (0, 1, 1) passes. The
          // same holds for the other scales below.
          expect(group.localScale != Vec3(0), part, "has pickups without a localScale");
          // The number matters only if the group can bring fruit; otherwise a wrong one is let
          // through.
          if (group.isAllFruit || group.fruitRate > 0) expectKnown(SpawnType::收集物, group.spawnID, part);
        });
    each(
        scheme.propSpawnInfos, owner, "propSpawnInfos", [&](const PropSpawnInfoData& prop, const Part& part) {
          expectKnown(SpawnType::道具, prop.spawnID, part);
        });
    each(scheme.trapControls, owner, "trapControls", [&](const TrapControlData& trap, const Part& part) {
      expect(trap.localScale != Vec3(0), part, "has a trap without a localScale");
      // One of the three is enough.
      expect(trap.angle != 0 || trap.speed != 0 || trap.interval != 0, part,
             "has a trap without an angle, a speed or an interval");
      expectKnown(SpawnType::陷阱, trap.trapId, part);
    });
    each(scheme.obstacleInfoList, owner, "obstacleInfoList",
         [&](const ObstacleComponentFieldInfoData& obstacle, const Part& part) {
           expect(obstacle.localScale != Vec3(0), part, "has an obstacle without a localScale");
           bool isRide = obstacle.activeType == ActiveType::原点激活;
           expect(!isRide || (obstacle.moveSpeed > 0 && !obstacle.isLoop), part,
                  "has a ride that never arrives: it needs a moveSpeed, and no isLoop");
           expect(!waitsForEver(obstacle, scheme.enemyFields), part,
                  "has an obstacle that waits for ever: the time of a wave ends when its last enemy comes");
           expectKnown(SpawnType::障碍物, obstacle.obstacleID, part);
         });
    each(scheme.cameraParameterRecord, owner, "cameraParameterRecord",
         [&](const CameraParameterRecorderData& zone, const Part& part) {
           expect(!zone.playerStop || zone.isAutoRestore, part,
                  "has a camera with playerStop but without isAutoRestore, which holds the hero for ever");
         });
  }

  // Whether it, or one of its stops, waits for a second that the wave does not reach.
  static bool waitsForEver(const ObstacleComponentFieldInfoData& obstacle,
                           const std::vector<EnemyFieldData>& fields) {
    // Only obstacles started by time are compared. One that starts in another way can still have a
    // stop that waits for a second, so the stops are looked at in either case.
    bool hasTime = obstacle.activeType == ActiveType::时间激活;
    if (hasTime && obstacle.activeTime > lastSecond(fields, obstacle.fieldID, obstacle.enemyContainerID))
      return true;
    return std::ranges::any_of(obstacle.brokenLinePoints, [&](const BrokenLinePointData& stop) {
      return stop.activeType == BrokenLineActiveType::时间激活 &&
             stop.activeTime > lastSecond(fields, stop.fieldId, stop.enemyContainerID);
    });
  }

  // Of the wave's time; below 0 when it has none.
  static float lastSecond(const std::vector<EnemyFieldData>& fields, int field, int wave) {
    // With enemies at seconds 2 and 5 the answer is 5: an obstacle set to 5 still starts, one set
    // to 6 never does. The -1 for a missing field or wave makes any time from 0 on too late.
    float last = -1;
    // Fields are counted from 1, but waves from 0.
    if (field < 1 || field > std::ssize(fields)) return last;
    const std::vector<EnemyContainerData>& waves = fields[field - 1].enemyWaves;
    if (wave < 0 || wave >= std::ssize(waves)) return last;
    // Enemies with `isActiveEnemy` are left out: they are woken by others, so their own
    // `activeTime` says nothing about how long the wave's time runs.
    for (const EnemyControlData& enemy : waves[wave].enemys)
      if (enemy.activeType == ActivityType::时间触发 && !enemy.isActiveEnemy)
        last = std::max(last, enemy.activeTime);
    return last;
  }

  // The hero gets as far as it says.
  void checkRide(const TrainModeTriggerData& ride, const Part& part) {
    // The near side of the trigger box. A centre at 100 and a size of 10 make it begin at 95.
    float begin = ride.localPosition.z + ride.colliderCenter.z - ride.colliderSize.z / 2;
    expect(begin < m_end, part, "has a ride that begins where the hero never gets");
    expect(ride.localScale != Vec3(0), part, "has a ride without a localScale, on which nobody gets ahead");
    // From here on the end of the ride is the limit, for later rides of the list as well as for
    // all fields. A ride at 100 with an `endPos.z` of 150 sets it to 250.
    m_end = ride.localPosition.z + ride.endPos.z;
  }

  // Returns where the field ends.
  float checkField(const EnemyFieldData& field, float free, const Part& part) {
    // `startPos` and `endPos` are relative to the field. At 60, with -20 and 40, it covers 40 to
    // 100, and the next field may begin at 100 but not before.
    float place = field.localPosition.z, start = place + field.startPos.z, end = place + field.endPos.z;
    // Only the first of these faults is named, as the later comparisons mean little once an
    // earlier one has failed.
    const char* fault = nullptr;
    if (start < free)
      fault = "begins before the one before it ends, or where the hero never gets";
    else if (start >= end || end > m_end)
      fault = "ends before it begins, or where the hero never gets";
    else if (place < start || place >= end)
      fault = "needs a startPos before its localPosition, and an endPos behind it";
    expect(!fault, part, fault);
    expect(field.localScale != Vec3(0), part, "has no localScale");
    expect(!field.enemyWaves.empty(), part, "has no wave");
    if (const auto& person = field.protectedNpcControl) {
      expect(person->localScale != Vec3(0), part, "has somebody to protect without a localScale");
      expect(person->hp > 0, part, "has somebody to protect without hp, so nobody can hurt him");
    }
    // A field with wrong limits tells its waves that it has no room, so that its enemies aren't
    // also blamed for standing outside.
    for (std::size_t i = 0; i < field.enemyWaves.size(); ++i)
      checkWave(field, int(i), !fault, part.in("enemyWaves", i, "wave"));
    // Answered even for a faulty field, so the next one is measured against what the data says.
    return end;
  }

  void checkWave(const EnemyFieldData& field, int number, bool hasRoom, const Part& part) {
    const EnemyContainerData& wave = field.enemyWaves[number];
    expect(wave.containerID == number, part, "needs its number as containerID; the first is 0");
    expect(wave.localScale != Vec3(0), part, "has no localScale");
    expect(!wave.enemys.empty(), part, "has no enemy");
    each(wave.enemys, part, "enemys", [&](const EnemyControlData& enemy, const Part& own) {
      checkEnemy(enemy, own);
      checkCalls(enemy, wave.enemys, own);
      // Only enemies that wait for a distance can fail here. With `startPos.z` at -20, one at z =
      // 10 needs an `activeDistance` of at least 30.
      bool comesToHim = enemy.activeType != ActivityType::距离触发 ||
                        enemy.activeDistance >= enemy.localPosition.z - field.startPos.z;
      expect(comesToHim, own, "has an enemy for whom a hero who stays at the start waits in vain");
      // Enemies are placed relative to their wave, and the wave relative to the field, so the sum
      // can be compared with `startPos` and `endPos`.
      Vec3 stand = wave.localPosition + enemy.localPosition;
      bool comesIn = enemy.isScreenMode || enemy.obstacleMoveComponent || !hasRoom;
      expect(comesIn || (field.startPos.z <= stand.z && stand.z <= field.endPos.z), own,
             "has an enemy outside its field, where nobody can hit him");
    });
  }

  // An enemy that calls itself, or another one that also calls it, fills the field for ever.
  void checkCalls(const EnemyControlData& enemy, const std::vector<EnemyControlData>& wave,
                  const Part& part) {
    // These numbers count from 1 within the wave. One that points nowhere gives only the first
    // fault, and `exists` keeps the second test from reading past the list.
    for (int index : enemy.activeEnemyIndex) {
      bool exists = index >= 1 && index <= std::ssize(wave);
      expect(exists, part, "has an enemy who wakes nobody");
      expect(!exists || wave[index - 1].isActiveEnemy, part,
             "has an enemy who wakes one without isActiveEnemy, so he comes again and again");
    }
  }

  void checkEnemy(const EnemyControlData& enemy, const Part& part) {
    // Without a stock nobody can say which numbers exist, so only a number above 0 is asked for.
    if (m_stock)
      expectKnown(enemy.isBoss() ? SpawnType::Boss1 : SpawnType::小怪, enemy.enemyID, part);
    else
      expect(enemy.enemyID > 0, part, "has an enemy without an enemyID");
    expect(enemy.localScale != Vec3(0), part, "has an enemy without a localScale");
    expect(!enemy.isBoss() || enemy.activeType == ActivityType::时间触发, part,
           "has a boss who comes too early");
    expect(enemy.actionID == 0 || enemy.obstacleMoveComponent, part, "has an enemy who leaps without a path");
    checkDrops(enemy, part);
    if (enemy.isBoss()) checkAttacks(enemy.bossAttackData, part);
    for (const BossWeakData& phase : enemy.bossWeakLastBlood)
      expect(!phase.weakType.empty(), part, "has a boss who is weak without a weakType");
    if (enemy.obstacleMoveComponent) checkPath(*enemy.obstacleMoveComponent, part);
  }

  void checkDrops(const EnemyControlData& enemy, const Part& part) {
    // The largest single count, not the sum: 60 of one kind and 60 of another count as 60.
    int most = 0;
    if (const auto& items = enemy.lostItemData)
      most = std::max(
          {items->minLostCount, items->maxLostCount, items->lostDiamondCount, items->lostStoneCount});
    for (const EnemyLostPropData& prop : enemy.lostPropData) {
      most = std::max(most, prop.num);
      expectKnown(SpawnType::道具, prop.propID, part);
    }
    expect(most <= EnemyLostItemData::kMost, part,
           "has an enemy who drops more than a hundred things of a kind");
  }

  void checkAttacks(const std::vector<BossAttackData>& attacks, const Part& part) {
    // The thresholds have to fall strictly and end at 0, such as 60, 30, 0. A last one above 0
    // would leave the boss without an attack for the rest of his life.
    expect(!attacks.empty() && attacks.back().lastHp == 0, part, "has a boss who stops attacking");
    for (std::size_t i = 0; i < attacks.size(); ++i) {
      expect(i == 0 || attacks[i].lastHp < attacks[i - 1].lastHp, part, "has attacks out of order");
      // `attackType` and `damage` belong together entry by entry, so their lengths must agree.
      const std::vector<int>& types = attacks[i].attackType;
      expect(
          !types.empty() && types.size() == attacks[i].damage.size(), part, "has an attack without damage");
      expect(!std::ranges::count(types, kFireBalls) || attacks[i].fireBallCount.size() == 2, part,
             "has a boss who throws fire without a fireBallCount");
    }
  }

  void checkPath(const ObstacleMoveComponentData& path, const Part& part) {
    expect(path.nodesPos.size() >= 2 && path.speed > 0, part, "has a path that leads nowhere");
    // Only neighbours are compared; a path may come back to an earlier node.
    for (std::size_t i = 1; i < path.nodesPos.size(); ++i)
      expect(path.nodesPos[i] != path.nodesPos[i - 1], part, "has a path with a node twice");
  }

  void checkBuilds() {
    std::span<const BuildGroupData> schemes = m_road.GetBuilds();
    // Only the first scheme has to have scenery and walls. On a road without obstacle schemes the
    // scenery is enough.
    bool isFurnished =
        !schemes.empty() && !schemes[0].buildList.empty() && (passesBy() || !schemes[0].boxCollider.empty());
    expect(isFurnished, {"the first decoration scheme", "builds/0"},
           "lacks scenery in its buildList, or a wall in its boxCollider");
    for (std::size_t i = 0; i < schemes.size(); ++i) {
      Part part = kRoad.in("builds", i);
      for (const BuildInfoData& build : schemes[i].buildList) {
        // The path finds a build by its name and not by its index, so two builds of the same name
        // with the same fault are reported once.
        Part own{build.buildName, part.path + "/buildList/buildName=" + build.buildName};
        if (std::string missing = missingBuild(build.buildName); !missing.empty())
          add(missing, own);
        else
          expect(build.localScale != Vec3(0), own, "has no localScale");
      }
      each(schemes[i].boxCollider, part, "boxCollider", [&](const BoxColliderData& box, const Part& own) {
        // The product is taken axis by axis, so the box fails only if no axis has both a scale and
        // a size.
        expect(box.localScale * box.colliderSize != Vec3(0), {"a boxCollider", own.path},
               "needs a localScale and a colliderSize");
      });
    }
  }

  std::string missingBuild(const std::string& name) const {
    if (m_stock) return m_stock->missingBuild(name);
    // Without a stock, the template itself has to be found among the resources.
    return Resources::find<Template>("Build/" + name) ? "" : name + " does not exist";
  }

  static Vec3 onGround(Vec3 way) { return {way.x, 0, way.z}; }
  static float angle(Vec3 a, Vec3 b) {
    // Rounding can push the product of two unit vectors slightly above 1, where `acos` gives no
    // number; the clamp prevents that.
    return std::acos(std::clamp(glm::dot(normalized(a), normalized(b)), -1.0f, 1.0f)) * 180 / kPi;
  }

  Segment& m_road;
  RoadStock* m_stock;
  // Stays this large until `faults` has measured a road that is long enough.
  float m_length = std::numeric_limits<float>::max();
  // Holds for one scheme at a time: `checkObstacles` sets it and a ride changes it.
  float m_end = 0;  // how far the hero gets
  std::vector<RoadFault> m_faults;
};

}  // namespace

std::vector<RoadFault> faultsOf(Segment& road, RoadStock* stock) {
  return RoadRules(road, stock).faults();
}
