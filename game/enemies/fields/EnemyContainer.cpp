/*
 * Turns the record of one wave into objects and back. Each enemy's place becomes a child object
 * with an EnemyControl.
 */
#include "game/enemies/fields/EnemyContainer.h"

#include "engine/scene/Class.h"
#include "game/enemies/fields/EnemyControl.h"

const Class EnemyContainer::description =
    Class::of<EnemyContainer>("EnemyContainer")
        .FIELDS(EnemyContainer, containerID, interval, enemys)
        .operation("CreateEnemy", &EnemyContainer::AddEnemy);

EnemyControl& EnemyContainer::CreateEnemy() {
  auto& enemy = Object::create("怪物", &object()).add<EnemyControl>();
  enemys.push_back(enemy);
  return enemy;
}

EnemyContainerData EnemyContainer::Serialize() const {
  EnemyContainerData record{.containerID = containerID, .interval = interval};
  record.readPlaceOf(object());
  // Reads the children themselves, not the enemys list.
  for (const Ref<EnemyControl>& enemy : object().getAllBelow<EnemyControl>())
    record.enemys.push_back(enemy->Serialize());
  return record;
}

void EnemyContainer::Deserialize(const EnemyContainerData& record) {
  record.place(object());
  containerID = record.containerID;
  interval = record.interval;
  // CreateEnemy() has already added the new place when the size is read, so the first one gets 1.
  for (const EnemyControlData& enemy : record.enemys) CreateEnemy().Deserialize(enemy, int(enemys.size()));
  // A second pass, because a key enemy may call one that stands later in the list.
  for (const Ref<EnemyControl>& enemy : enemys) enemy->Init();
}
